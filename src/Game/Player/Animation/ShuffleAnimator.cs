namespace Zarvel.Game.Player;

/// <summary>Starts the animator below it at a random point, so that copies of one decorative animation do not play in step.</summary>
public sealed class ShuffleAnimator : Component
{
    protected override void OnStarted()
    {
        if (Get<Animator>(In.Children) is { Layers: [var first, ..] } animator)
            animator.Play(first.State, 0, App.Current.Random.Value);
    }
}
