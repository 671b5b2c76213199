namespace Zarvel.Game.Loadout;

/// <summary>The staged first match also sells a gun that keeps firing, for what is left of its money after the first armour.</summary>
public sealed class FakeGameInventorySetup(GamePlayItemStateController shopItems) : IInitialize
{
    [Inject] GameLaunchSettings? _launchSettings = null;

    public void Initialize()
    {
        if (_launchSettings is { MatchMetadata.FakeGame: true })
            Setup();
    }

    void Setup() => shopItems.SetUnlockStatus(nameof(WeaponSettingsSO.WeaponType.Uzi), true);
}
