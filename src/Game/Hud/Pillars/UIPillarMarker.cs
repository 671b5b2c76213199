namespace Zarvel.Game.Hud;

/// <summary>The badge over one pillar: its letter in its owner's colour, and below it the bar of the capture.</summary>
public sealed class UIPillarMarker(PillarBase pillar) : SignMarker
{
    public required Panel _badge, _progressImage;
    public required Widget _bar, _behindArrow;
    public required Colour _blue, _red, _neutral;

    readonly TerritoryModeManager? _line = Scenes.Find<TerritoryModeManager>();

    public PillarBase Pillar => pillar;

    /// <summary>The word over the next pillar, which goes where the badge goes.</summary>
    public Widget? Word { get; set; }

    [Subscribe]
    public void OnLocalPlayerSetToTeam(LocalPlayerSetToTeamEvent e) => LendBar();

    protected override void OnCreated()
    {
        base.OnCreated();
        LendBar();
    }

    protected override void Follow(Camera camera)
    {
        // On a line of zones only the next pillar matters, and those that are being fought over.
        var isNext = _line?.GetNextZoneToTakeOver(LocalSide.Team)?.Pillar == pillar;
        var matters = pillar.CountsFighters && (_line is null || isNext || !pillar.IsFullFor(pillar.Ownership));
        Widget.Alpha = matters ? 1 : 0;

        // The word over the next pillar stays in a break as well.
        if (!matters && !isNext)
            return;

        var top = pillar.SceneObject.Position + Vector3.Up * pillar.Height;
        var place = Widget.NearestTo(top, camera).XY;
        var badge = Widget.CoveredAt(place);
        MakeWay(Word is { Active: true } word ? badge.Around(word.CoveredAt(place)) : badge, camera);
        Widget.KeepOnScreen(top, camera, Shift);
        _behindArrow.Active = camera.ToScreen(top).Z < 0 && !_bar.Active;
        _badge.Colour = LocalSide.Pick(pillar.Ownership, _blue, _red, _neutral);
    }

    void LendBar()
    {
        var (team1, team2) = LocalSide.Sort(_blue, _red);
        pillar.ProgressBar.ShowOn(new(_bar, _progressImage, team1, team2));
    }
}
