namespace Zarvel.Game.Bots;

/// <summary>One member as his team's planner sees him. What is planned for a bot reaches it through its tree's variables.</summary>
public sealed class BrainUser(Context diContainer, PlayerTeamController teamController)
{
    HeroType _plannedType;

    public uint NetId { get; } = teamController.NetId;
    public PlayerTeamController TeamController => teamController;
    public TreeRunner? BehaviorTree { get; } = teamController.Get<TreeRunner>();
    public bool IsBot => teamController.IsBot;
    public Vector3 Position => teamController.SceneObject.Position;
    public bool HasObjective => Objective is not null;
    public BotObjective? Objective { get; private set; }
    public BotObjective? PreviousObjective { get; private set; }

    /// <summary>A bot's is planned, a person's chosen by himself.</summary>
    public HeroType? HeroType => IsBot ? _plannedType : ChosenHero?.HeroType;

    Hero? ChosenHero => diContainer.Get<HeroList>().GetById(teamController.Get<BaseHeroClassController>()?.ShownHeroId);

    public void SetObjective(BotObjective? objective)
    {
        if (!IsBot)
        {
            Log.Error("Don't add objectives to non bot players!", teamController);
            return;
        }

        Objective?.Finish();
        (PreviousObjective, Objective) = (Objective ?? PreviousObjective, objective);
        if (objective is null)
            return;
        diContainer.Inject(objective);
        objective.Owner = this;
        objective.Enter();
    }

    /// <summary>A bot's tree decides when it becomes that hero.</summary>
    public void SetHeroType(HeroType heroType)
    {
        _plannedType = heroType;
        if (IsBot)
            BehaviorTree?.Set("HeroType", heroType);
    }

    public void Update()
    {
        Objective?.Update();
        if (Objective is { Finished: true })
            (PreviousObjective, Objective) = (Objective, null);
    }
}
