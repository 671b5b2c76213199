namespace Zarvel.Playtest;

/// <summary>Watches every climb and every end of a league day, and checks that none passes unannounced.</summary>
sealed class LeagueErrand : Errand
{
    int _daysEnded;
    int _daysShown;
    int _climbs;
    int _promotions;
    int _step = 1;
    bool _toldOfPromotion;

    public override int Order => 5;

    public override (string Kind, int Count) Treasures => ("promotions", _promotions);

    public override void Begin(CareerDay day) => day.Game.Get<SimulationManager>().OnDayEnded += () => _daysEnded++;

    public override bool Answer(CareerDay day)
    {
        if (day.Top<LeagueRankListActivity>() is { } list)
        {
            if (TestProgram.Reachable("GoOn") is not { } close)
                return true;

            _climbs += list.SceneObject.GetAll<LeagueRankListItem>(In.Children).Count(row => row._advancingArrow.Active);
            day.Game.Click(close);
            return true;
        }

        var won = day.Top<LeagueFinishedActivity>() is not null;
        if (!won && day.Top<LeagueFinishedFailedActivity>() is null && day.Top<TournamentFinishedActivity>() is null)
            return false;

        // The end of a league day closes its table too; that of a cup leaves it open.
        for (var end = day.Top<Activity>()!; end.State != ActivityState.Finished; day.Game.Run(0.3f))
            day.Game.Click("GoOn");
        _toldOfPromotion |= won;
        if (day.Top<LeagueRankListActivity>()?._leagueTitleText.Text != "Tournament: ")
            _daysShown++;
        return true;
    }

    public override void Report(CareerDay day)
    {
        var (league, table) = day.Game.Get<LeagueManager>().UserLeagueData!.Identifier;
        var step = (int)league * RankingCard.SubLeagues + table + 1;
        day.Trial.Expect(_daysShown == _daysEnded, $"each of {_daysEnded} ends of a day is shown once, not {_daysShown}");

        // From the top table the first three get their box, and stay.
        var mayRise = _step < day.Game.Get<SimulationManager>().Leagues.Count * RankingCard.SubLeagues;
        day.Trial.Expect(
            step > _step == (_toldOfPromotion && mayRise), $"day {day.Number}: he is told of a promotion exactly when he gets one");
        _promotions += step > _step ? 1 : 0;
        (_step, _toldOfPromotion) = (step, false);
        day.Trial.Figure("climbsShown", _climbs);
        day.Trial.Figure("promotions", _promotions);
        day.Pace("step", step, 1, 2, 3.2, 5);
    }
}

/// <summary>
/// Enters a cup with the first ticket and gives it all but the first match of each day. For every other cup he plays once more a day;
/// of the rest he misses the second day, and makes up for it.
/// </summary>
sealed class CupErrand : Errand
{
    const int MissedDay = 1;

    int _entered;
    int _finished;
    int _won;
    int _matches;
    int _madeUp;
    DateTime _lastEnd;

    public override int Order => 60;

    public override int ExtraMatches => MeansToWin && _lastEnd > App.Current.UtcNow ? 1 : 0;

    /// <summary>Whether the cup that he entered last is one of those for which he plays more.</summary>
    bool MeansToWin => _entered % 2 == 0;

    public override (string Kind, int Count) Treasures => ("cup prizes", _finished);

    /// <summary>The prize's box is booked when it is opened.</summary>
    public override void Begin(CareerDay day) => day.Game.Get<TournamentEndDataProvider>().OnTournamentRewardConsumed += prize =>
    {
        _finished++;
        _won += prize?.RequiredMaxPlace <= LeagueRankListItem.AdvancingPlaces ? 1 : 0;
        Trial.Progress($"  cup {_finished} pays {prize?.Fame ?? 0} fame");
        day.Trial.Expect(prize is not null, "five matches reach a prize");
        day.Books.Add(new LootBoxRewardsContainer { Coins = prize?.Coins ?? 0, SkinLoot = [.. prize?.Skins ?? []] });
        day.Books.Fame += prize?.Fame ?? 0;
    };

    public override void Run(CareerDay day)
    {
        if (day.Game.Get<TournamentManager>().IsSet)
            day.Game.Click("BackToLeague");
    }

    public override bool StartMatch(CareerDay day, int index)
    {
        var game = day.Game;
        if (index == 0 || (game.Get<TournamentActivityTracker>().SelectedTournament ?? Enter(day)) is not { } cup)
            return false;
        if (cup.GetCurrentDay() is not { DayIndex: var today } || (today == MissedDay && !MeansToWin))
            return false;

        if (day.Top<TournamentActivity>() is null)
        {
            game.Click("FollowedCup");
            day.ReachMenu();
            game.Click("Play");
        }

        day.AnswerUntil(() => TestProgram.Reachable("TournamentTable") is not null);
        var makesUp = today > MissedDay && cup.DayData[MissedDay].Attempts == 0;
        if (makesUp)
            MakeUp(day);
        else
            game.Click("TournamentPlay");

        var played = cup.DayData[makesUp ? MissedDay : today];
        var before = played.Attempts;
        game.RunUntil(() => played.Attempts == before + 1, seconds: 90);
        _matches++;
        return true;
    }

    public override void Report(CareerDay day)
    {
        day.Trial.Figure("cupMatches", _matches);
        day.Trial.Figure("cupMatchesMadeUp", _madeUp);
        day.Trial.Figure("cupsFinished", _finished);
        day.Trial.Figure("cupsWon", _won);
        day.Trial.Expect(_finished == _entered - (_lastEnd > App.Current.UtcNow ? 1 : 0), "every cup that is over has been paid, once");
        day.Trial.Expect(
            day.Number < 14 || (_won > 0 && _won < _finished && _madeUp > 0), "two weeks hold a cup won, one lost, and a day made up");
    }

    /// <summary>Only a cup on its first day is worth a ticket. Entering leads on to its screen.</summary>
    Tournament? Enter(CareerDay day)
    {
        var game = day.Game;
        var cups = game.Get<TournamentManager>().Tournaments;
        var cup = cups.FirstOrDefault(cup => cup.GetCurrentDay()?.DayIndex == 0 && cup.TicketsRequiredAmount <= day.Books.Tickets);
        if (cup is null)
            return null;

        game.Click("Cups");
        game.RunUntil(() => TestProgram.Reachable("TournamentEnter") is not null);
        var cards = day.Top<TournamentListActivity>()!.SceneObject.GetAll<TournamentListItem>(In.Children);
        game.Click(cards[cups.ToList().IndexOf(cup)]._enterButton);
        game.RunUntil(() => cup.Entered);
        for (; !TournamentActivity.FirstTimeRulesDone; game.Run(0.3f))
            game.Click("GoOn");

        // He looks at the screen before he plays.
        game.Run(1);
        (_entered, _lastEnd) = (_entered + 1, cup.EndDateUtc);
        day.Books.Tickets -= cup.TicketsRequiredAmount;
        return cup;
    }

    void MakeUp(CareerDay day)
    {
        var isFirst = !TournamentActivity.FirstTimeAdDone;
        day.Game.Click(Scenes.FindAll<TournamentDayItem>().First(column => column.DayIndex == MissedDay)
            .SceneObject.Need<TournamentMatchItem>(In.Children)._watchAdToPlayButton);
        if (isFirst)
            day.Game.Click("GoOn");
        _madeUp++;
    }
}
