namespace Zarvel.Game.Match;

/// <summary>A curtain at the edge of a zone. Each peer decides for itself how it looks and whether it stops the local player.</summary>
public sealed class TerritoryBarrier : Component
{
    bool _statusChangeDelayed;
    bool _colliderEnabled;

    public required TerritoryModeSettingsSO TerritoryModeSettings { private get; init; }
    public required Material Team1Material { private get; init; }
    public required Material Team2Material { private get; init; }
    public required Material NeutralMaterial { private get; init; }
    public required Renderer Renderer { get; init; }
    public required Renderer[] PanelLights { private get; init; }

    /// <summary>Shown while it is closed, as the colliders' objects are.</summary>
    public required SceneObject Light { private get; init; }

    public required Collider[] Colliders { private get; init; }

    /// <summary>Whether it stays as it was for a moment when it passes, closed, from one team to the other.</summary>
    public bool Delay { get; init; }

    public Ownership Ownership { get; private set; }
    public Ownership ColorOwnership { get; private set; }
    public bool Closed { get; private set; }
    public bool Blocks => Colliders.Any(collider => collider.IsLive);

    public void UpdateOwnership(Ownership ownership)
    {
        if (ownership == Ownership)
            return;
        if (!Delay)
            ApplyWantedStatus();
        else if (Closed && !_statusChangeDelayed && Ownership != Ownership.Neutral && ownership != Ownership.Neutral)
            Run(DelayBarrierStatusChange());
        Ownership = ownership;
        UpdateRenderer(ownership);
    }

    public void SetClosed(bool closed)
    {
        Closed = closed;
        if (_statusChangeDelayed)
            return;
        Light.Active = closed;
        foreach (var collider in Colliders)
            collider.SceneObject.Active = closed;
        if (!closed)
            LightPanels(NeutralMaterial);
    }

    public void SetCollidersStatus(bool status)
    {
        _colliderEnabled = status;
        if (_statusChangeDelayed)
            return;
        foreach (var collider in Colliders)
            collider.Enabled = status;
    }

    /// <summary>Without an owner it keeps the colour that it has.</summary>
    public void UpdateRenderer(Ownership ownership)
    {
        if (_statusChangeDelayed)
            return;
        ColorOwnership = ownership;
        if (ownership.Pick(Team1Material, Team2Material, null) is { } material)
            LightPanels(Renderer.Material = material);
    }

    public void SetNeutralMaterial() => LightPanels(Renderer.Material = NeutralMaterial);

    protected override void OnCreated() => ApplyWantedStatus();

    IEnumerator<Wait> DelayBarrierStatusChange()
    {
        _statusChangeDelayed = true;
        yield return Wait.Seconds(TerritoryModeSettings.BarrierTime);
        ApplyWantedStatus();
    }

    void ApplyWantedStatus()
    {
        _statusChangeDelayed = false;
        SetClosed(Closed);
        UpdateRenderer(Ownership);
        SetCollidersStatus(_colliderEnabled);
    }

    void LightPanels(Material material)
    {
        foreach (var panel in PanelLights)
            panel.Material = material;
    }
}
