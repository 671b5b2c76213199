/*
 * Sets the colour and the on/off state of the lamps below this object in one go.
 * YardZoneLightsManager calls it either with an owner or to mark the zone as next.
 */
namespace Zarvel.Game.Match;

/// <summary>The lamps of a zone, on that zone's object.</summary>
public sealed class YardZoneLights : Component
{
    readonly List<Lamp> _light = [];

    public Colour NextZoneLights { get; init; }
    public Colour NeutralTeamLights { get; init; }
    public Colour BlueTeamLights { get; set; }
    public Colour RedTeamLights { get; set; }

    public YardZone? YardZoneOwner => Get<YardZone>();

    protected override void OnCreated()
    {
        // Inactive children are gathered too, so a lamp that is hidden now has the right colour
        // when it appears.
        SceneObject.GetAll(_light, In.Children, inactive: true);
        SetLightColor(NeutralTeamLights);
    }

    public void SetOwnershipLights(Ownership ownership)
    {
        // A neutral zone is dark; its neutral colour is still set, and shows only if the lamps are
        // turned on separately.
        TurnOnOffLights(ownership != Ownership.Neutral);
        SetLightColor(ownership switch { Ownership.Team1 => BlueTeamLights, Ownership.Team2 => RedTeamLights, _ => NeutralTeamLights });
    }

    public void SetAsNextZone()
    {
        // The zone may have been put out as neutral just before, so a colour alone would not be
        // seen.
        TurnOnOffLights(true);
        SetLightColor(NextZoneLights);
    }

    public void SetLightColor(Colour colour)
    {
        foreach (var lamp in _light)
            lamp.Colour = colour;
    }

    public void TurnOnOffLights(bool on)
    {
        foreach (var lamp in _light)
            lamp.Enabled = on;
    }
}
