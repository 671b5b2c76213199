namespace Zarvel.Game.Menus;

/// <summary>The pictures that unfold under the profile button. It goes when one is picked, on a click beside it, and on Escape.</summary>
public sealed class UIAvatarPanel : Component, IFrameStep
{
    public required UIAvatarPicker _picker;
    public required Button _outside;

    protected override void OnStarted()
    {
        _picker.OnPicked += _picker.Apply;
        _picker.OnPicked += Close;
        _outside.Clicked += Close;
    }

    public void FrameStep()
    {
        if (Controls.Pressed("Escape"))
            Close();
    }

    void Close() => SceneObject.Destroy();
}
