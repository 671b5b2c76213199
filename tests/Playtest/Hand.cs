namespace Zarvel.Playtest;

/// <summary>A practised hand: it follows a point with the mouse, and pulls the trigger in the gun's own rhythm.</summary>
/// <param name="wobble">Degrees by which the aim may be off.</param>
sealed class Hand(TestGame game, PlayerTeamController self, float wobble)
{
    /// <summary>How many times a second he makes up the way to the target, and the share of its motion that he foresees.</summary>
    const float Tracking = 8;
    const float Lead = 0.7f;

    const float WobbleSeconds = 0.3f;

    (Vector2 Degrees, float Until) _off;
    float? _bearing;
    float? _pulledAt;
    float _restUntil;
    float _clickUntil;

    /// <summary>Of a series, and between two.</summary>
    public (float Burst, float Pause) Rhythm { get; init; }

    /// <summary>For how long he presses for a single shot; a frame at least.</summary>
    public float ClickSeconds { get; init; }

    /// <summary>Moves the mouse for a frame, and returns how many degrees there were to go.</summary>
    public Vector2 Follow(Vector3 point)
    {
        if (Time.Now > _off.Until)
            _off = (App.Current.Random.InsideUnitCircle * wobble, Time.Now + WobbleSeconds);
        var goal = Aiming.DegreesTo(point) + _off.Degrees;
        var bearing = (point - self.SceneObject.Position).Yaw;
        var drift = Maths.DeltaAngle(_bearing ?? bearing, bearing);
        _bearing = bearing;

        var move = (goal * Tracking / game.App.Rate + new Vector2(Lead * drift, 0)) / Aiming.DegreesForAxes(game);
        Controls.Add("MouseX", move.X);
        Controls.Add("MouseY", -move.Y);
        return goal;
    }

    /// <summary>Presses or lets go for the next frame.</summary>
    public void Trigger(bool wanted)
    {
        Controls.Set("MouseLeft", wanted && Pulls());
        if (!Controls.Held("MouseLeft"))
            _pulledAt = null;
    }

    bool Pulls()
    {
        var gun = self.WeaponController.CurrentWeapon!;
        if (!gun.UsingFullAutoFireMode)
        {
            if (Time.Now < _clickUntil)
                return true;

            var wait = Math.Max(gun.FireRateTime, Math.Max(gun.ReloadTime, gun.TimeToStartBurstFire));
            if (wait > 1 / game.App.Rate || Controls.Held("MouseLeft"))
                return false;

            _clickUntil = Time.Now + ClickSeconds;
            return true;
        }

        _pulledAt ??= Time.Now;
        if (Time.Now - _pulledAt > Rhythm.Burst)
            _restUntil = Time.Now + Rhythm.Pause;
        return Time.Now >= _restUntil;
    }
}
