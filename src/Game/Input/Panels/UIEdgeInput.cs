namespace Zarvel.Game.Input;

/// <summary>Taps and swipes on the edges of a touch screen, each with the action that the settings give it.</summary>
public sealed class UIEdgeInput : Component, IFrameStep
{
    public enum Action
    {
        None,
        SwapShoulder,
        SwapWeapon,
        ReloadWeapon,
        ActivateGranade,
        WeaponExit,
    }

    public required Widget _leftSide;
    public required Widget _rightSide;

    [Inject] InputSettingsSO _inputSettings = null!;

    int _rightTaps;
    int _rightTapper;

    protected override void OnEnabled()
    {
        Controls.FingerTap += OnFingerTap;
        Controls.FingerExpired += OnFingerExpired;
    }

    protected override void OnDisabled()
    {
        Controls.FingerTap -= OnFingerTap;
        Controls.FingerExpired -= OnFingerExpired;
        _rightTaps = 0;
    }

    public void FrameStep()
    {
        if (_rightTaps < 2)
            return;

        _rightTaps = 0;
        ExecuteAction(_inputSettings.RightDoubleTapAction);
    }

    public void OnSwipeDown(Finger finger)
    {
        if (IsOn(_rightSide, finger.Start) && Math.Abs(finger.ScaledDelta.Y) >= _inputSettings.RightSwipeDownDelta)
            ExecuteAction(_inputSettings.RightSwipeDownAction);
    }

    public static void ExecuteAction(Action action)
    {
        if (action == Action.SwapShoulder)
            Post(new SwapShoulderRequestEvent());
        else if (action == Action.SwapWeapon)
            Post(new NextWeaponRequestEvent());
        else if (action == Action.ReloadWeapon)
            Post(new RequestReloadWeaponEvent());
        else if (action == Action.WeaponExit)
            Post(new WeaponExitEvent());
    }

    void OnFingerTap(Finger finger)
    {
        if (IsOn(_leftSide, finger.Position))
            ExecuteAction(_inputSettings.LeftTapAction);
        else if (IsOn(_rightSide, finger.Position))
            (_rightTaps, _rightTapper) = (_rightTaps + 1, finger.Index);
    }

    // Only now is it certain that no second tap follows. If one has hit something else, it must not make the next one here a double tap.
    void OnFingerExpired(Finger finger)
    {
        if (_rightTaps != 1 || finger.Index != _rightTapper)
            return;

        _rightTaps = 0;
        if (IsOn(_rightSide, finger.Position))
            ExecuteAction(_inputSettings.RightTapAction);
    }

    static bool IsOn(Widget side, Vector2 pixel) => TouchUtilities.Raycast(pixel, side.SceneObject, GameLayers.UI);
}
