namespace Zarvel.Playtest;

/// <summary>A player shops with pointer and keys and uses every ability while another peer watches, as host and as guest.</summary>
sealed class Shopping : Scenario
{
    const float GuestDelaySeconds = 0.08f;

    public override string Name => "shop";

    public override string Summary => "buys a kit and uses every ability, as host and as a guest 80 ms away [--window] [--only host|guest]";

    public override void Play(Trial trial)
    {
        var (purchases, perksUsed) = (0, 0);
        foreach (var role in trial.Option("--only") is { } only ? [only] : (string[])["host", "guest"])
        {
            using var visit = new Visit(trial, role);
            visit.Play();
            (purchases, perksUsed) = (purchases + visit.Purchases, perksUsed + visit.PerksUsed);
        }

        trial.Figure("purchases", purchases);
        trial.Figure("perksUsed", perksUsed);
    }

    /// <summary>One match of two people.</summary>
    sealed class Visit : IDisposable
    {
        const int Budget = 1000;

        readonly RemoteMatch _network = new();
        readonly Trial _trial;
        readonly string _role;
        readonly TestMatch _host;
        readonly TestGame _shopper, _other;
        readonly GameWindow? _window;
        readonly PlayerTeamController _own, _seen, _atServer;
        readonly EventLog<ItemBoughtEvent> _bought;
        int _pictures;

        public Visit(Trial trial, string role)
        {
            (_trial, _role) = (trial, role);
            var (hosts, windowed) = (role == "host", trial.Flag("--window"));
            var plan = new MatchPlan
            {
                Bots = false, Settings = TestMatch.Quick with { WarmUpTime = 25 }, BeforeStart = _ => UnlockPerks(),
            };
            _host = _network.Add(new TestMatch(plan, trial.Seed, Setup(hosts)));
            var guest = _network.Join(_network.AddRelay(RemoteMatch.PortOf(_host), GuestDelaySeconds, loss: 0).Port, Setup(!hosts));
            UnlockPerks();
            (_shopper, _other) = hosts ? (_host, guest) : (guest, (TestGame)_host);
            _window = windowed ? _shopper.Do(() => trial.OpenWindow(_shopper.App)) : null;
            _network.RunUntil(() => RemoteMatch.FighterOf(guest) is { JoinedTeam: true, CharacterSpawned: true });
            _network.Run(1);
            _own = RemoteMatch.FighterOf(_shopper)!;
            (_seen, _atServer) = (RemoteMatch.TwinAt(_other, _own), RemoteMatch.TwinAt(_host, _own));
            _bought = _shopper.Do(() => new EventLog<ItemBoughtEvent>());

            Func<AppSetup, AppSetup> Setup(bool shops) => shops && windowed ? trial.WatchInWindow : trial.Watch;

            static void UnlockPerks() => Scenes.Active.Context.Get<PerkUnlockManager>().UnlockAll();
        }

        public int Purchases => _bought.Count;

        public int PerksUsed { get; private set; }

        int Money => _own.Get<PlayerMoneyManager>()!.Money;

        static bool ShopIsOpen => Scenes.Find<UIShopManager>()!.IsLive;

        public void Dispose()
        {
            _shopper.Do(() => _window?.Dispose());
            _network.Dispose();
        }

        public void Play() => _shopper.Do(Shop);

        void Shop()
        {
            BuyAKit();
            Use(Perk.Shield, () => Sees("Shield") && _seen.Get<PlayerShieldController>()!.CarryingShield);
            PressAbility();
            Check("shield-set-down", Sees("Shield") && !_seen.Get<PlayerShieldController>()!.CarryingShield);
            Use(Perk.Mine, () => Sees("Mine") && !Sees("Shield"));
            Use(Perk.ActiveArmor, () => _seen.SceneObject.GetAll<Renderer>(In.Children).Any(WearsShell));
            Use(Perk.Sprint, () => _seen.Get<PlayerSprintPerkController>()!.SprintActivated);
            Use(Perk.Teleport, () => Sees("Beacon"));
            JumpBack();

            static bool WearsShell(Renderer body) => body.SharedMaterials[^1].Get("_LineHeight").X > 0;
        }

        void BuyAKit()
        {
            var heroArmor = _own.Vitals.MaxArmor;
            _host.Do(() => Post(new AddMoneyEvent(Budget - Money, _atServer.Identity.MappedNetId)));
            if (!ShopIsOpen)
                Press("B");
            Wait(1);
            Check("open", ShopIsOpen && Money == Budget);

            Click("ShopShotgun");
            Click("ShopSniper");
            Check("too-dear", Says("Too dear: you need $300") && Purchases == 1);
            Click("ShopM4");
            Check("locked", Says("Locked: claim it in the armoury") && Purchases == 1);

            TurnPage();
            Click("ShopSmoke");
            Click("Shoparmor1");
            var spent = _bought.Sum(item => ShopManager.Instance!.GetPrice(item.ItemId));
            Check("gear", Purchases == 3 && Money == Budget - spent && _seen.Get<PlayerMoneyManager>()!.Money == Money);

            Press("Space");
            Check("closed", !ShopIsOpen);
            Until(() => _host.Mode.Phase == GamePhase.Attack);
            Wait(0.5f);
            var smoke = _own.Get<Inventory>()!.SlotManagers[ItemType.Granade].EquippedItems.First(item => item.ItemID == "Smoke");
            Check("round", _seen.WeaponController.CurrentSettings?.Weapon == WeaponSettingsSO.WeaponType.Shotgun
                && _seen.Vitals.CurrentArmor == 1.5f * heroArmor && smoke.Amount > 1);
            Press("B");
            Expect(!ShopIsOpen, "the shop stays shut in the fight");
        }

        /// <summary>In a fight only the dead may shop, so each perk costs him a life.</summary>
        void Use(Perk perk, Func<bool> seenByTheOther)
        {
            _host.Do(_atServer.Vitals.Suicide);
            Wait(0.5f);
            Press("B");
            TurnPage();
            Click($"Shop{perk}");
            Until(() => _own.Vitals.IsAlive);
            Wait(0.5f);
            Expect(!ShopIsOpen, "nobody comes back behind the shop");
            PressAbility();
            Wait(0.4f);
            if (perk is Perk.Mine or Perk.Teleport)
                Press("S", seconds: 0.5f);
            PerksUsed += Check($"{perk}", seenByTheOther()) ? 1 : 0;
        }

        void JumpBack()
        {
            var beacon = _own.Get<PlayerTeleportPerkController>()!.BeaconPosition;
            Press("W", seconds: 2);
            var away = Vector3.Distance(beacon, _seen.SceneObject.Position);
            PressAbility(after: 0.2f);
            Check("jumping", away > 2);
            Wait(1.5f);
            Check("arrived", Vector3.Distance(beacon, _seen.SceneObject.Position) < 0.3f && !Sees("Beacon"));
        }

        bool Sees(string thing) => _other.Do(() => Scenes.FindAll<ShapeModel>().Any(model => model.Shape.Name == thing));

        static bool Says(string words) => Scenes.FindAll<Label>(inactive: false).Any(label => label.Text.StartsWith(words));

        // A step of the network leaves the app that was stepped last as the current one.
        void Wait(float seconds) => _shopper.Do(() => _network.Run(seconds));

        void Until(Func<bool> holds) => _shopper.Do(() => _network.RunUntil(holds));

        void Press(string key, float seconds = 0.1f, float after = 0.5f)
        {
            Controls.Set(key, true);
            Wait(seconds);
            Controls.Set(key, false);
            Wait(after);
        }

        void PressAbility(float after = 0.5f) =>
            Press(Values.Get<StandaloneDesktopInputMapSO>().TryGetKey(_own.Get<PerkManager>()!.Ability!.Action)!, after: after);

        void TurnPage()
        {
            Controls.Point(0, Scenes.Find<UIShopStrip>()!.ScreenRect.Centre, down: false);
            Wait(0.05f);
            Controls.Wheel(-1);
            Wait(0.4f);
        }

        void Click(string name)
        {
            var tile = Scenes.FindAll<Button>(inactive: false).Single(button => button.SceneObject.Name == name);
            _shopper.Click(tile.ScreenRect.Centre, step: () => Wait(0.05f));
            Wait(0.5f);
        }

        bool Check(string step, bool holds)
        {
            _window?.Show(_trial.PicturePath($"shop-{_role}-{++_pictures:00}-{step.ToLowerInvariant()}"));
            LayoutFaults.Find().ForEach(_trial.Fail);
            Expect(holds, $"the step \"{step}\" works");
            return holds;
        }

        void Expect(bool holds, string what) => _trial.Expect(holds, $"as {_role}, {what}");
    }
}
