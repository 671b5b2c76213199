namespace Zarvel.Game.Player;

/// <summary>The ways in which a fighter can be hindered for a time.</summary>
public enum PlayerStateType { Slowdown, Paralyzed }

/// <summary>A fighter's timed states, which the server holds. Who is steered elsewhere hears of the slowdown alone.</summary>
public sealed class PlayerStateController : NetworkComponent, IFrameStep
{
    readonly float[] _timeLeft = new float[Enum.GetValues<PlayerStateType>().Length];

    [Synced] bool Slowed { get; set => Set(ref field, value); }

    /// <summary>A state that is held already is never shortened.</summary>
    public void ApplyState(PlayerStateType type, float duration)
    {
        if (NotServer())
            return;
        _timeLeft[(int)type] = MathF.Max(_timeLeft[(int)type], duration);
    }

    public bool IsAffectedBy(PlayerStateType type) =>
        IsServer ? _timeLeft[(int)type] > 0 : Slowed && type == PlayerStateType.Slowdown;

    public void FrameStep()
    {
        if (!IsServer)
            return;

        foreach (ref var seconds in _timeLeft.AsSpan())
            seconds = MathF.Max(seconds - Time.Delta, 0);
        Slowed = IsAffectedBy(PlayerStateType.Slowdown);
    }
}
