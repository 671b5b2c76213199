namespace Zarvel.Game.Loadout;

/// <summary>On a clock over the shop: in a first match time stands still there, and a countdown that stands would keep him waiting.</summary>
public sealed class UIHiddenInFirstMatch : Component
{
    [Inject] readonly GameLaunchSettings? _gameLaunchSettings = null;

    protected override void OnCreated()
    {
        if (_gameLaunchSettings is { MatchMetadata.FakeGame: true })
            SceneObject.Need<Widget>().Alpha = 0;
    }
}
