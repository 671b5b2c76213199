namespace Zarvel.Content;

/// <summary>The dialogue in which a player tunes his mouse without leaving the match.</summary>
public static class SensitivityDialog
{
    public static Widget Create(ScreenTexts texts) => new Dialog
    {
        new Row
        {
            new Label(Theme.H1, texts["Title"]).Grown(),
            new Label(Theme.Score.Sized(48).Coloured(Theme.Volt)).As(out var value),
        },
        Kit.Slider().As(out var slider),
        new Row(16, main: Side.End) { Kit.Main(texts["Close"]).Holding(new EnterKeyButton()).As(out var done) },
        new LookAroundSensitivityActivity { _slider = slider, _valueText = value, _doneButton = done },
    };
}
