namespace Zarvel.Content;

/// <summary>The tips of loading-tips.json, of which one is shown. <c>{Slide}</c> in a text stands for that action's key.</summary>
public static class LoadingTips
{
    public static Widget Create(At at) => new Widget(at, Flow.Column, cross: Side.Centre)
    {
        Values.Get<Tip[]>("Tips").Select(Line),
    }.With(tips => tips.Add(new UILoadingScreenTips { _tipsContainer = tips }));

    static Widget Line(Tip tip) => new Row(18)
    {
        new Icon(tip.Icon, 34, Theme.Volt),
        new Label(Theme.Strong.Sized(30).Haloed(), KeyMap.InText(tip.Text)),
    };

    sealed record Tip(string Icon, string Text);
}
