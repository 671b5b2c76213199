namespace Zarvel.Game.Player;

/// <summary>From where a cover search looks in one frame.</summary>
/// <param name="Position">Just above the floor, at the fighter or at the end of his running slide.</param>
/// <param name="FrontPosition">The same for the search ahead, which may start on the camera's line of sight.</param>
/// <param name="Forward">The look direction, flat.</param>
/// <param name="FrontDirection">The middle of the fan ahead.</param>
/// <param name="ShortReach">Holds for every move while no full slide is to be had.</param>
/// <param name="ComboReach">What a combo adds to the reach ahead and back.</param>
readonly record struct CoverSearchView(
    Vector3 Position, Vector3 FrontPosition, Vector3 Forward, Vector3 FrontDirection, float? ShortReach, float ComboReach)
{
    public Vector3 Right => Vector3.Cross(Vector3.Up, Forward);

    public float Reach(float full) => ShortReach ?? full;

    public float ReachWithCombo(float full) => Reach(full + ComboReach);
}
