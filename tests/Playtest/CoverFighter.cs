using static Zarvel.Game.Combat.BodyPart;

namespace Zarvel.Playtest;

/// <summary>Fires at an enemy from cover, and stays behind it for a moment once he is hurt or has been at it for long.</summary>
sealed class CoverFighter
{
    const float Wobble = 0.7f;
    const float EyeSeconds = 0.2f;

    /// <summary>He fires once the crosshair is this near to the enemy, in units to the side.</summary>
    const float FiringWidth = 0.35f;

    /// <summary>Where he awaits somebody who ducks behind a low cover, above the feet.</summary>
    const float HeightOverLowCover = 1.3f;

    const float LifeToHide = 60;
    const float SecondsToHide = 2;

    /// <summary>Of a trigger that is held for a series, and of one that is clicked as fast as a finger can.</summary>
    static readonly (float Burst, float Pause) Held = (0.4f, 0.2f), Clicked = (0.06f, 0.12f);

    readonly TestGame _game;
    readonly LocalPlayerTeamController _self;
    readonly PlayerTeamController _enemy;
    readonly Way _way;
    readonly bool _high;
    readonly Hand _hand;
    readonly Queue<bool> _seen = [];
    float _life;
    float _hurt;
    float _outSince;
    float _hiddenUntil;

    /// <param name="high">Whether the covers are too high to shoot over.</param>
    public CoverFighter(TestGame game, PlayerTeamController enemy, Way way, bool high)
    {
        (_game, _enemy, _way, _high) = (game, enemy, way, high);
        _self = RemoteMatch.FighterOf(game)!;
        _hand = new Hand(game, _self, Wobble)
        {
            Rhythm = way == Way.Click ? Clicked : Held, ClickSeconds = way == Way.Click ? Clicked.Burst : 0.12f,
        };
        _life = _self.Vitals.CurrentHealth;
        _outSince = game.Do(() => Time.Now);
    }

    /// <summary>By the names of the keys: the trigger held for a series, clicked shortly, or blind fire.</summary>
    public enum Way { MouseLeft, Click, F }

    public float LifeLost { get; private set; }

    /// <summary>In which he had the enemy's head or chest before his eyes.</summary>
    public int FramesSeeing { get; private set; }

    /// <summary>Plays one frame.</summary>
    public void Act() => _game.Do(() =>
    {
        Feel();
        var off = _hand.Follow(HandInSight() ?? BodyToAwait());
        var distance = Vector3.Distance(_enemy.SceneObject.Position, _self.SceneObject.Position);
        var onTarget = MathF.Abs(MathF.Tan(float.DegreesToRadians(off.X))) * distance < FiringWidth;
        var sees = Sees();
        if (_way == Way.F)
            Controls.Set("F", onTarget && sees); // Whoever is out of sight is not worth a round.
        else if (Hides())
            Controls.Set("MouseLeft", false);
        else
            _hand.Trigger(onTarget);
    });

    public void LetGo() => _game.Do(() => Pilot.Release("MouseLeft", "F"));

    void Feel()
    {
        var lost = Math.Max(0, _life - _self.Vitals.CurrentHealth);
        _life = _self.Vitals.CurrentHealth;
        _hurt += lost;
        LifeLost += lost;
    }

    // Whoever fires blind shows nothing else.
    Vector3? HandInSight()
    {
        if (InSight(_enemy.At(BodyPartType.Head)))
            return null;

        var bones = _enemy.SceneObject.Need<Animator>(In.Children);
        var (right, left) = (bones.Bone(nameof(HumanBone.HandR)).Position, bones.Bone(nameof(HumanBone.HandL)).Position);
        return InSight(right) ? right : InSight(left) ? left : null;
    }

    Vector3 BodyToAwait() => _high ? _enemy.At(BodyPartType.Chest) : _enemy.SceneObject.Position + HeightOverLowCover * Vector3.Up;

    // He knows a moment later.
    bool Sees()
    {
        var sees = InSight(_enemy.At(BodyPartType.Head)) || InSight(_enemy.At(BodyPartType.Chest));
        FramesSeeing += sees ? 1 : 0;
        _seen.Enqueue(sees);
        return _seen.Count > EyeSeconds * _game.App.Rate && _seen.Dequeue();
    }

    static bool InSight(Vector3 place) =>
        !Physics.Line(Camera.Main!.SceneObject.Position, place, LayerMask.Of(GameLayers.Cover)).Found;

    bool Hides()
    {
        if (Time.Now < _hiddenUntil)
        {
            (_hurt, _outSince) = (0, Time.Now);
            return true;
        }

        if (_hurt <= LifeToHide && Time.Now - _outSince <= SecondsToHide)
            return false;

        _hiddenUntil = Time.Now + App.Current.Random.Range(0.8f, 1.6f);
        return true;
    }
}
