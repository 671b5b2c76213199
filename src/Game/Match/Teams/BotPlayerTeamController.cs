namespace Zarvel.Game.Match;

/// <summary>A bot's fighter, whose life the server leads.</summary>
public sealed class BotPlayerTeamController : PlayerTeamController
{
    [Inject] readonly BotParameters _botParameters = null!;

    /// <summary>Easy opponents stay away longer.</summary>
    public override float AdditionalRespawnTime() => IsEnemyOfLocalPlayer() ? _botParameters.SkillPreset.AdditionalRespawnTime : 0;

    protected override void OnStartServer()
    {
        Register(this);
        ChangePlayerState(PlayerState.FirstRespawn);
        SetName("BOT");
    }
}
