namespace Zarvel.Game.Hud;

/// <summary>A widget that fades in when it is wanted, and fades out and is deactivated when it is not.</summary>
sealed class FadingGroup
{
    readonly Widget _group;
    bool _isShown;

    public FadingGroup(Widget group) => (_group, group.Alpha, group.Active) = (group, 0, false);

    public void Show(float seconds, Ease ease)
    {
        if (_isShown)
            return;

        _isShown = _group.Active = true;
        Tween.Kill(_group);
        _group.FadeTo(1, seconds).With(ease);
    }

    public void Hide(float seconds, Ease ease, float delay = 0)
    {
        if (!_isShown)
            return;

        _isShown = false;
        Tween.Kill(_group);
        _group.FadeTo(0, seconds).With(ease).After(delay).OnDone(Deactivate);
    }

    void Deactivate() => _group.Active = false;
}
