namespace Zarvel.Game.Bots;

/// <summary>While the enemy has the ball the foremost one or two bots hunt its carrier, and the others fall back.</summary>
public sealed class BallModeDefendBrainTactic(BallModeTeamBrain teamBrain)
    : BallModeBrainTactic(teamBrain, [HeroType.Support, HeroType.Defender])
{
    /// <summary>With the ball so many zones from their own end, the defenders wait a zone farther out.</summary>
    const int FarAway = 4;

    public override void ApplyTacticToTeam()
    {
        var chasers = 1 + Dice.Range(0, 2);
        var ballIsFar = ZoneWithBall is { } ball && Math.Abs(ball - FromOwnEnd(0)) >= FarAway;
        var zone = FromOwnEnd(ballIsFar ? 2 : 1);
        List<BrainUser> bots = [.. Bots];
        BrainUtils.SortByLongestDistanceTo(PlaceOf(FromOwnEnd(0)), bots);
        foreach (var (index, bot) in bots.Index())
            bot.SetObjective(index < chasers ? new RetrieveBallObjective() : FallBackTo(zone));
    }

    public override void ApplyTacticToUser(BrainUser user) =>
        user.SetObjective(new GoToZoneCombatInCoverObjective { Zone = FromOwnEnd(1) });

    static GoToZone FallBackTo(int zone) => Dice.Value > 0.5f
        ? new GoToZoneSimpleObjective { Zone = zone, CompleteOnArrive = true }
        : new GoToZoneCombatInCoverObjective { Zone = zone };
}
