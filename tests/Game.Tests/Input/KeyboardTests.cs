using static Zarvel.Game.Combat.WeaponSettingsSO;

namespace Zarvel.Game.Tests;

public sealed class KeyboardTests : FiringRange
{
    [Theory]
    [InlineData(WeaponType.Rifle, 1, 1)]
    [InlineData(WeaponType.Rifle, 8, 1)]
    [InlineData(WeaponType.Rifle, 40, 4)]
    [InlineData(WeaponType.M4, 1, 1)]
    [InlineData(WeaponType.M4, 40, 9)]
    [InlineData(WeaponType.M16, 1, 3)]
    public void AClickFiresOnceAndAHeldButtonAtTheGunsRate(WeaponType gun, int framesHeld, int rounds)
    {
        Carry(gun);
        Controls.Set("MouseLeft", true);
        Step(framesHeld);
        Controls.Set("MouseLeft", false);
        Run(1);
        Assert.Equal(rounds, Weapon.Settings.AutoFireShots - Weapon.Bullets);
    }

    [Theory]
    [InlineData("MouseRight")]
    [InlineData("Tab")]
    public void AHeldTriggerFiresOnAfterCloseAimingOrASwap(string key)
    {
        Carry(WeaponType.M4, WeaponType.Uzi);
        Controls.Set("MouseLeft", true);
        Tap(key);
        Run(1);
        var shots = new EventLog<ShootEvent>();
        Run(0.3f);

        Assert.NotEmpty(shots);
        Assert.True(Get<PlayerStanceInformer>().Aiming());
    }

    [Fact]
    public void MovingTheMouseDoesNotEndTheAimOfABurst()
    {
        Carry(WeaponType.M4);
        Controls.Set("MouseLeft", true);
        AimAt(Origin + new Vector3(5, 1, 10));
        Assert.True(Get<PlayerStanceInformer>().Aiming());
    }

    [Fact]
    public void TheViewTurnsAheadByWhatTheNextFrameTurnsIt()
    {
        var camera = Camera.Main!;
        Controls.MoveMouse(new Vector2(200, 5000));
        var lead = camera.Lead!(Controls.PendingMouseMotion);
        Step();

        Assert.True(lead.X > 5);
        Assert.Equal(-Get<ClassicNavigationSettingsSO>().UpLookAngle, lead.Y, 0.01f);
        Assert.Equal(lead.X, camera.SceneObject.Angles.Y, 0.01f);
        Assert.Equal(lead.Y, Maths.DeltaAngle(0, camera.SceneObject.Angles.X), 0.01f);
    }

    [Theory]
    [InlineData(2, 0.1f, 1)]
    [InlineData(3, 0.1f, 1)]
    [InlineData(2, 0.4f, 0)]
    public void TwoQuickTapsOfADirectionSlide(int taps, float pause, int slides)
    {
        var swipes = new EventLog<MovementSwipeEvent>();
        for (int tap = 0; tap < taps; tap++)
        {
            Tap("A");
            Run(pause);
        }

        Assert.Equal(Enumerable.Repeat(-Vector2.UnitX, slides), swipes.Select(swipe => swipe.JoystickDirection));
    }

    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 2)]
    public void BlindFireNeedsACoverAndEndsWithItsKey(bool atCover, int rounds)
    {
        if (atCover)
            Block(new Vector3(0, 0, 0.8f), new Vector3(3, 1.1f, 0.6f), GameLayers.Cover);
        Carry(WeaponType.Rifle);
        Run(0.5f);
        var shots = new EventLog<ShootEvent>();
        Controls.Set("F", true);
        Run(0.4f);
        Controls.Set("F", false);
        Run(1);

        Assert.Equal((rounds, true), (shots.Count, Get<UIShootingInputPanel>().IsLive));
    }

    [Fact]
    public void TheSharedPerkKeyAsksOnlyForThePerkThatTheFighterHas()
    {
        var (mines, shields, teleports) = (new EventLog<MineInputEvent>(), new EventLog<ShieldInputEvent>(), new EventLog<TeleportInputEvent>());
        foreach (var perk in (Perk[])[Perk.Mine, Perk.Shield, Perk.Shield | Perk.Eco])
        {
            Post(new LocalEquippedPerkUpdatedEvent(perk));
            Tap("LeftShift");
        }

        Assert.Equal((1, 2, 0), (mines.Count, shields.Count, teleports.Count));
    }

    [Fact]
    public void AnOpenScreenTakesThePointerAndTheKeys()
    {
        Carry(WeaponType.M16);
        Tap("MouseLeft");
        Run(1);
        Controls.Set("W", true);
        Run(0.5f);
        Assert.True(Cursor.Locked);

        var shots = new EventLog<ShootEvent>();
        Tap("U");
        Tap("MouseLeft");
        Run(0.5f);
        Assert.Equal((false, false, 0), (Cursor.Locked, Player.SceneObject.Need<PlayerMovementController>().Moving, shots.Count));

        Tap("Escape");
        Run(0.5f);
        Assert.Equal((true, true), (Cursor.Locked, Player.SceneObject.Need<PlayerMovementController>().Moving));
        Assert.Empty(Errors);
    }

    [Theory]
    [InlineData("Three")]
    [InlineData("Tab")]
    [InlineData("One")]
    [InlineData("MouseRight")]
    public void AThrowCanBeCalledOffWithoutAShot(string key)
    {
        var (thrown, shots) = (new EventLog<ThrowGrenadeEvent>(), new EventLog<ShootEvent>());
        Hold(GrenadeType.Explosion);
        Carry(WeaponType.M4);
        Controls.Set("MouseLeft", true);
        Step(3);
        Controls.Set(key, true);
        Run(1);
        Controls.Set("MouseLeft", false);
        Step(3);

        Assert.Equal((0, 0), (thrown.Count, shots.Count));
        Assert.True(Player.WeaponController.WeaponContainer!.SceneObject.ActiveInScene);
    }
}
