# What ./play, ./test and .ci/run share: the checks and installs that a fresh machine needs.

export DOTNET_NOLOGO=1 DOTNET_CLI_TELEMETRY_OPTOUT=1

# Without it the SDK needs libicu, which a bare Debian lacks. Set to 0, it would bring decimal commas into the game's data.
export DOTNET_SYSTEM_GLOBALIZATION_INVARIANT=1

window_packages=(libgl1 libgl1-mesa-dri libx11-6 libxcursor1 libxi6 libxinerama1 libxrandr2)
virtual_display_packages=(xvfb xauth)

need_dotnet() {
  dotnet --list-sdks 2>/dev/null | grep -q '^10\.' && return
  echo "Zarvel Yard needs the .NET 10 SDK: install it and try again." >&2
  exit 1
}

# Installs those of the given Debian packages that are missing. Other systems bring what a window needs.
need_packages() {
  command -v dpkg-query >/dev/null || return 0

  local package missing=() as_root=()
  for package in "$@"; do
    dpkg-query -W -f '${Status}' "$package" 2>/dev/null | grep -q 'ok installed' || missing+=("$package")
  done
  ((${#missing[@]})) || return 0

  ((EUID == 0)) || as_root=(sudo)
  echo "Installing ${missing[*]} ... If the system is just updating itself, this waits for it."
  if ((EUID == 0)) || command -v sudo >/dev/null; then
    "${as_root[@]}" apt-get update -qq || true
    "${as_root[@]}" env DEBIAN_FRONTEND=noninteractive apt-get install -y -qq --no-install-recommends \
      -o DPkg::Lock::Timeout=900 "${missing[@]}" >/dev/null && return
  fi
  echo "Please install these packages and try again: ${missing[*]}." >&2
  exit 1
}

has_display() {
  [[ $(uname) != Linux || -n ${DISPLAY:-} ]]
}

# The display and the program get a process group of their own, which ends with this script, whatever ends that.
on_virtual_display() {
  set -m

  # When its only window closes, the display would begin anew, and a next one that opens meanwhile would find none.
  xvfb-run --auto-servernum --server-args='-screen 0 1920x1080x24 -noreset' "$@" </dev/null &
  set +m
  trap "kill -- -$! 2>/dev/null || true" EXIT
  wait $!
}

build() {
  echo "Building $1 ..."
  local output
  output=$(dotnet build "$1" --configuration Release --verbosity quiet --tl:off 2>&1) && return
  echo "$output" >&2
  exit 1
}
