namespace Zarvel.Content;

/// <summary>The splinters and the noise of a crate that breaks, and the sound of its return.</summary>
sealed class CrateEffects(Destructible crate) : Component
{
    // Not before the start: who joins a match finds crates that broke long ago.
    protected override void OnStarted() => crate.AliveChanged += Play;

    void Play()
    {
        Sounds.Play(crate.IsAlive ? "Box.Return" : "Box.Break", SceneObject.Position);
        if (!crate.IsAlive)
            Effects.Play("Shatter", SceneObject.Position);
    }
}
