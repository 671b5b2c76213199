/*
 * Shows or hides the ball on the back, each showing with a sound and a short pop in size, and
 * passes the team on to its colours.
 */
namespace Zarvel.Game.Match;

/// <summary>The ball as it is shown on its carrier's back.</summary>
public sealed class BallBag : Component
{
    const float PopScale = 2;
    const float GrowSeconds = 0.4f;
    const float SettleSeconds = 0.2f;

    Tween? _sequence;

    public required SceneObject Ball { get; init; }
    public required BallChangingColor BallColor { private get; init; }
    public Emitter? CatchSoundEmitter { private get; init; }

    public void SetBallActive(bool active)
    {
        // A pop still running is stopped first, or it would go on scaling against the new one.
        _sequence?.Kill();
        Ball.Active = active;
        if (!active)
            return;
        CatchSoundEmitter?.Play();
        // From nothing to double size in 0.4 seconds, then down to normal in 0.2.
        Ball.LocalScale = Vector3.Zero;
        _sequence = Tween.Sequence(Ball)
            .Append(Ball.ScaleTo(new Vector3(PopScale), GrowSeconds).With(Ease.InSine))
            .Append(Ball.ScaleTo(Vector3.One, SettleSeconds).With(Ease.OutSine));
    }

    public void SetTeam(int teamId) => BallColor.ChangeTeamColor(teamId);

    protected override void OnDestroyed() => _sequence?.Kill();
}
