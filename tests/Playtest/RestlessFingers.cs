namespace Zarvel.Playtest;

/// <summary>Plays a whole match with three fingers that land, drag and lift at random, to find controls that break or stick.</summary>
sealed class RestlessFingers(Trial trial, TestMatch match)
{
    const int MatchSeconds = 90;

    readonly Random _random = new(trial.Seed);
    readonly Thumbs _thumbs = new(match);

    bool IsFighting => match.Player.Exists() && match.Get<PhysicalInput>().IsActive;

    /// <summary>Tells how many shots they fired.</summary>
    public static int PlayMatch(Trial trial, NavigationType scheme)
    {
        var plan = new MatchPlan { Settings = TestMatch.Quick with { RoundTime = MatchSeconds, GameTime = MatchSeconds } };
        using var match = new TestMatch(plan, trial.Seed, trial.Watch);
        NavigationManager.ChangeNavigationType(scheme);
        match.Get<DebugOptionsManager>().SetValue(DebugOption.DisableInventoryWheel, false);
        var (ended, shots, fingers) = (new EventLog<GameEndedEvent>(), new EventLog<ShootEvent>(), new RestlessFingers(trial, match));
        while (ended.Count == 0 && Time.RealNow < MatchSeconds * 10)
            fingers.Act();

        trial.Expect(ended.Count > 0 && shots.Count > 0, $"a match under {scheme} to be fought to its end");
        return shots.Count;
    }

    void Act()
    {
        if (TestProgram.Reachable(ScreenTexts.Of(HeroSelectionActivityController.ActivityPath)["Exit"]) is { } exit)
            _thumbs.Tap(exit.ScreenRect.Centre);
        if (match.Get<ActivityManager>().HasActivity())
        {
            match.Step();
            return;
        }

        int[] fingers = [.. Enumerable.Range(Thumbs.Left, _random.Next(1, 4)).OrderBy(_ => _random.Next())];
        Array.ForEach(fingers, finger => _thumbs.Put(finger, Target(finger)));
        for (var stroke = _random.Next(4); stroke > 0; stroke--)
        {
            var moved = fingers[.._random.Next(1, fingers.Length + 1)];
            _thumbs.Move(new Vector2(_random.Next(-6, 7), _random.Next(-6, 12)), frames: _random.Next(1, 15), moved);
        }

        Array.ForEach(fingers, finger => _thumbs.Lift(finger));
        if (_random.Next(8) == 0)
            ExpectRest();
    }

    Vector2 Target(int finger)
    {
        var buttons = Scenes.Live<UIClassicNavigationButton>();
        if (buttons.Length > 0 && _random.Next(3) == 0)
            return buttons[_random.Next(buttons.Length)].SceneObject.Need<Widget>().ScreenRect.Centre;
        return finger == Thumbs.Left ? Thumbs.OnStick : Thumbs.OnPanel;
    }

    void ExpectRest()
    {
        match.Run(0.6f);
        if (!IsFighting)
            return;

        var fighter = match.Player.SceneObject;
        var sprints = fighter.Need<PlayerSprintPerkController>().SprintActivated;
        var stuck = new (string What, bool Holds)[]
        {
            ("runs", fighter.Need<LocalPlayerMovementController>().FreeRunning),
            ("holds the trigger", fighter.Need<LocalPlayerWeaponController>().AimingFingerDown),
            ("fires blind", fighter.Need<PlayerShootingController>().BlindShooting),
            ("has the wheel open", match.Get<UIInventoryWheel>().Visible),
            ("has no panel that aims", Scenes.Live<UIAimInputPanelBase>().Length != 1 && !sprints),
        };
        foreach (var (what, holds) in stuck)
            trial.Expect(!holds, $"rest without a finger under {NavigationManager.CurrentNavigationType}, but the fighter {what}");
    }
}
