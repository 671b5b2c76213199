namespace Zarvel.Game.Menus;

/// <summary>The panel with a tip that covers the longer scene changes.</summary>
public sealed class UILoadingScreen : Curtain
{
    public float _fadeToBlackDuration = 0.2f;
    public Ease _fadeToBlackEase = Ease.InSine;
    public float _fadeFromBlackDuration = 0.5f;
    public Ease _fadeFromBlackEase = Ease.OutSine;

    /// <summary>When it is shown already, <paramref name="onDone"/> runs at once and nothing else happens.</summary>
    public void Show(Action? onDone, bool instant, bool autoHide)
    {
        if (IsShown)
            onDone?.Invoke();
        else if (instant)
            Close(0, _fadeToBlackEase, Covered);
        else
            Close(_fadeToBlackDuration, _fadeToBlackEase, () => this.RunNextFrame(Covered));

        void Covered()
        {
            onDone?.Invoke();
            if (autoHide)
                Hide();
        }
    }

    public void Hide()
    {
        if (!IsShown)
            return;

        Open(_fadeFromBlackDuration, _fadeFromBlackEase);
        Post(new LoadingScreenHideEvent());
    }

    public void ShowLoadHide(IEnumerator<Wait> doLoading, bool instant) =>
        Show(() => Run(LoadThen(doLoading, Hide)), instant, autoHide: false);
}
