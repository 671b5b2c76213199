/*
 * Passes a pillar's change of owner on to its zone, on the server only, so SetZone has to come
 * before the first change.
 */
namespace Zarvel.Game.Match;

/// <summary>A pillar whose zone belongs to whoever owns it.</summary>
public class TerritoryPillar(PillarBase.Setup setup, TerritoryModeSettingsSO territorySettings) : PillarBase(setup)
{
    public TerritoryZone? Zone { get; private set; }

    public void SetZone(TerritoryZone zone) => Zone = zone;

    protected override PillarSettings SetSettings() => territorySettings.PillarSettings;

    protected override void OnOwnershipChanged()
    {
        if (!IsServer)
            return;
        // The base has stored the new owner already, so without a zone only the ground stays
        // behind.
        if (Zone is null)
        {
            Log.Error($"Zone is not set for pillar {SceneObject.Name}", this);
            return;
        }

        Log.Info($"sync to {Ownership}");
        Zone.ServerTakeover(Ownership);
    }
}
