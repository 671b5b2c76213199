namespace Zarvel.Playtest;

/// <summary>
/// A newcomer falls ten times in a match against bots, and does in the shop what newcomers do. He must be free to fight from the moment
/// he is back, and pay for nothing that his hero brings.
/// </summary>
sealed class Fallen : Scenario
{
    const float GuestDelaySeconds = 0.08f;

    public override string Name => "fallen";

    public override string Summary =>
        "falls ten times and shops while he waits: by keys and both touch schemes, as host and as a guest 80 ms away [--desk: with a real mouse]";

    public override void Play(Trial trial)
    {
        if (trial.Flag("--desk"))
        {
            using var match = new TestMatch(seed: trial.Seed, change: trial.WatchInWindow);
            using var desk = new Desk(trial, match);
            new Lives(trial, "desk", match, match.Player, new(desk.Click, key => desk.Send($"key {key}"), desk.Wait, desk.Picture)).Play();
            return;
        }

        foreach (var scheme in Enum.GetValues<NavigationType>())
        {
            foreach (var guest in (bool[])[false, true])
                PlayByHand(trial, scheme, guest);
        }
    }

    static void PlayByHand(Trial trial, NavigationType scheme, bool asGuest)
    {
        using var network = new RemoteMatch();
        var host = network.Host(trial.Seed, trial.Watch);
        var player = asGuest ? network.Join(network.AddRelay(RemoteMatch.PortOf(host), GuestDelaySeconds, loss: 0).Port, trial.Watch) : host;
        network.RunUntil(() => RemoteMatch.FighterOf(player) is { JoinedTeam: true, CharacterSpawned: true });
        player.Do(() =>
        {
            NavigationManager.ChangeNavigationType(scheme);
            var finger = NavigationManager.IsPhysical ? 0 : Thumbs.Right;
            var fighter = RemoteMatch.FighterOf(player)!;
            new Lives(trial, $"{scheme} {(asGuest ? "guest" : "host")}", host, fighter, new(Click, Press, Wait, _ => "")).Play();

            void Click(Widget widget)
            {
                foreach (var down in (ReadOnlySpan<bool>)[false, true, false])
                {
                    Controls.Point(finger, widget.ScreenRect.Centre, down);
                    Wait(0.05f);
                }
            }
        });

        void Press(string key)
        {
            Controls.Set(key, true);
            Wait(0.05f);
            Controls.Set(key, false);
            Wait(0.05f);
        }

        // A step of the network leaves the app that was stepped last as the current one.
        void Wait(float seconds) => player.Do(() => network.Run(seconds));
    }

    /// <summary>How the player reaches the game.</summary>
    sealed record Hand(Action<Widget> Click, Action<string> Press, Action<float> Wait, Func<string, string> Picture);

    /// <summary>Ten lives in a row.</summary>
    sealed class Lives(Trial trial, string who, TestMatch host, PlayerTeamController self, Hand hand)
    {
        const float Blink = 0.1f, Glance = 0.1f, SecondsToNotice = 1, Patience = 60;
        const int Earnings = 300;

        readonly Watch _watch = self.SceneObject.Add(new Watch());
        readonly EventLog<ItemBoughtEvent> _bought = new();
        readonly Inventory _inventory = self.SceneObject.Need<Inventory>();
        int _actions;

        static bool ShopIsOpen => Scenes.Find<UIShopManager>()!.IsLive;

        public void Play()
        {
            (string Habit, Action Act)[] habits =
            [
                ("waits", () => { }),
                ("buys", Buy),
                ("goes on clicking", GoOnClicking),
                ("changes his hero", ChangeHero),
                ("takes a perk", TakePerk),
                ("opens it himself", OpenIt),
                ("leaves as he comes back", LeaveLate),
                ("buys again", Buy),
                ("leaves at once", LeaveAtOnce),
                ("watches", () => { }),
            ];
            var most = 0;
            foreach (var (habit, act) in habits)
            {
                Until(() => self.Vitals.IsAlive && host.Mode.Phase == GamePhase.Attack);
                LeaveIfBehindTheShop();
                _actions = 0;
                host.Do(PayAndKill);
                Until(() => !self.Vitals.IsAlive);
                act();
                hand.Picture(habit.Replace(' ', '-'));
                Until(() => self.Vitals.IsAlive);
                hand.Picture("back");
                LeaveIfBehindTheShop();
                Trial.Progress($"{who}: {habit}, {_actions} actions, {_watch.SecondsBehindIt:0.0} s behind the shop so far, bought {_bought.Count}");
                most = Math.Max(most, _actions);
            }

            trial.Figure(who, new
            {
                secondsAliveBehindTheShop = MathF.Round(_watch.SecondsBehindIt, 1),
                bought = string.Join(' ', _bought.Select(item => item.ItemId)),
                mostActions = most,
            });
            trial.Expect(_watch.SecondsBehindIt < habits.Length * Blink, $"{who}: nobody stands in a fight behind the shop");
        }

        void PayAndKill()
        {
            var atServer = RemoteMatch.TwinAt(host, self);
            Post(new AddMoneyEvent(Earnings, atServer.Identity.MappedNetId));
            atServer.Vitals.Suicide();
        }

        void Buy()
        {
            SeeTheShop();
            Click(Offer());
            var own = _inventory.DefaultWeapons.Select(weapon => $"{weapon}");
            trial.Expect(!own.Contains(_bought[^1].ItemId), $"{who}: nobody pays for what his hero brings");
        }

        /// <summary>As he did in the fight. The pointer is set free over a gun for sale.</summary>
        void GoOnClicking()
        {
            var middle = Scenes.Find<UIShopManager>()!.Get<Widget>()!;
            var before = _bought.Count;
            while (!self.Vitals.IsAlive)
            {
                hand.Click(middle);
                hand.Wait(Glance);
            }

            trial.Expect(_bought.Count == before, $"{who}: who goes on clicking buys nothing");
        }

        void ChangeHero()
        {
            SeeTheShop();
            Click(Scenes.FindAll<UIHeroCard>().First(card => card._availableView.Active)._button);
        }

        void TakePerk()
        {
            SeeTheShop();
            Click(Scenes.Find<UIShopScrollButton>()!._secondTab);
            hand.Wait(SecondsToNotice);
            Click(Scenes.FindAll<UIShopPerkItem>(inactive: false).First(item => item.Perk == Perk.Eco).Get<Button>()!);
        }

        void OpenIt()
        {
            Click(Scenes.Find<UIShopButtonOpenClose>()!._shopButton);
            Buy();
        }

        /// <summary>A round that ends takes it away, and the break brings it back.</summary>
        void SeeTheShop()
        {
            do
            {
                Until(() => ShopIsOpen);
                hand.Wait(SecondsToNotice);
            }
            while (!ShopIsOpen);
        }

        void LeaveLate()
        {
            Until(() => self.Vitals.IsAlive);
            Press("Escape");
            trial.Expect(Scenes.Find<MatchMenuActivity>() is null, $"{who}: a late Escape opens no menu");
        }

        void LeaveAtOnce()
        {
            SeeTheShop();
            Leave();
        }

        void Leave() => Click(Scenes.Find<CharacterSelectionActivity>()!._exitButton);

        void LeaveIfBehindTheShop()
        {
            hand.Wait(SecondsToNotice);
            if (ShopIsOpen)
                Leave();
            hand.Wait(SecondsToNotice);
        }

        /// <summary>The first thing on the page that he can pay for.</summary>
        static Widget Offer() => Scenes.FindAll<UIShopBasicItem>(inactive: false)
            .First(item => item is UIShopWeaponItem or UIShopArmorItem && item.ViewState == ShopViewState.Unlocked).Get<Button>()!;

        void Click(Widget widget)
        {
            _actions++;
            hand.Click(widget);
        }

        void Press(string key)
        {
            _actions++;
            hand.Press(key);
        }

        void Until(Func<bool> holds)
        {
            for (var waited = 0f; !holds(); waited += Glance)
            {
                if (waited > Patience)
                    throw new TimeoutException($"{who} waits for ever.");
                hand.Wait(Glance);
            }
        }
    }

    /// <summary>Counts how long a living fighter stands in the fight behind the shop.</summary>
    sealed class Watch : Component, IFrameStep
    {
        public float SecondsBehindIt { get; private set; }

        public void FrameStep()
        {
            if (SceneObject.Need<PlayerVitals>().IsAlive && Scenes.Find<GameModeBase>()!.CurrentPhase == GamePhase.Attack
                && Scenes.Find<UIShopManager>()!.IsLive)
                SecondsBehindIt += Time.Delta;
        }
    }
}
