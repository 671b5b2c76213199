namespace Zarvel.Playtest;

/// <summary>The keys that the stand-in, who only runs and shoots, presses besides when a mission asks for more.</summary>
sealed class MissionTricks(IMissionManager missions, PlayerTeamController self)
{
    const float SecondsBetweenSlides = 3;
    const float SecondsBetweenGrenades = 6;

    float _nextSlide;
    float _nextGrenade;
    float _lastShot = float.MinValue;

    /// <summary>Before each of his frames.</summary>
    public void Step()
    {
        var running = Controls.Held("W");
        if (Controls.Held("MouseLeft"))
            _lastShot = Time.Now;
        var fighting = Time.Now < _lastShot + 0.5f && self.Vitals.IsAlive;

        var slides = Wants(MissionTrigger.SlideFromMovement) || Wants(MissionTrigger.KillFromBehindCover);
        Controls.Set("Space", slides && running && IsDue(ref _nextSlide, SecondsBetweenSlides));
        Controls.Set("Three", fighting && Wants(MissionTrigger.GrenadeKill) && IsDue(ref _nextGrenade, SecondsBetweenGrenades));
        Controls.Set("MouseRight", fighting && Wants(MissionTrigger.SecondaryFireModeKill));
    }

    public static void Release() => Pilot.Release("Space", "Three", "MouseRight", "W", "A", "D", "MouseLeft");

    bool Wants(MissionTrigger trigger) =>
        missions.GetActiveMissions()!.Any(slot => slot is { IsComplete: false } && slot.Mission.Trigger == trigger);

    static bool IsDue(ref float next, float interval)
    {
        if (Time.Now < next)
            return false;

        next = Time.Now + interval;
        return true;
    }
}
