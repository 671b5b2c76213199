using static Zarvel.Game.Combat.WeaponSettingsSO;

namespace Zarvel.Playtest;

/// <summary>Two people of like skill with like guns behind like covers: no way of fighting may win by itself.</summary>
sealed class Versus : Scenario
{
    public override string Name => "versus";

    public override string Summary =>
        "damage a second that a host and his guest do to each other from cover, and for how much of the time each can be seen "
        + "[--pairs MouseLeft-Click,F-MouseLeft: the trigger held against clicked, blind fire against held] [--guns Rifle,M4] "
        + "[--distances 8,14] [--heights 11,24 tenths of a unit: shot over, shot past] [--seconds 60 for each fight]";

    public override void Play(Trial trial)
    {
        Trial.Progress("cover gun        units  host      damage  seen  guest     damage  seen");
        foreach (var height in trial.Numbers("--heights", "11,24"))
        {
            foreach (var distance in trial.Numbers("--distances", "8,10,14"))
            {
                using var duel = new CoverDuel(height / 10f, distance, trial);
                foreach (var gun in trial.List("--guns", "Rifle,M4,Glock,Shotgun"))
                {
                    foreach (var pair in trial.List("--pairs", "MouseLeft-MouseLeft,Click-Click,Click-MouseLeft,F-MouseLeft"))
                    {
                        var ways = pair.Split('-').Select(Enum.Parse<CoverFighter.Way>).ToList();
                        var (host, guest) = duel.Fight(Enum.Parse<WeaponType>(gun), ways[0], ways[1], trial.Number("--seconds", 60));
                        Trial.Progress($"{height / 10f,5:0.0} {gun,-10} {distance,5}  {ways[0],-9} {host}  {ways[1],-9} {guest}");
                        trial.Figure($"{height / 10f:0.0} {gun} {distance} {pair}", new[] { host.Damage, guest.Damage });
                    }
                }
            }
        }
    }
}
