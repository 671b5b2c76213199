namespace Zarvel.Testing;

/// <summary>Plays the local fighter of a match by the keys that a person would press.</summary>
public sealed class Pilot(TestMatch match)
{
    public SceneObject Fighter => match.Player.SceneObject;

    public Vector3 Position => Fighter.Position;

    public PlayerStance.Stance Stance => Fighter.Need<PlayerStance>().CurrentStance;

    public bool Sliding => Stance.Has(PlayerStance.Stance.AnySlide);

    public static void Hold(params string[] keys) => Array.ForEach(keys, key => Controls.Set(key, true));

    public static void Release(params string[] keys) => Array.ForEach(keys, key => Controls.Set(key, false));

    /// <summary>Until the round runs and the controls answer.</summary>
    public void WaitForTheFight()
    {
        match.RunUntil(GamePhase.Attack);
        match.RunUntil(() => match.Player.State == PlayerTeamController.PlayerState.Alive);
        match.Run(0.5f);
        match.RunUntil(() => match.Get<PhysicalInput>().IsActive, seconds: 3);
    }

    /// <summary>Puts the fighter somewhere, and gives camera and cover search the time to follow.</summary>
    public void Place(Vector3 position, float yaw = 0)
    {
        Fighter.Need<PlayerMovementController>().Teleport(position);
        Look(yaw);
        match.Run(0.4f);
    }

    /// <summary>In place of the hero's own perks.</summary>
    public void Equip(Perk perks) => Fighter.Need<PerkManager>().SyncPerk(default, perks);

    public void Look(float yaw) => Fighter.Need<LocalPlayerCameraController>().SetRotation(yaw);

    public void Press(float seconds, params string[] keys)
    {
        Hold(keys);
        match.Run(seconds);
        Release(keys);
        match.Step();
    }

    /// <summary>The slide key, with a direction key or for straight ahead.</summary>
    public void Slide(params string[] direction) => Press(0.03f, [.. direction, "Space"]);

    public void FinishSlide()
    {
        match.RunUntil(() => !Sliding, seconds: 6);
        match.Run(0.3f);
    }
}
