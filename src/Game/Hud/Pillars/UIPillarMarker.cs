namespace Zarvel.Game.Hud;

/// <summary>The badge over one pillar: its letter in its owner's colour, and below it the bar of the capture.</summary>
/// <param name="earlier">The badges that are placed before this one, which it makes way for.</param>
public sealed class UIPillarMarker(PillarBase pillar, UIPillarMarker[] earlier) : WorldMarker
{
    public required Panel _badge, _progressImage;
    public required Widget _bar, _behindArrow;
    public required Colour _blue, _red, _neutral;

    readonly TerritoryModeManager? _line = Scenes.Find<TerritoryModeManager>();
    Vector2? _place;

    /// <summary>On a line of zones only the next pillar does, and those that are being fought over.</summary>
    bool Matters => pillar.CountsFighters && (_line is null
        || _line.GetNextZoneToTakeOver(LocalSide.Team)?.Pillar == pillar
        || !pillar.IsFullFor(pillar.Ownership));

    [Subscribe]
    public void OnLocalPlayerSetToTeam(LocalPlayerSetToTeamEvent e) => LendBar();

    protected override void OnCreated()
    {
        base.OnCreated();
        LendBar();
    }

    protected override void Follow(Camera camera)
    {
        (Widget.Alpha, _place) = (Matters ? 1 : 0, null);
        if (!Matters)
            return;
        var top = pillar.SceneObject.Position + Vector3.Up * pillar.Height;
        Widget.KeepOnScreen(top, camera);
        _behindArrow.Active = camera.ToScreen(top).Z < 0 && !_bar.Active;
        _place = MakeWay(Widget.ScreenPosition);
        Widget.PlaceAt(_place.Value);
        _badge.Colour = LocalSide.Pick(pillar.Ownership, _blue, _red, _neutral);
    }

    Vector2 MakeWay(Vector2 place)
    {
        var width = _badge.Size.X * Widget.ScaleFactor;
        for (var i = 0; i < earlier.Length; i++)
        {
            // The new place may be taken as well.
            if (earlier[i]._place is { } taken && Overlap(taken, place, width))
                (place.X, i) = (taken.X + width + 1, -1);
        }

        return place;
    }

    /// <summary>Never true of a place that is no number, which no step aside would mend.</summary>
    static bool Overlap(Vector2 a, Vector2 b, float width) => Math.Abs(a.X - b.X) < width && Math.Abs(a.Y - b.Y) < width;

    void LendBar()
    {
        var (team1, team2) = LocalSide.Sort(_blue, _red);
        pillar.ProgressBar.ShowOn(new(_bar, _progressImage, team1, team2));
    }
}
