using static Zarvel.Game.Combat.WeaponSettingsSO;

namespace Zarvel.Game.Tests;

public sealed class TouchTests : FiringRange
{
    static readonly Vector2 OnPanel = new(1400, 500);

    public TouchTests()
    {
        Hold(GrenadeType.Explosion);
        Tap("Three");
        Carry(WeaponType.Rifle);
        NavigationManager.ChangeNavigationType(NavigationType.Buttonless);
        Step(2);
    }

    /// <summary>Puts a finger on the panel and moves it by these steps, one a frame.</summary>
    Vector2 Drag(params float[] pixelsUp)
    {
        var place = OnPanel;
        foreach (var step in pixelsUp.Prepend(0))
        {
            Controls.Point(0, place += new Vector2(0, step), down: true);
            Step();
        }

        return place;
    }

    void Lift(Vector2 place)
    {
        Controls.Point(0, place, down: false);
        Step();
    }

    [Theory]
    [InlineData(new float[] { 0, 0 }, 0)]
    [InlineData(new float[] { 10, 10, 10 }, 1)]
    [InlineData(new float[] { 20, 20, -30, -30 }, 0)]
    public void A_lift_shoots_after_a_drag_unless_a_swipe_down_has_holstered(float[] pixelsUp, int rounds)
    {
        var shots = new EventLog<ShootEvent>();
        Lift(Drag(pixelsUp));
        Run(1);

        Assert.Equal((rounds, false), (shots.Count, Weapon.Ready));
        Assert.False(Get<UIShootingInputPanelCrosshairController>().RetractingCrosshair);
        Assert.Empty(Errors);
    }

    [Theory]
    [InlineData(22.5f, 0.5f, false)]
    [InlineData(46, 1, true)]
    public void In_cover_the_drag_leans_out_before_it_raises_the_weapon(float pixels, float lean, bool raised)
    {
        Block(new Vector3(0, 0, 0.8f), new Vector3(3, 1.1f, 0.6f), GameLayers.Cover);
        RunUntil(() => Get<PlayerStanceInformer>().CanShowLeanOutIndicators(), seconds: 2);
        var leans = new EventLog<SetDragLeanOutEvent>();
        Drag(pixels / 2, pixels / 2);

        Assert.Equal(lean, leans[^1].LeanOut, 0.001f);
        Assert.Equal(raised, Weapon.Ready);
    }

    [Theory]
    [InlineData(20, ThrowType.High)]
    [InlineData(-20, ThrowType.Low)]
    public void A_grenade_flies_further_for_a_longer_drag(float pixels, ThrowType type)
    {
        var throws = new EventLog<ThrowGrenadeEvent>();
        foreach (var steps in (int[])[1, 6])
        {
            Post(new SetThrowerStatus(true));
            Step();
            Lift(Drag([.. Enumerable.Repeat(pixels, steps)]));
        }

        Assert.Equal([type, type], throws.Select(thrown => thrown.Info.ThrowType));
        Assert.True(throws[1].Info.VelocityMagnitude > throws[0].Info.VelocityMagnitude + 2);
        Assert.Empty(Errors);
    }
}
