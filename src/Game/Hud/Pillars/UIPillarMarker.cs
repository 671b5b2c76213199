namespace Zarvel.Game.Hud;

/// <summary>The badge over one pillar: its letter in its owner's colour, and below it the bar of the capture.</summary>
public sealed class UIPillarMarker(PillarBase pillar) : WorldMarker
{
    public required Panel _badge, _progressImage;
    public required Widget _bar;
    public required Colour _blue, _red, _neutral;

    /// <summary>Out of view it waits at the screen's edge; otherwise it is gone.</summary>
    public bool _staysOnScreen;

    bool PlayerIsAtPillar => LocalSide.Player is { } player && pillar.SceneObject.Need<Collider>().Contains(player.SceneObject.Position);

    [Subscribe]
    public void OnLocalPlayerSetToTeam(LocalPlayerSetToTeamEvent e) => LendBar();

    protected override void OnCreated()
    {
        base.OnCreated();
        LendBar();
    }

    protected override void Follow(Camera camera)
    {
        var top = pillar.SceneObject.Position + Vector3.Up * pillar.Height;
        var seen = camera.ToScreen(top);
        var shown = _staysOnScreen || (seen.Z >= 0 && seen.X >= 0 && seen.X <= Screen.Width) || PlayerIsAtPillar;
        Widget.KeepOnScreen(top, camera);
        Widget.Alpha = shown && pillar.CountsFighters ? 1 : 0;
        _badge.Colour = LocalSide.Pick(pillar.Ownership, _blue, _red, _neutral);
    }

    void LendBar()
    {
        var (team1, team2) = LocalSide.Sort(_blue, _red);
        pillar.ProgressBar.ShowOn(new(_bar, _progressImage, team1, team2));
    }
}
