namespace Zarvel.Playtest;

/// <summary>
/// Two guests on slow lines meet on their host's empty floor. They run into each other; then one shoots exactly at the chest that
/// his screen shows: at the other and at the host on the move, and at the other for as long as he sees him on his way behind a wall.
/// </summary>
sealed class Crossfire : Scenario
{
    const int LeastPercentOfHits = 95;
    const int LeastPercentOfHitsWithLoss = 65;
    const int LeastPercentOfHitsWithPauses = 90;
    const float MostSecondsBeyondRoundTrip = 0.05f;
    const float MostUnitsThrownBack = 0.05f;

    public override string Name => "crossfire";

    public override string Summary =>
        "guests on slow and lossy lines shoot at whoever moves: what is right on the screen hits, and cover protects [--shots N]";

    public override void Play(Trial trial)
    {
        foreach (var milliseconds in (ReadOnlySpan<int>)[35, 75])
        {
            foreach (var percentLost in (ReadOnlySpan<int>)[0, 5])
                PlayOn(new SlowLine(milliseconds, percentLost), trial);
        }

        // The last two get their packets through only in bunches.
        PlayOn(new Hiccup(Hiccup.Guest.Shooter, 150, 3), trial);
        PlayOn(new Hiccup(Hiccup.Guest.Shooter, 250, 10), trial);
        PlayOn(new Hiccup(Hiccup.Guest.Runner, 130, 0.15f), trial);
        PlayOn(new Hiccup(Hiccup.Guest.Bystander, 130, 0.15f), trial);
    }

    static void PlayOn(Hiccup hiccup, Trial trial)
    {
        using var duel = new SlowDuel(new SlowLine(35, 0), trial);
        var percent = duel.PercentOfHits(hiccup, shots: 3 * trial.Number("--shots", 40));
        trial.Figure($"{hiccup}", percent);
        trial.Expect(percent >= LeastPercentOfHitsWithPauses, $"{hiccup}: shots at the chest of a runner count");
    }

    static void PlayOn(SlowLine line, Trial trial)
    {
        using var duel = new SlowDuel(line, trial);
        var thrown = duel.UnitsThrownBack();
        trial.Figure($"{line}: thrown back", thrown);
        trial.Expect(thrown < MostUnitsThrownBack, $"{line}: two who run into each other are not thrown about");

        foreach (var gait in Enum.GetValues<SlowDuel.Gait>())
        {
            foreach (var (name, victim) in (ReadOnlySpan<(string, TestGame)>)[("guest", duel.Runner), ("host", duel.Host)])
            {
                var percent = duel.PercentOfHits(victim, gait, shots: trial.Number("--shots", 40));
                trial.Figure($"{line}: {name} {gait}", percent);
                trial.Expect(percent >= (line.PercentLost == 0 ? LeastPercentOfHits : LeastPercentOfHitsWithLoss),
                    $"{line}: shots at the chest of a {name} count while he is {gait}");
            }
        }

        var late = duel.SecondsHitBehindCover(dives: 6);
        trial.Figure($"{line}: hit behind cover", late);
        trial.Expect(late > 0, $"{line}: the runner is shot at up to the wall");
        trial.Expect(late <= line.RoundTrip + MostSecondsBeyondRoundTrip, $"{line}: cover protects after a round trip and 50 ms");
    }
}
