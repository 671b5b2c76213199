/*
 * Sends the carrier to the fight zone at the enemy's end and the other bots one step short of it.
 * The carrier's objective runs out after a drawn time. TeamBrain.Update then asks
 * ApplyTacticToUser for the next one, which measures the distance and throws the dice again.
 */
namespace Zarvel.Game.Bots;

/// <summary>With the ball, the carrier makes for the goal, the bolder the nearer it is, and the others clear the way.</summary>
public sealed class BallModeAttackBrainTactic(BallModeTeamBrain teamBrain)
    : BallModeBrainTactic(teamBrain, [HeroType.Support, HeroType.Runner, HeroType.Defender])
{
    static readonly RangedFloat SecondsToSecondThoughts = new(5, 10);

    public override void ApplyTacticToTeam()
    {
        foreach (var bot in Bots)
            bot.SetObjective(IsCarrier(bot) ? CarrierObjective(bot) : new GoToZoneCombatInCoverObjective { Zone = FromEnemyEnd(1) });
    }

    /// <summary>
    /// A former carrier whose objective runs out after a pass to a teammate goes idle here.
    /// </summary>
    public override void ApplyTacticToUser(BrainUser user) =>
        user.SetObjective(IsCarrier(user) ? CarrierObjective(user) : new IdleObjective());

    /// <summary>
    /// A bound belongs to the nearer band: 10 gives 0.8, 10.5 gives 0.6 and 31 gives 0.15.
    /// </summary>
    static float ChanceToRun(float distanceToGoal) => distanceToGoal switch { <= 10 => 0.8f, <= 30 => 0.6f, _ => 0.15f };

    bool IsCarrier(BrainUser user) => user.TeamController == TeamBrain.PlayerWithBall;

    GoToZone CarrierObjective(BrainUser carrier)
    {
        var goal = FromEnemyEnd(0);
        return Dice.Value < ChanceToRun(MaldrekUtilities.ZeroYDistance(carrier.Position, PlaceOf(goal)))
            ? new GoToZoneSimpleObjective { Zone = goal, Timeout = SecondsToSecondThoughts.Draw() }
            : new GoToZoneCombatInCoverObjective { Zone = goal, Timeout = SecondsToSecondThoughts.Draw() };
    }
}
