namespace Zarvel.Game.Input;

/// <summary>Not built yet: the stick that appears under the thumb which runs. No finger takes it.</summary>
public sealed class UIVirtualJoystick : Component
{
    public event Action<Vector2> OnMove
    {
        add { }
        remove { }
    }

    public void SetAlternateSizeEnabled(bool enabled)
    {
    }
}
