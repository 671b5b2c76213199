/*
 * Tries tutorial steps on a running match, listed as tables of trials that name a step type, its
 * settings as text and a check of its effect. Where a step waits for the player, NotOn does
 * something that must not finish it and On something that must. The tables run in order in one
 * game and the trials share its state, so many of them build on what an earlier one left behind:
 * moving, removing or reordering an entry can break later ones. The small helpers at the end look
 * up the parts of the match and imitate the player's input.
 */
using static Zarvel.Game.Combat.WeaponSettingsSO;
using static Zarvel.Game.Tests.StepTrial;

namespace Zarvel.Game.Tests;

/// <summary>The steps that act on a match, one after the other in the onboarding yard, whose own tutorial is held.</summary>
public sealed class MatchStepTests
{
    /// <summary>
    /// Looked up at each use, as are the other properties here, so a check sees the match as it is
    /// when the check runs and not as it was when the tables were built.
    /// </summary>
    static LocalPlayerTeamController Me => LocalPlayerTeamController.LocalController!;

    static Weapon Weapon => Me.WeaponController.CurrentWeapon!;

    static GamePlayItemStateController Stock => Scenes.Active.Context.Get<GamePlayItemStateController>();

    /// <summary>
    /// Pin starts as a root of the scene, but the pointing steps hang it under a shop item and the
    /// removing step detaches it again. Hence each root is tried both as Pin itself and as a parent
    /// of it.
    /// </summary>
    static Widget Pointer => Scenes.Active.Roots.Select(root => root.Name == "Pin" ? root : root.Find("Pin")).OfType<SceneObject>().First()
        .Need<Widget>();

    /// <summary>
    /// The order is part of the test. Building the tables runs no step: what touches the match sits
    /// in lambdas, which are called later.
    /// </summary>
    public static StepTrial[] Table(TestGame game) => [.. Moving(game), .. Shooting(game), .. Targets(), .. Shop(), .. InputAndTime(game)];

    [Fact]
    public void Each_passes_when_it_should_and_has_its_effect()
    {
        using var game = new TestProgram(tutorials: true);
        // The yard's own tutorial must have come up before it can be held; clearing the segment
        // earlier could let it start afterwards and interfere with the trials.
        game.RunUntil(() => Pupil.Card is not null);
        game.Run(1);
        TutorialManager.CurrentSegment = null;
        // The shop trials name this widget as their '_pointer'.
        Scenes.Active.Add(new Widget().Named("Pin"));

        TryAll(Table(game), game, Scenes.Active);
    }

    /// <summary>
    /// Steps that take something away stand before those that give it back: the teleport beyond z
    /// -17 is undone by the spawn below -32, and blocked movement is unlocked next. The waiting
    /// steps are tried on both sides of their limits. A pointer move of 0.29 is too little and 0.3
    /// enough; a swipe 46 degrees from straight up is not 'Up' while one of 44 is; leaning passes
    /// at exactly 0.9 for 'Above' and 0.2 for 'Below'. Private reads the fields for which the check
    /// uses no public property.
    /// </summary>
    static StepTrial[] Moving(TestGame game) =>
    [
        Of<TutorialWaitForPlayerIsReadyStep>(),
        Of<TutorialTeleportPlayerToPositionStep>("'_targetPositionAndRotation': 'Lean Area'", () => Me.SceneObject.Position.Z > -17),
        Of<ForcePlayerSpawTutorial>("'SpawnPosition': 'Spawn'", () => Me.SceneObject.Position.Z < -32),
        Of<BlockMovementTutorialStep>(then: () => !My<LocalPlayerMovementController>().CanMove),
        Of<UnlockMovementTutorialStep>(then: () => My<LocalPlayerMovementController>().CanMove),
        Of<SetSwipesEnabledTutorialStep>("'_swipeLeftEnabled': false", () => My<LocalPlayerMovementController>() is
            { SwipeLeftEnabled: false, SwipeRightEnabled: true, SwipeUpEnabled: true, SwipeDownEnabled: true }),
        Of<TutorialSlideCoverAvailibilityStep>("'_action': 'Block'", () => Private(My<CoverSearch>(), "_isSlidingAvailable") is false),
        Of<SetComboEnabledTutorialStep>("'_enabled': false", () => Private(My<PlayerSlidesController>(), "_comboEnabled") is false),
        Of<TutorialSetVaultingStep>("'VaultingOn': false", () => !My<PlayerVaultController>().CanVault),
        Of<TutorialMoveStep>() with
        {
            NotOn = () => Post(new MovePointerEvent(new(0, 0.29f))), On = () => Post(new MovePointerEvent(new(0, 0.3f))),
        },
        Of<TutorialSwipeMovementStep>("'_swipeDirection': 'Up'") with { NotOn = () => Swipe(46), On = () => Swipe(44) },
        Of<TutorialSwipeMovementStep>("'_swipeDirection': 'Down'") with { NotOn = () => Swipe(270), On = () => Swipe(180) },
        Of<TutorialSlideStep>() with { On = () => Post(new SlideMovementUpdatedEvent(0, default, default, [], 1, default)) },
        Of<ChangeShoulderTutorialStep>() with { On = () => Post(new LeanOutDirectionChangedEvent(0, 1)) },
        Of<SetChangingShoulderEnabledTutorialStep>("'_enabled': false", () =>
            Private(My<PlayerStance>(), "_changeShoulderEnabled") is false),
        Of<TutorialLeanOutDetectLeanOutValueStep>("'direction': 'Above', '_leanOutValue': 0.9") with
        {
            NotOn = Lean(0.8f), On = Lean(0.9f),
        },
        Of<TutorialLeanOutDetectLeanOutValueStep>("'direction': 'Below', '_leanOutValue': 0.2") with
        {
            NotOn = Lean(0.3f), On = Lean(0.2f),
        },
        Of<TutorialLeanOutSetLeanOutValueStep>(
            "'Activate': true, '_leanOutValue': 0.5", () => Private(game.Get<UIShootingInputPanel>(), "_maxLeanOut") is 0.5f),
    ];

    /// <summary>
    /// Shots add up within a trial: of the three that 'MaxShootCount' asks for, NotOn fires two and
    /// On the last. A turn of -5 does not meet a distance of 2, so its sign counts. Blocking is
    /// checked by Fire giving 0 and unlocking by 1. The second panel unlock has no check and only
    /// restores the panel. The weapon trials follow on from each other: M4 is equipped, then
    /// Shotgun and Uzi with the Uzi in hand, then slot 0 is taken, and at last Magnum is the only
    /// weapon.
    /// </summary>
    static StepTrial[] Shooting(TestGame game) =>
    [
        Of<TutorialMoveCameraStep>("'RequieredDistance': 2") with { NotOn = () => Turn(-5), On = () => Turn(2) },
        Of<TutorialAimingStep>("'Timer': 0.5") with
        {
            NotOn = () =>
            {
                // The second that passes before the tap is longer than the 'Timer' of 0.5, which
                // proves that time spent without aiming does not count. On then lets the half
                // second pass after the tap.
                game.Run(1);
                game.Tap("MouseLeft");
            },
            On = () => game.Run(0.5f),
        },
        Of<TutorialAimingAndShootStep>() with { NotOn = () => Post(new WeaponReadyEvent(0)), On = () => Fire(game, 1) },
        Of<WaitForShootingTutorialStep>("'MaxShootCount': 3") with { NotOn = () => Fire(game, 2), On = () => Fire(game, 1) },
        Of<TutorialShootingBlockShootingStep>(then: () => Fire(game, 1) == 0),
        Of<TutorialShootingUnlockShootingStep>(then: () => Fire(game, 1) == 1),
        Of<BlockShootingTutorialStep>(then: () => !game.Get<UIShootingInputPanel>().Enabled),
        Of<UnlockShootingPanelTutorialStep>(then: () => game.Get<UIShootingInputPanel>().Enabled),
        Of<TutorialBlockShootingPanelTutorialStep>(then: () => !game.Get<UIShootingInputPanel>().Enabled),
        Of<UnlockShootingPanelTutorialStep>(),
        Of<SetSecondaryFireModeEnabledTutorialStep>("'_enabled': false", () =>
            Private(Me.WeaponController, "_secondaryFireModeEnabled") is false),
        Of<SetAutoReloadEnabledTutorialStep>("'_enabled': false", () => Private(Me.WeaponController, "_autoReloadEnabled") is false),
        Of<WaitForReloadReqeustStep>() with { On = () => game.Tap("R") },
        Of<ReloadTutorialStep>(then: () => Weapon is { Bullets: 0, Reloading: true }) with { On = () => game.Tap("R") },
        Of<ReloadTutorialStep>(then: () => Weapon.Bullets == 3) with
        {
            Given = () => (Weapon.ReloadTime, Weapon.Bullets) = (0, 3), On = () => game.Tap("R"),
        },
        Of<InfinitAmmoStep>("'_action': 'TurnOff'", () => Private(Me.WeaponController, "_infiniteAmmo") is false),
        Of<TutorialWaitForEquippWeaponStep>("'_weapon': 'M4'") with { On = () => My<Inventory>().ForceEquipWeapon(WeaponType.M4, 0, true) },
        Of<TutorialForceEquipWeaponStep>("'_primaryWeapon': 'Shotgun', '_SecondaryWeapon': 'Uzi', '_currentEquipedSlot': 'Secondary'", () =>
        {
            // The new weapons are read only after a second, which leaves time for the change. Slot
            // 0 must hold the primary weapon while the secondary one is in hand.
            game.Run(1);
            return Me.WeaponController.EquippedWeapons[0].Settings.Weapon == WeaponType.Shotgun && Weapon.Settings.Weapon == WeaponType.Uzi;
        }),
        Of<TutorialDetectWeaponChangesStep>() with { On = () => Me.WeaponController.SwapWeapon(0, instant: true) },
        Of<TutorialForceChangeWeaponStep>(
            "'_weaponType': 'Magnum'", () => Me.WeaponController.EquippedWeapons is [{ Settings.Weapon: WeaponType.Magnum }]),
        Of<TutorialWeaponSwapActionStep>("'_swapping': 'Locked'", () =>
            Private(Scenes.Find<UIShowInventoryWheelInputPanel>()!, "_lockedSwapping") is true),
        Of<SetHeroTutorialStep>("'_heroId': 'montana'", () => My<PlayerHeroClassController>().SelectedHeroId == "montana"),
    ];

    /// <summary>
    /// Standing follows the targets through the trials: three are shown, Shoot 1 and Shoot 2 fall,
    /// which leaves 1, and hiding Shoot 3 leaves 0. Disabling a target makes even a hit of 500 deal
    /// 0 but keeps it standing. For the random choice Aim 1 is set active beforehand; the step must
    /// pick its two from those still hidden, so that 1 + 2 gives 3, whereas picking Aim 1 again
    /// would give only 2. A captured Zone 3 counts as the one zone of Team1.
    /// </summary>
    static StepTrial[] Targets() =>
    [
        Of<ShowSceneObjectTutorialStep>("'_sceneObjectsToShow': ['Shoot 1', 'Shoot 2', 'Shoot 3']", () => Standing == 3),
        Of<EnableTargetsTutorialStep>("'Targets': ['Shoot 1', 'Shoot 2', 'Shoot 3']", () => Target("Shoot 3").DealDamage(1, false) == 1),
        Of<WaitForSpecificTargetHit>("'Target': 'Shoot 2'") with { NotOn = Fell("Shoot 1"), On = Fell("Shoot 2") },
        Of<DisableTutorialTargetsStep>("'Targets': ['Shoot 3']", () => Target("Shoot 3").DealDamage(500, true) == 0 && Standing == 1),
        Of<WaitForTargetDieTutorialStep>("'MaxHitsCount': 2") with { NotOn = Fell("Shoot 1"), On = Fell("Shoot 2") },
        Of<HideSceneObjectTutorialStep>("'_sceneObjectsToHide': ['Shoot 3']", () => Standing == 0),
        Of<ShowSceneObjectTutorialStep>(
            "'_sceneObjectsToShow': ['Aim 1', 'Shoot 1', 'Shoot 2', 'Shoot 3'], 'SelecteRandomObject': true, 'ObjectCount': 2", () =>
                Standing == 3)
            with { Given = () => Target("Aim 1").SceneObject.Active = true },
        Of<TutorialActivateBotTargetStep>("'_target': 'Bot'", () => Bot is { Vitals.Invincible: false, CharacterParent.Active: true }),
        Of<TutorialWaitForBotTargetDeathStep>() with { On = () => Bot.Kill() },
        Of<TutorialTriggerEventsStep>(
            "'_event': [{ 'Target': 'Zone 3', 'Method': 'Capture' }]", () =>
                Scenes.Find<YardModeManager>()!.GetTeamZonesCount(Ownership.Team1) == 1),
        Of<ShowAndHideInterfaceTutorialStep>("'_uiToShow': ['Fame', 'Bullets']", () => ShownHudParts() is [var only] && only == Hud.UIFame),
        Of<ShowAndHideInterfaceTutorialStep>("'_uiToShow': 'None'", () => ShownHudParts() is []),
    ];

    /// <summary>
    /// The shop opened first serves the trials after it. Everything is unlocked and then locked,
    /// because the single unlocks prove something only from a locked stock: armor1 is open while
    /// armor2 is not. Blocking the buttons leaves exactly MP5 listening, and unlocking brings back
    /// more than 10. The pointing steps move Pin from item to item; the grenade step names no item
    /// and is expected to leave it at M4, where the step before put it. The buying steps wait for a
    /// request event, so posting one is enough and no purchase has to succeed.
    /// </summary>
    static StepTrial[] Shop() =>
    [
        Of<TutorialOpenShopStep>(then: () => Scenes.Live<UIShopManager>().Length == 1),
        Of<TutorialShopUnlockAllItemsStep>(then: () => Stock.ItemStateData.All(item => item.Unlocked)),
        Of<TutorialShopLockAllItems>(then: () => !Stock.ItemStateData.Any(item => item.Unlocked)),
        Of<TutorialShopUnlockArmorItemStep>("'_armorType': 'armor1'", () => Stock.IsUnlocked("armor1") && !Stock.IsUnlocked("armor2")),
        Of<TutorialShopUnlockGrenadeItemStep>("'_grenadeType': 'Flash'", () => Stock.IsUnlocked("Flash")),
        Of<TutorialShopUnlockPerkItemStep>("'_perk': 'Sprint'", () => Stock.IsUnlocked("Sprint")),
        Of<TutorialShopUnlockWeaponItemStep>("'_weaponType': 'MP5'", () => Stock.IsUnlocked("MP5")),
        Of<TutorialShopBlockButtons>("'unlockedItemIds': ['MP5']", () => Listening() is ["MP5"]),
        Of<TutorialShopUnlockButtons>(then: () => Listening().Length > 10),
        Of<ShopSwipesEnabledStateTutorialStep>("'_rightSwipe': true", () => !Scenes.Find<UIShopStrip>()!.FollowsDrags),
        Of<TutorialShopSwipe>("'_direction': 'Right'") with
        {
            NotOn = () => Scenes.Find<UIShopManager>()!.OnScrollSwipeLeft(), On = () => Scenes.Find<UIShopManager>()!.OnScrollSwipeRight(),
        },
        Of<TutorialShopPointToSkill>("'_pointer': 'Pin', '_perk': 'Sprint'", () => PointedAt == "Sprint"),
        Of<TutorialStepPointToItemInShop>("'_pointer': 'Pin', '_weapon': 'M4'", () => PointedAt == "M4"),
        Of<TutorialShopStepPointToGranadeStep>("'_pointer': 'Pin'", () => PointedAt == "M4"),
        Of<TutorialStepPointToArmorItemInShop>("'_pointer': 'Pin'", () => PointedAt == "armor1"),
        Of<TutorialShopSelectWeaponToBuyStep>("'_pointer': 'Pin', '_weaponAvailableToBuy': 'MP5'", () => PointedAt == "MP5"),
        Of<TutorialShopSelectArmorToBuyStep>("'_pointer': 'Pin'", () => PointedAt == "armor1"),
        Of<TutorialStepRemovePointerFromShop>("'_pointer': 'Pin'", () => Pointer is { Active: false, Parent: null }),
        Of<TutorialAddMoneyStep>("'_money': 5000", () => My<PlayerMoneyManager>().Money > 5000),
        Of<TutorialShopWaitForArmorToBuyStep>() with { On = () => Post(new LocalBuyItemRequestEvent(ItemType.Armor, "armor1", 1)) },
        Of<TutorialShopWaitForWeaponToBuyStep>("'_weapon': 'MP5'") with
        {
            On = () => Post(new LocalBuyItemRequestEvent(ItemType.Weapon, "MP5", 1)),
        },
        Of<InventoryPanelBlockTutorialStep>(then: () => !Scenes.Find<UIInventoryManager>()!.Get<Widget>()!.BlocksRays),
        Of<InventoryPaneUnlockTutorialStep>(then: () => Scenes.Find<UIInventoryManager>()!.Get<Widget>()!.BlocksRays),
    ];

    /// <summary>
    /// The pause and its release use the same identifier, and the waiting step stands between them
    /// on purpose: it must end after a second of running although the time scale is 0. Its NotOn
    /// makes sure that the pointer is off meanwhile, and its check that it is on again. For the
    /// navigation buttons the pattern asks for at least one dead button, as All would also be true
    /// of an empty array, and then for each dead one to be a Shoot button.
    /// </summary>
    static StepTrial[] InputAndTime(TestGame game) =>
    [
        Of<TutorialDisableInputStep>(then: () => !Controls.FingersEnabled),
        Of<TutorialEnableInputStep>(then: () => Controls.FingersEnabled),
        Of<TutorialPauseGameStep>("'_requestIdentifier': 'Lesson'", () => Time.Scale == 0),
        Of<WaitWithDisabledInputTutorialStep>(then: () => Controls.PointerEnabled) with
        {
            NotOn = () => Assert.False(Controls.PointerEnabled), On = () => game.Run(1),
        },
        Of<TutorialUnpauseGameStep>("'_requestIdentifier': 'Lesson'", () => Time.Scale == 1),
        Of<TutorialTimeScaleStep>("'_timeScale': 0.5", () => Time.Scale == 0.5f),
        Of<SetClassicNavigationButtonEnabledTutorialStep>("'_button': 'Shoot', '_enabled': false", () =>
            Scenes.FindAll<UIClassicNavigationButton>().Where(button => !button.Get<Widget>()!.Interactable).ToArray() is [_, ..] dead
            && dead.All(button => button.ButtonType == ClassicNavigationButtonType.Shoot)) with
        {
            Given = () =>
            {
                game.Tap("Escape");
                // The step acts on classic navigation buttons, so this type is chosen first, and
                // the game runs for a second before the step begins.
                NavigationManager.ChangeNavigationType(NavigationType.Classic);
                game.Get<CanvasManager>().SetState(CanvasManager.CanvasState.Start);
                game.Run(1);
            },
        },
    ];

    static PlayerTeamController Bot => Scenes.Find<TutorialBotController>()!.Fighter;

    static TutorialManager Hud => Scenes.Find<TutorialManager>()!;

    /// <summary>
    /// Counts live targets only, whereas Target also has to find fallen or hidden ones by name,
    /// since trials let them fall or activate them again.
    /// </summary>
    static int Standing => Scenes.Live<TargetTutorial>().Length;

    /// <summary>
    /// The item is found upwards from the pointer, as pointing makes Pin a descendant of it; null
    /// means that Pin hangs under no item.
    /// </summary>
    static string? PointedAt => Pointer.Get<UIShopBasicItem>(In.Parents, inactive: true)?.ItemId;

    static T My<T>() where T : class => Me.SceneObject.Need<T>(In.Children);

    static TargetTutorial Target(string name) => Scenes.FindAll<TargetTutorial>().Single(target => target.SceneObject.Name == name);

    /// <summary>
    /// Returns the action instead of doing it, so the target is looked up and falls only when the
    /// trial calls for it. Lean works the same way.
    /// </summary>
    static Action Fell(string name) => () => Target(name).Die();

    static Action Lean(float share) => () => Post(new SetDragLeanOutEvent(share));

    /// <summary>
    /// Degrees run clockwise from straight up: 0 gives (0, 1), 180 gives (0, -1) and 270 gives (-1,
    /// 0). SinPi and CosPi take half turns, which keeps these directions exact.
    /// </summary>
    static void Swipe(float degrees) => Post(new MovementSwipeEvent(new(float.SinPi(degrees / 180), float.CosPi(degrees / 180))));

    static void Turn(float across) => Post(new AimEvent(Screen.Size / 2, default, new(across, 0), false, false));

    /// <summary>Tells how many shots left.</summary>
    static int Fire(TestGame game, int times)
    {
        // The log must exist before the first tap to hear the shots. It counts events and not
        // taps, so blocked shooting gives 0 however often the button is pressed.
        var shots = new EventLog<ShootEvent>();
        for (var shot = 0; shot < times; shot++)
        {
            // Half a second before each tap keeps the shots apart, so that one is not lost because
            // it follows the last too closely.
            game.Run(0.5f);
            game.Tap("MouseLeft");
        }
        return shots.Count;
    }

    /// <summary>Every handle must have been found.</summary>
    static Widget[] ShownHudParts() =>
    [
        .. typeof(TutorialManager).GetProperties().Where(handle => handle.PropertyType.IsAssignableTo(typeof(Widget)))
            .Select(handle => (Widget)handle.GetValue(Hud)!).Where(widget => widget.Active),
    ];

    /// <summary>
    /// Gives the ids of the items whose button is enabled, in the order in which the scene search
    /// finds them. The button is sought among inactive children too, and each item must have one.
    /// </summary>
    static string[] Listening() =>
    [
        .. Scenes.FindAll<UIShopBasicItem>().Where(item => item.Get<Button>(In.Children, inactive: true)!.Enabled)
            .Select(item => item.ItemId),
    ];
}
