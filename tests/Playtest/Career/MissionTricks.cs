using static Zarvel.Game.Combat.WeaponSettingsSO;

namespace Zarvel.Playtest;

/// <summary>What the stand-in, who only runs and shoots, does besides when a mission asks for it. All by keys and mouse.</summary>
sealed class MissionTricks(TestGame game, StandIn player, PlayerTeamController self)
{
    const float SecondsBetweenSlides = 3, SecondsBetweenGrenades = 5, SecondsInCover = 6;

    readonly IMissionManager _missions = game.Get<IMissionManager>();
    readonly PlayerStanceInformer _stance = game.Get<PlayerStanceInformer>();
    float _nextSlide, _nextGrenade, _nextSwap, _leavesCover;

    /// <summary>Before each of his frames.</summary>
    public void Step()
    {
        // Of the heroes whose guns he can handle, Jackson is the one with a frag.
        if (game.Get<ActivityManager>().HasActivity())
            Choose(Wants(MissionTrigger.GrenadeKill) ? "jackson" : "skiim");

        var fighting = self.Vitals.IsAlive && player.Target is not null && game.Get<PhysicalInput>().IsActive;
        var wantsCover = Wants(MissionTrigger.KillFromBehindCover);
        // Pushed on while no obstacle is before him, so the six seconds count from the moment he
        // comes to one. A fight keeps him there longer.
        if (!_stance.LookingAtObstacle())
            _leavesCover = Time.Now + SecondsInCover;
        player.HoldsPosition = wantsCover && _stance.LookingAtObstacle() && (fighting || Time.Now < _leavesCover);
        player.AimsAtHeads = Wants(MissionTrigger.Headshot);

        var slides = (Wants(MissionTrigger.SlideFromMovement) && Controls.Held("W")) || (wantsCover && !_stance.LookingAtObstacle());
        // IsDue comes last because its yes starts the interval anew: asked first, it would use up
        // a slide that the other conditions forbid.
        Controls.Set("Space", slides && !player.HoldsPosition && IsDue(ref _nextSlide, SecondsBetweenSlides));
        Controls.Set("MouseRight", fighting && Wants(MissionTrigger.SecondaryFireModeKill));
        Controls.Set("Two", WantsThePistol() && IsDue(ref _nextSwap, 2));

        if (fighting && Wants(MissionTrigger.GrenadeKill) && IsDue(ref _nextGrenade, SecondsBetweenGrenades))
            ThrowAt(player.Target!);
    }

    public static void ReleaseAll() => Pilot.Release("Space", "Two", "MouseRight", "W", "A", "D", "MouseLeft");

    bool Wants(MissionTrigger trigger, WeaponType weapon = WeaponType.All) =>
        _missions.GetActiveMissions()!.Any(slot => slot is { IsComplete: false } && slot.Mission.Counts(trigger, weapon));

    bool WantsThePistol() =>
        Wants(MissionTrigger.Kill, WeaponType.Glock) && self.WeaponController.CurrentSettings?.Weapon != WeaponType.Glock;

    /// <summary>
    /// Takes 0.3 seconds and three more frames at each call, even when no card of that hero is
    /// found and nothing is clicked.
    /// </summary>
    void Choose(string heroId)
    {
        game.Run(0.3f);
        Scenes.FindAll<UIHeroCard>().Find(card => card.Hero?.Id == heroId)?._button.Click();
        game.Step(3);
    }

    /// <summary>The higher he looks, the further it flies.</summary>
    void ThrowAt(PlayerTeamController enemy)
    {
        var overarm = game.Get<ThrowerSettings>().Get(ThrowType.High);
        ReleaseAll();
        game.Tap("Three");
        Pilot.Hold("MouseLeft");
        for (var end = Time.Now + 0.5f; Time.Now < end && enemy.Exists() && self.Vitals.IsAlive; game.Step())
        {
            var way = (enemy.SceneObject.Position - self.SceneObject.Position).Flat;
            // From 30 at the least distance to -40 at the greatest, so halfway gives -5. The lower
            // the number, the higher he looks.
            var pitch = float.Lerp(30, -40, Maths.InverseLerp(overarm.MinDistance, overarm.MaxDistance, way.Length()));
            player.TurnTo(Camera.Main!.SceneObject.Position + Quaternion.Euler(pitch, way.Yaw, 0) * Vector3.Forward);
        }

        Pilot.Release("MouseLeft");
        game.Step(2);
    }

    /// <summary>
    /// A yes moves the time on: a slide at second 10 sets next to 13, and calls before that get a
    /// no.
    /// </summary>
    static bool IsDue(ref float next, float interval)
    {
        if (Time.Now < next)
            return false;

        next = Time.Now + interval;
        return true;
    }
}
