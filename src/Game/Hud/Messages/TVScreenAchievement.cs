namespace Zarvel.Game.Hud;

/// <summary>One of the arena's screens. It comes on with its first message, and keeps each until the next.</summary>
public sealed class TVScreenAchievement : Component
{
    public required Label _playerName, _playerNameShadow, _achievement, _achievementShadow;
    public required Picture _avatar;

    public void SetAchivementData(string playerName, string achievement, Sprite avatar)
    {
        _playerName.Set($"{playerName}");
        _playerNameShadow.Set($"{playerName}");
        _achievement.Text = _achievementShadow.Text = achievement;
        _avatar.Sprite = avatar;
        SceneObject.Active = true;
    }
}
