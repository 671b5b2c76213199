namespace Zarvel.Engine;

// SHELL(lead): the surface is final, the sound behind it follows.
/// <summary>Plays a sound, by its name in the sound library, at its object's place.</summary>
public sealed class Emitter(string sound = "") : Component
{
    public string Sound { get; set; } = sound;

    public bool PlaysWhenEnabled { get; init; }

    /// <summary>Such a sound outlives its object.</summary>
    public bool PlaysWhenDestroyed { get; init; }

    public bool Playing { get; private set; }

    /// <summary>Plays a sound without an emitter: at a place, or else right at the ear.</summary>
    public static void PlayOnce(string sound, Vector3? at = null)
    {
    }

    public static void SetGlobal(string name, float number)
    {
    }

    public void Play() => Playing = true;

    public void Stop() => Playing = false;

    public void Set(string name, float number)
    {
    }

    public void Set(string name, string label)
    {
    }
}
