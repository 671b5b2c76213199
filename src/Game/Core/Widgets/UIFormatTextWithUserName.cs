namespace Zarvel.Game.Core;

/// <summary>Puts the player's name in place of the {0} of a label, as soon as the player is known.</summary>
public sealed class UIFormatTextWithUserName : Component
{
    public required Label _label;
    [Inject] UserRepresentation _userRepresentation = null!;
    bool _applied;

    protected override void OnStarted()
    {
        Apply();
        _userRepresentation.OnUserSet += Apply;
    }

    protected override void OnDestroyed() => _userRepresentation.OnUserSet -= Apply;

    void Apply()
    {
        if (_applied || _userRepresentation.User is not { } user)
            return;

        _applied = true;
        if (!_label.Text.Contains("{0}"))
            Log.Error("Label should contain {0}!", this);
        _label.Text = string.Format(_label.Text, Label.Plain(user.UserName ?? ""));
    }
}
