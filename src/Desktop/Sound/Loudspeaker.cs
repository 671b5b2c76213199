using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Zarvel.Desktop;

/// <summary>
/// Lets an app be heard. The device is opened and the clips are rendered beside the game's start, which a sound server that hangs
/// would hold up for half a minute. Without a device the game stays silent.
/// </summary>
public sealed unsafe class Loudspeaker : IDisposable
{
    const int BitsASample = 32;

    static readonly TimeSpan LongestGoodbye = TimeSpan.FromSeconds(1);

    // The device calls back with nothing but its buffer, and a process has one device.
    static Mixer? _mixer;

    readonly Task<AudioStream?> _opening = Task.Run(Open);

    public Loudspeaker(App app) => _opening
        .ContinueWith(opened => opened.GetAwaiter().GetResult() is null ? null : new Mixer(new ClipBank(GameSounds.Library)))
        .ContinueWith(rendered => app.RunOnMainThread(() => Sounds.Current.Mixer = _mixer = rendered.GetAwaiter().GetResult()));

    public void Dispose()
    {
        // The device may still be opening, and if Linux's sound server has ended since the start, the library waits for it for ever.
        Task.Run(Close).Wait(LongestGoodbye);
        _mixer = null;
    }

    static AudioStream? Open()
    {
        QuietenAlsa();
        Raylib.InitAudioDevice();
        if (!Raylib.IsAudioDeviceReady())
        {
            Console.Error.WriteLine("No sound device was found, so the game runs without sound.");
            return null;
        }

        var stream = Raylib.LoadAudioStream(Mixer.Rate, BitsASample, channels: 2);
        Raylib.SetAudioStreamCallback(stream, &Fill);
        Raylib.PlayAudioStream(stream);
        return stream;
    }

    void Close()
    {
        if (_opening.GetAwaiter().GetResult() is not { } stream)
            return;

        Raylib.UnloadAudioStream(stream);
        Raylib.CloseAudioDevice();
    }

    /// <summary>Linux's sound library prints dozens of lines about every device that it looks for in vain.</summary>
    static void QuietenAlsa()
    {
        if (OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libasound.so.2", out var alsa)
            && NativeLibrary.TryGetExport(alsa, "snd_lib_error_set_handler", out var setHandler))
            ((delegate* unmanaged<delegate* unmanaged<void>, int>)setHandler)(&Ignore);

        [UnmanagedCallersOnly]
        static void Ignore()
        {
        }
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Fill(void* buffer, uint count)
    {
        var frames = new Span<Vector2>(buffer, (int)count);
        frames.Clear();
        try
        {
            _mixer?.Fill(frames);
        }
        catch (Exception error)
        {
            // An exception that left this thread would end the whole game.
            _mixer = null;
            Console.Error.WriteLine($"The sound has stopped: {error}");
        }
    }
}
