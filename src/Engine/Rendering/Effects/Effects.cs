using System.Runtime.InteropServices;

namespace Zarvel.Engine;

/// <summary>Sets off effects by name. They are resources below <see cref="Folder"/>, and cost nothing without a window.</summary>
public static class Effects
{
    public const string Folder = "Effects/";

    /// <summary>Those that were set off in the active scene and are not over, oldest first.</summary>
    public static ReadOnlySpan<PlayingEffect> Playing => App.Current.One<Show>().Playing();

    /// <summary>Plays an effect to its end where it was set off. An <see cref="EffectPlayer"/> takes one along.</summary>
    /// <param name="up">The surface's normal for a hit, the barrel for a flash. None: straight up.</param>
    public static void Play(string name, Vector3 at, Vector3? up = null, float scale = 1)
    {
        if (Find(name) is { } effect)
            App.Current.One<Show>().Add(effect, at, Quaternion.FromTo(Vector3.Up, up ?? Vector3.Up), scale);
    }

    internal static Effect? Find(string name) => App.Current.Setup.HasWindow ? App.Current.One<Show>().Find(name) : null;

    sealed class Show
    {
        /// <summary>Marks on walls stay long, and must not crowd out anything but each other.</summary>
        const int MostOfOneEffect = 96;

        readonly Dictionary<string, Effect?> _byName = [];
        readonly List<PlayingEffect> _playing = [];
        Scene? _scene;
        int _played;

        public Effect? Find(string name)
        {
            if (_byName.TryGetValue(name, out var effect))
                return effect;

            effect = Resources.Load<Effect>(Folder + name);
            if (effect is null)
                Log.Error($"There is no effect \"{name}\". Add it to effects.json.");
            return _byName[name] = effect;
        }

        public void Add(Effect effect, Vector3 at, Quaternion rotation, float scale)
        {
            var alike = 0;
            for (var i = Playing().Length - 1; i >= 0; i--)
            {
                if (ReferenceEquals(_playing[i].Effect, effect) && ++alike == MostOfOneEffect)
                    _playing.RemoveAt(i);
            }

            _playing.Add(new(effect, at, rotation, scale, Time.Now, ++_played));
        }

        public ReadOnlySpan<PlayingEffect> Playing()
        {
            if (_scene != Scenes.Active)
                _playing.Clear();

            _scene = Scenes.Active;
            _playing.RemoveAll(static playing => Time.Now > playing.Began + playing.Effect.Seconds);
            return CollectionsMarshal.AsSpan(_playing);
        }
    }
}
