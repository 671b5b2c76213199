namespace Zarvel.Content;

/// <summary>The upper right of the HUD: the lines about the player's knockouts and achievements. Only the shop hides it.</summary>
static class HudFeed
{
    public static Widget Create()
    {
        var captions = Captions();
        return MatchHud.Group(
            "Feed",
            new Column(6, At.TopRight(Theme.MatchMargin, 130), cross: Side.End) { Reverse = true }
                .As(out var lines).Holding(new SignBarrier()),

            // Below the phase's line: further down it would lie on the key to the next cover.
            new Label(Theme.H3.Coloured(Theme.Orange).Haloed(), at: At.Top(204)) { Opacity = 0 }.As(out var longerWait),
            new UIMessege
            {
                _settings = Values.Get<UIMessegeSettingsSO>(), _itemTemplate = new("Feed Line", () => Line(captions)), _content = lines,
            },
            new UIHiddenByShop(),
            new RespwanTimerMessege { _respawnMessge = longerWait });
    }

    static Panel Line(Dictionary<Sprite, (string, Colour)> captions) => new(Theme.GlassStrip, At.Right(h: 52), Flow.Row, gap: 12, pad: (26, 0))
    {
        new Icon(null, 30).As(out var icon),
        new Label(Theme.H3.Sized(22)).As(out var caption),
        new Label(Theme.Strong.Sized(28)).As(out var text),
        new UIMessegeItem { _icon = icon, _text = text, _caption = caption, _captions = captions, _usualColour = Theme.Volt },
    };

    static Dictionary<Sprite, (string, Colour)> Captions()
    {
        (Achievements Type, Colour Colour)[] kinds =
        [
            (Achievements.Kill, Theme.Volt), (Achievements.Headshot, Theme.Volt),
            (Achievements.Death, Theme.RedHi), (Achievements.TeamKill, Theme.Orange),
        ];
        return kinds.ToDictionary(
            kind => Values.Get<UIMessegeSettingsSO>().GetMessege(kind.Type).Icon!,
            kind => ($"{MatchHud.Texts[nameof(UIMessege)][$"{kind.Type}"]}", kind.Colour));
    }
}
