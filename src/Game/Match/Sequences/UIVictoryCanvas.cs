namespace Zarvel.Game.Match;

/// <summary>The big word at the end of a match. Its object starts switched off.</summary>
public sealed class UIVictoryCanvas : Component
{
    public required Widget _victory;
    public required Widget _defeat;

    public bool IsShown => SceneObject.Active;

    public void Show() => SceneObject.Active = true;

    public void Hide() => SceneObject.Active = false;

    public void SetVictoryDefeat(bool localPlayerWon)
    {
        _victory.Active = localPlayerWon;
        _defeat.Active = !localPlayerWon;
    }
}
