namespace Zarvel.Game.Core;

/// <summary>Tells the player that his disk takes no saves, while he can still make room on it.</summary>
public sealed class SaveFailureToast(Context context, string text) : IInitialize, IDisposable
{
    public void Initialize() => Files.Failing += Show;

    public void Dispose() => Files.Failing -= Show;

    void Show() => context.Get<UIToastMessage>().Show(text);
}
