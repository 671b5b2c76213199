namespace Zarvel.Game.Services;

/// <summary>Starts the ad network, once the player's consent is settled.</summary>
public interface IAdManager
{
    void InitializePostGDPR();
}

/// <summary>For builds without an ad network.</summary>
public sealed class AdManagerMock : IAdManager
{
    public void InitializePostGDPR() { }
}
