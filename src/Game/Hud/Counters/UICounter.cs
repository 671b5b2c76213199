namespace Zarvel.Game.Hud;

/// <summary>A number that counts its way to each new value, from wherever it stands, and as fast while the match is slowed.</summary>
public abstract class UICounter : BusComponent
{
    const float CountSeconds = 0.5f;

    Tween? _core;
    int _from, _to;

    protected int Shown
    {
        get;
        set
        {
            field = value;
            Write(StringFormat.FormatWithSpace(value, stackalloc char[32]));
        }
    }

    protected abstract void Write(scoped ReadOnlySpan<char> digits);

    protected void CountTo(int value)
    {
        (_from, _to) = (Shown, value);
        _core = _core?.Replay()
            ?? Tween.Progress(way => Shown = Maths.RoundToInt(float.Lerp(_from, _to, way)), CountSeconds, this).InRealTime();
    }

    protected override void OnDestroyed()
    {
        _core?.Kill(complete: true);
        base.OnDestroyed();
    }
}
