namespace Zarvel.Game.Hud;

/// <summary>The notice of a change of hands, which stays for a second.</summary>
public sealed class UIBallOwnershipInfo : Component
{
    const float ShownSeconds = 1;

    public required Widget _content;
    public required Widget EnemyGotTheBall, TeamGotTheBall, EnemyDroppedTheBall, TeamDroppedTheBall;

    public void SetGotTheBallInfo(bool enemy, bool team) => (EnemyGotTheBall.Active, TeamGotTheBall.Active) = (enemy, team);

    public void SetDroppedTheBallInfo(bool enemy, bool team) => (EnemyDroppedTheBall.Active, TeamDroppedTheBall.Active) = (enemy, team);

    /// <summary>What happens while this part of the HUD is hidden is no news afterwards.</summary>
    public void ShowInfo()
    {
        if (!IsLive)
            return;
        StopRoutines();
        _content.Active = true;
        this.RunAfter(ShownSeconds, HideInfo);
    }

    public void HideInfo() => _content.Active = false;

    protected override void OnDisabled() => HideInfo();
}
