namespace Zarvel.Game.Match;

/// <summary>Objects that go to a layer of their own in team 2's look.</summary>
public sealed class LayerTeamView : TeamView
{
    public required IReadOnlyList<SceneObject> Objects { get; init; }

    public override void SwitchToTeam1View() => PutOn(GameLayers.Default);

    public override void SwitchToTeam2View() => PutOn(GameLayers.OtherTeamView);

    public void UpadateLayers() => SwitchToTeam1View();

    void PutOn(int layer)
    {
        foreach (var member in Objects)
            member.Layer = layer;
    }
}
