namespace Zarvel.Game.Combat;

/// <summary>Tells every client of an explosion, since the grenade itself is gone by then.</summary>
public sealed class GranadeManger : NetworkComponent
{
    [Inject] GrenadeListSO _grenadeSettings = null!;

    public GrenadeListSO GrenadeSettings => _grenadeSettings;

    protected override void OnStartServer() => Register(this);

    protected override void OnStopServer() => UnRegister(this);

    [Subscribe]
    public void OnServerGrenadeExplosion(ServerGrenadeExplosionEvent e) =>
        OnExplosion(IndexOfSettings(e.Granade.Settings), e.OwnerNetId, e.Granade.SceneObject.Position);

    /// <summary>The grenade's index on the wire, or -1 when the list lacks it.</summary>
    public int IndexOfSettings(GranadeSO so) => Array.IndexOf(_grenadeSettings.Grenades, so);

    [ToAll]
    void OnExplosion(int index, uint owner, Vector3 position)
    {
        if (Sent(index, owner, position))
            return;
        if (_grenadeSettings.Grenades.ElementAtOrDefault(index) is { } settings)
            Post(new LocalGranadeExplosionEvent(owner, settings, position));
    }
}
