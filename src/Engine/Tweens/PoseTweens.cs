namespace Zarvel.Engine;

/// <summary>Tweens of a scene object's pose, with the object as their target.</summary>
public static class PoseTweens
{
    extension(SceneObject target)
    {
        public Tween MoveTo(Vector3 end, float seconds) =>
            Tween.To(() => target.Position, value => target.Position = value, end, seconds, target);

        public Tween MoveLocalTo(Vector3 end, float seconds) =>
            Tween.To(() => target.LocalPosition, value => target.LocalPosition = value, end, seconds, target);

        public Tween TurnTo(Quaternion end, float seconds) =>
            Tween.To(() => target.Rotation, value => target.Rotation = value, end, seconds, target);

        public Tween ScaleTo(Vector3 end, float seconds) =>
            Tween.To(() => target.LocalScale, value => target.LocalScale = value, end, seconds, target);

        /// <summary>Swings it about all three axes, each out of step with the others, less and less until it lies as it does now.</summary>
        public Tween Rattle(float degrees, float seconds, int swings)
        {
            var rest = target.LocalRotation;
            return Tween.Progress(Swing, seconds, target).With(Ease.Linear);

            void Swing(float t)
            {
                var phase = 2 * swings * t;
                var angles = new Vector3(float.SinPi(phase), float.SinPi(0.8f * phase), float.SinPi(1.2f * phase));
                target.LocalRotation = rest * Quaternion.Euler(angles * degrees * (1 - t));
            }
        }
    }
}
