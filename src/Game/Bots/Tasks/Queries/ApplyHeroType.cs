namespace Zarvel.Game.Bots;

/// <summary>
/// Makes the bot its hero of a class. That loads the model anew and refills health and weapon, so never run it in a loop.
/// </summary>
public sealed class ApplyHeroType : TreeAction
{
    readonly SharedHeroType _heroType = new() { Value = HeroType.Support };

    [Inject] readonly GamePlayHeroController _heroController = null!;

    protected override TreeStatus OnUpdate()
    {
        var heroClass = SceneObject.Need<BotHeroClassController>();
        var index = heroClass.GetCachedHeroIndexForHeroType(_heroType.Value);
        heroClass.Set(_heroController.HeroesClasses[_heroType.Value][index].Id, 1, null);
        return TreeStatus.Success;
    }
}
