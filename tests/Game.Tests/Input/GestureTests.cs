namespace Zarvel.Game.Tests;

public sealed class GestureTests : TestApp
{
    void Touch(int finger, float x, bool down, int frames = 1)
    {
        Controls.Point(finger, new Vector2(100 + x, 100), down);
        Step(frames);
    }

    [Theory]
    [InlineData(4, 2, 1)]
    [InlineData(5, 2, 0)]
    [InlineData(0, 6, 0)]
    public void A_tap_is_short_and_still(float pixels, int frames, int taps)
    {
        var heard = 0;
        new TapDetector(touchArea: null, useRaycastFirst: false).OnFingerTap += _ => heard++;
        Touch(0, 0, down: true);
        Touch(0, pixels, down: true, frames);
        Touch(0, pixels, down: false);
        Assert.Equal(taps, heard);
    }

    [Theory]
    [InlineData(3, 1)]
    [InlineData(4, 0)]
    public void A_double_tap_counts_from_the_first_touch_down(int framesHeld, int doubleTaps)
    {
        var heard = 0;
        new DoubleTapDetector(touchArea: null).OnDoubleTap += _ => heard++;
        Touch(0, 0, down: true, framesHeld);
        Touch(0, 0, down: false);
        Touch(0, 0, down: true);
        Assert.Equal(doubleTaps, heard);
    }

    [Theory]
    [InlineData(2, 1)]
    [InlineData(30, 0)]
    public void Two_fingers_swipe_only_if_they_land_together(int framesBetween, int swipes)
    {
        var heard = 0;
        var detector = new TwoFingerSwipesDetector(() => heard++, angle: 0, 0.5f, 0.5f);
        Finger[] fingers = [new() { Delta = new(0, 40) }, new() { Delta = new(0, 40) }];
        detector.OnFingerDown(fingers[0]);
        Step(framesBetween);
        detector.OnFingerDown(fingers[1]);
        Array.ForEach(fingers, finger => detector.OnFingerUpdate(finger, arc: 45, time: 0.1f, distanceInch: 0.16f));
        Assert.Equal(swipes, heard);
    }

    [Fact]
    public void A_flick_has_the_speed_of_its_last_move()
    {
        var tracker = new VelocityTracker(3, 5);
        tracker.AddMovement(0, 0);
        tracker.AddMovement(10, 0.1f);
        Assert.Equal(0, tracker.ComputeCurrentVelocity());
        tracker.AddMovement(30, 0.2f);
        Assert.Equal(200, tracker.ComputeCurrentVelocity(), 0.01f);
    }
}
