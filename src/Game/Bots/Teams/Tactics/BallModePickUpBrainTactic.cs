namespace Zarvel.Game.Bots;

/// <summary>While the ball is loose one bot runs for it, and the others fight their way to its zone.</summary>
public sealed class BallModePickUpBrainTactic(BallModeTeamBrain teamBrain)
    : BallModeBrainTactic(teamBrain, [HeroType.Support, HeroType.Runner, HeroType.Defender])
{
    /// <summary>Of two bots who stand closer together than this, either may go.</summary>
    const float SideBySide = 10;

    public override void ApplyTacticToTeam()
    {
        var candidate = FindCandidate();
        var zone = ZoneWithBall ?? FromEnemyEnd(0);
        foreach (var bot in Bots)
            bot.SetObjective(bot == candidate ? new GetTheBallObjective() : new GoToZoneCombatInCoverObjective { Zone = zone });
    }

    public override void ApplyTacticToUser(BrainUser user) => user.SetObjective(new IdleObjective());

    BrainUser? FindCandidate()
    {
        var ball = Utilities.GetBallPosition();
        var nearest = Bots.OrderBy(bot => MaldrekUtilities.ZeroYDistance(bot.Position, ball)).ToList();
        if (nearest is [var first, var second, ..] && MaldrekUtilities.ZeroYDistance(first.Position, second.Position) < SideBySide)
            return Dice.Value > 0.5f ? first : second;
        return nearest.FirstOrDefault();
    }
}
