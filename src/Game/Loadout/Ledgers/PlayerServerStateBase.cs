namespace Zarvel.Game.Loadout;

/// <summary>A scoring system: it hears of every kill on the bus, and writes into the ledger of its own player alone.</summary>
public abstract class PlayerServerStateBase
{
    protected PlayerServerStateBase(PlayerServerSystems playerSystem)
    {
        PlayerSystem = playerSystem;
        Register(this);
    }

    protected PlayerServerSystems PlayerSystem { get; }
    protected PlayerStateData Data => PlayerSystem.Data;
    protected KillSystemSO Settings => PlayerSystem.Settings;

    public virtual void OnUpdate()
    {
    }

    /// <summary>The scene's next game begins, in which he has done nothing yet.</summary>
    public abstract void ResetData();

    public void DeInit() => UnRegisterIfRegistered(this);

    protected bool IsOwn(uint mappedId) => mappedId == PlayerSystem.MappedNetId;

    /// <summary>False too for somebody who has no ledger.</summary>
    protected bool IsEnemy(uint mappedId) => PlayerSystem.GetPlayerSystem(mappedId) is { } other && other.Data.TeamId != Data.TeamId;

    protected bool KilledAnEnemy(ServerPlayerKilledEvent kill) => IsOwn(kill.KillerNetId) && IsEnemy(kill.VictimNetId);

    protected void Reward(int fame, int money)
    {
        Data.AddFame(fame);
        Data.AddMoney(money);
    }

    /// <summary>This player's own copies of the rules in the first settings of that kind.</summary>
    protected TRule[] CopyRules<TSettings, TRule>(Func<TSettings, TRule[]> rulesOf, string rulesName) where TRule : KillAchievement
    {
        var name = GetType().Name;
        if (Settings.KillsSystemSettings.OfType<TSettings>().Select(rulesOf).FirstOrDefault() is not { } rules)
        {
            Log.Warning($"{name} -> Kill Settings Don't doesn't have settings for {name}. Cannot Initilize {name}");
            return [];
        }

        if (rules.Length == 0)
            Log.Warning($"{name} -> Kill Settings Don't have any {rulesName}. Cannot Initilize {name}");
        return Array.ConvertAll(rules, rule => rule with { });
    }
}
