/*
 * Holds the registered box positioners in a list without duplicates and makes the first manager
 * created reachable through Instance, which reads a shared Holder instead of a static field of its
 * own.
 */
namespace Zarvel.Game.Combat;

/// <summary>A list of the stackable boxes that sign up with it; a scene has one at most.</summary>
public sealed class BoxPositionManager : Component
{
    readonly List<DestructiblePositioner> _positioners = [];

    public static BoxPositionManager? Instance => App.Current.One<Holder>().Manager;

    public IReadOnlyList<DestructiblePositioner> Positioners => _positioners;

    public void RegisterPositioner(DestructiblePositioner positioner)
    {
        if (!_positioners.Contains(positioner))
            _positioners.Add(positioner);
    }

    public void UnregisterPositioner(DestructiblePositioner positioner) => _positioners.Remove(positioner);

    protected override void OnCreated()
    {
        // The first manager keeps the place; a later one destroys its whole scene object.
        if (Instance is null)
            App.Current.One<Holder>().Manager = this;
        else
            SceneObject.Destroy();
    }

    protected override void OnDestroyed()
    {
        _positioners.Clear();
        // A surplus manager also ends up here, and without this check it would clear the entry of
        // the one in use.
        if (Instance == this)
            App.Current.One<Holder>().Manager = null;
    }

    sealed class Holder
    {
        public BoxPositionManager? Manager { get; set; }
    }
}
