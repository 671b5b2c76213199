namespace Zarvel.Game.Hud;

/// <summary>A team's seconds over a limited zone.</summary>
public sealed class UI3DTeamZoneTimer : Component
{
    public required Label _text;

    public void OnUpdatedTimer(float timer) => _text.Set(Maths.RoundToInt(timer));
}
