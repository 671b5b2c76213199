namespace Zarvel.Content;

/// <summary>The parts of a match's scene that depend on where it is played.</summary>
/// <param name="Grounds">What is solid, seen and walked on.</param>
/// <param name="Rules">The mode's component, with its zones and spawn points.</param>
/// <param name="Fixtures">What shows the state of the game in the place itself.</param>
/// <param name="Replay">The HUD's plan of the place, on which a point is shown again.</param>
public sealed record Venue(SceneObject[] Grounds, SceneObject Rules, SceneObject[] Fixtures, Widget? Replay = null)
{
    public static Venue Of(Arena arena, ModeParts mode) => Device.IsDedicatedServer ? Unseen(arena, mode) : Seen(arena, mode);

    static Venue Unseen(Arena arena, ModeParts mode) => new([ArenaSolids.Create(arena), ArenaGround.Create(arena)], mode.Rules(arena), []);

    static Venue Seen(Arena arena, ModeParts mode) => new(
        [ArenaSolids.Create(arena), ArenaLook.Create(arena), ArenaGround.Create(arena)],
        mode.Rules(arena),
        [mode.Fixtures(arena), ArenaScreens.Create(arena)],
        mode.Replay(arena));
}
