/*
 * Builds the break after a round without a point, in a band with a timer. `Create` draws the line
 * of zones, names each zone and sets rows of avatars above and below it, then gives the parts to
 * `RoundSummaryPanel`. `Fronts` prepares a row of avatars for each position a side's front can
 * have, so the panel picks from ready groups instead of moving one along the line.
 */
using static Zarvel.Content.HudBreaks;

namespace Zarvel.Content;

/// <summary>The break after a round without a point: the line of zones, the own side's avatars above it, the others' below.</summary>
static class HudRoundSummary
{
    const float AvatarSize = 64;
    /// <summary>
    /// Together with `AvatarSize` it sets how far the avatars stand from the line: (84 + 64 + 24) /
    /// 2 = 86 from middle to middle. Half the line is 42 and half an avatar 32, which leaves 12
    /// clear on either side.
    /// </summary>
    const float LineHeight = 84;

    public static Widget Create()
    {
        var texts = MatchHud.Texts[nameof(RoundSummaryPanel)];
        // Index n in each array is the group n zones along from where that side starts. The factor
        // -1 mirrors the other side's groups both across and down, so the order of the arrays
        // matters to whoever indexes them.
        RoundSummaryAvatarGroup[] own = Fronts(1, Theme.Blue, Theme.BlueLo), other = Fronts(-1, Theme.Red, Theme.RedLo);
        return MatchHud.Group(
            "Round Summary",
            Band(440, out var timer).Holding(
                new Widget(At.Fill())
                {
                    new Label(Theme.H1, texts["Title"], At.Top(28)),
                    Line(At.Centre(Arena.Length * Scale, LineHeight, y: -36), tint: 0.9f, out var track, out var blue, out var red)
                        .Holding([.. Enumerable.Range(0, Arena.ZoneCount).Select(ZoneName), .. own, .. other]),
                }.As(out var line),
                new Label(Theme.Mega.Sized(84), texts["_breakText"]).As(out var timeUp)),
            new RoundSummaryPanel
            {
                _parentRectTransform = track, _blueTeamProgressRectTransform = blue, _redTeamProgressRectTransform = red,
                _avatarGroupsBlue = own, _avatarGroupsRed = other, _yardZonesCanvasGroup = line, _breakText = timeUp,
                _uiFillImage = timer, _yardPointCount = FightZones,
                _breakTextDuration = Values.Named<float>("_breakTextDuration", nameof(RoundSummaryPanel)),
            });
    }

    /// <summary>
    /// The two end zones are the bases and get a house; the others show ten times their index, so
    /// zone 1 reads "10" and zone 3 "30". The pattern needs `Arena.ZoneCount` to be a constant.
    /// </summary>
    static Component ZoneName(int zone) => zone is 0 or Arena.ZoneCount - 1
        ? new Icon(Icons.Home, 40, at: At.Centre(x: MiddleOf(zone)))
        : new Label(Theme.Score.Sized(44), $"{zone * 10}", At.Centre(x: MiddleOf(zone)));

    /// <param name="side">1 for the own side, -1 for the other.</param>
    static RoundSummaryAvatarGroup[] Fronts(int side, Colour colour, Colour foot) =>
    [
        .. Enumerable.Range(0, FightZones + 1).Select(zones =>
            Group(At.Centre(x: side * MiddleOf(zones), y: side * (LineHeight + AvatarSize + 24) / 2), new Look(foot).Edge(colour, 2.5f))),
    ];

    static RoundSummaryAvatarGroup Group(At at, Look backdrop)
    {
        // An array, so that the row and the `BreakAvatar` items share the same pictures.
        Picture[] faces =
        [
            .. Enumerable.Range(0, FightersATeam).Select(_ => new Picture(null, At.Sized(AvatarSize, AvatarSize), backdrop.Cut(10))),
        ];
        var group = new RoundSummaryAvatarGroup { Items = [.. faces.Select(face => new BreakAvatar(face, face))] };
        // Returns the component, not the row; `Create` uses it both to hang the row on the line
        // and to fill the panel's arrays.
        return new Row(4, at) { faces }.SceneObject.Add(group);
    }
}
