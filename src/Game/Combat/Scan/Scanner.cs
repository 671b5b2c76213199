namespace Zarvel.Game.Combat;

/// <summary>Sends a wave over the arena from where a scan grenade went off, in the colour of its thrower's side.</summary>
public sealed class Scanner : BusComponent
{
    const float WaveSeconds = 0.5f;

    public required Look _look;
    public PostProcessing? _volume;
    [Inject] TeamManager _teamManager = null!;
    WorldScanSettings? _scanSettings;

    [Subscribe]
    public void OnLocalGranadeExplosion(LocalGranadeExplosionEvent e)
    {
        if (e.Settings.GranadeType != GrenadeType.Scan)
            return;

        var friendly = _teamManager.GetPlayer(e.OwnerNetId) is not { } thrower || LocalSide.IsOwn(thrower.Team);
        Scan(e.Position, friendly ? _look.TeamScanColor : _look.EnemyScanColor, WaveSeconds, e.Settings.ExplosionRadius);
    }

    public void Scan(Vector3 origin, Colour color, float animTime, float maxDistance)
    {
        if (_scanSettings is not { } wave)
            return;

        StopRoutines();
        wave.StartScan(origin);
        wave.SerColor(color);
        wave.SetTexture(_look.OverlayRampTex);
        Run(Spread(wave, animTime, maxDistance));
    }

    protected override void OnCreated()
    {
        foreach (var volume in _volume is null ? Scenes.FindAll<PostProcessing>() : [])
            (_volume = volume).SceneObject.Add(new WorldScanSettings { Enabled = false, ScanWidth = _look.ScanWidth });
        if (_volume is null)
            Log.Error("Volume with 'WorldScanSettings' not found", this);
        base.OnCreated();
    }

    protected override void OnStarted()
    {
        _scanSettings = _volume?.Get<WorldScanSettings>();
        _scanSettings?.StopScan();
    }

    static IEnumerator<Wait> Spread(WorldScanSettings wave, float animTime, float maxDistance)
    {
        for (float elapsed = 0; elapsed < animTime;)
        {
            elapsed += Time.Delta;
            wave.UpdateScan(elapsed / animTime * maxDistance);
            yield return Wait.Frame;
        }
        wave.StopScan();
    }

    /// <summary>The wave's colours, and how far it trails behind its front.</summary>
    public sealed record Look(Gradient OverlayRampTex, Colour TeamScanColor, Colour EnemyScanColor, float ScanWidth);
}
