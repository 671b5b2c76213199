namespace Zarvel.Game.Player;

/// <summary>The ways in which a fighter can be hindered for a time.</summary>
public enum PlayerStateType { Slowdown, Paralyzed }

/// <summary>A fighter's timed states. Only the server holds them, so they bite only where the fighter is steered on the server.</summary>
public sealed class PlayerStateController : NetworkComponent, IFrameStep
{
    readonly float[] _timeLeft = new float[Enum.GetValues<PlayerStateType>().Length];

    /// <summary>A state that is held already is never shortened.</summary>
    public void ApplyState(PlayerStateType type, float duration)
    {
        if (NotServer())
            return;
        _timeLeft[(int)type] = MathF.Max(_timeLeft[(int)type], duration);
    }

    public bool IsAffectedBy(PlayerStateType type) => _timeLeft[(int)type] > 0;

    public void FrameStep()
    {
        foreach (ref var seconds in _timeLeft.AsSpan())
            seconds = MathF.Max(seconds - Time.Delta, 0);
    }
}
