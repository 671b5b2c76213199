namespace Zarvel.Game.Hud;

/// <summary>A number that counts its way to each new value, from wherever it stands.</summary>
public abstract class UICounter : BusComponent
{
    const float CountSeconds = 0.5f;

    Tween? _core;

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
        _core?.Kill();
        _core = Tween.To(() => Shown, step => Shown = step, value, CountSeconds, this);
    }

    protected override void OnDestroyed()
    {
        _core?.Kill(complete: true);
        base.OnDestroyed();
    }
}
