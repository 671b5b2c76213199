namespace Zarvel.Content;

/// <summary>Lights the arena's walls along each section in the colour of whoever holds it.</summary>
sealed class SectionLights(IReadOnlyList<ArenaSection> sections) : Component, IFrameStep
{
    readonly Ownership?[] _shown = new Ownership?[sections.Count];
    List<ZoneBase> _zones = [];
    List<OwnershipVisuals> _visuals = [];

    public void FrameStep()
    {
        for (var i = 0; i < _zones.Count; i++)
        {
            // A domination zone never changes hands, but its pillar does.
            var owner = _zones[i] is DominationZone { Pillar: { } pillar } ? pillar.Ownership : _zones[i].Ownership;
            if (owner != _shown[i])
                Show(i, owner);
        }
    }

    protected override void OnStarted() => (_zones, _visuals) = (Scenes.FindAll<ZoneBase>(), Scenes.FindAll<OwnershipVisuals>());

    void Show(int index, Ownership owner)
    {
        _shown[index] = owner;
        var section = sections[index];
        foreach (var visual in _visuals.Where(visual => visual.ZoneId >= section.FirstZone && visual.ZoneId <= section.LastZone))
            visual.UpdateMaterials(owner);
    }
}
