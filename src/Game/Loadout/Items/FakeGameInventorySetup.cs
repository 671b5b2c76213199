namespace Zarvel.Game.Loadout;

/// <summary>The place for a kit that only the staged first match hands out. That match hands out none.</summary>
public sealed class FakeGameInventorySetup : IInitialize
{
    public void Initialize() => Setup();

    static void Setup()
    {
    }
}
