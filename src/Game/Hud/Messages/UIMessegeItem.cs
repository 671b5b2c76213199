/*
 * Runs a line from two clocks, the time left and the age: the age drives the pop and the time left
 * drives the fade. UIMessege sets the time and the words after each spawn, and the line returns
 * itself to the pool when the time is gone.
 */
namespace Zarvel.Game.Hud;

/// <summary>One pooled line of the feed. It pops up, and fades at the end of its time.</summary>
public sealed class UIMessegeItem : Component, IFrameStep
{
    const float PopSeconds = 0.2f, PopScale = 1.25f, FadeSeconds = 0.3f;

    public required Picture _icon;
    public required Label _text;
    /// <summary>Says what an icon means, for the lines that hold only a name.</summary>
    public required Label _caption;
    public required IReadOnlyDictionary<Sprite, (string Words, Colour Colour)> _captions;
    public required Colour _usualColour;
    float _timer, _age;

    Widget Line => field ??= SceneObject.Need<Widget>();

    public void FrameStep()
    {
        // A finished line has no time left, so a later step can't release it twice.
        if (_timer <= 0)
            return;

        (_timer, _age) = (_timer - Time.Delta, _age + Time.Delta);
        Show();
        if (_timer <= 0)
            End();
    }

    public void UpdateMessege(string messege, bool showIcon, Sprite? sprite)
    {
        // No sprite, or one without a caption, gives no words and the usual colour, and the
        // caption is then hidden.
        var (words, colour) = sprite is not null && _captions.TryGetValue(sprite, out var caption) ? caption : ("", _usualColour);
        (_icon.Sprite, _icon.Active, _icon.Colour) = (sprite, showIcon, colour);
        (_caption.Text, _caption.Active, _caption.Colour) = (words, words != "", colour);
        _text.Set($"{messege}");
    }

    public void UpdateTimer(float timer)
    {
        (_timer, _age) = (timer, 0);
        Show();
    }

    public void End()
    {
        _timer = 0;
        PoolManager.ReleaseObject(SceneObject);
    }

    void Show()
    {
        // At age 0 the scale is 1.25; at 0.1 s the ease gives 0.75, so it is 1.0625; from 0.2 s on
        // it is 1.
        Line.Scale = new(Maths.Lerp(PopScale, 1, Ease.OutQuad.At(Maths.Clamp01(_age / PopSeconds))));
        // Full until 0.3 s are left, then falling evenly: 0.5 at 0.15 s.
        Line.Alpha = Maths.Clamp01(_timer / FadeSeconds);
    }
}
