using static Zarvel.Game.Combat.BodyPart;

namespace Zarvel.Playtest;

/// <summary>
/// Plays the local fighter by keys and mouse, with a person's slow eye and unsteady hand. He makes for the next zone
/// and shoots at whom he sees, but knows nothing of slides, grenades or leaning out.
/// </summary>
sealed class StandIn(TestGame match, StandIn.Skill skill)
{
    const float Sight = 30;
    const float HalfViewDegrees = 50;

    /// <summary>He turns round to somebody outside his view when he is hurt, or when that one is near enough to be heard.</summary>
    const float Hearing = 10;

    /// <summary>He fires once the crosshair is this near to where he means it to be.</summary>
    const float FiringDegrees = 2;

    /// <summary>With a gun that fires when the trigger is let go.</summary>
    const float ClicksASecond = 4;

    const float WobbleSeconds = 0.3f;
    const float CornerReach = 0.6f;
    const int NestEgg = 350;
    const float StandingStill = 0.02f;

    static readonly string[] Rifles = ["VK_47", "M4", "MP6"];

    readonly PlayerTeamController _self = LocalPlayerTeamController.LocalController!;
    readonly YardModeManager _mode = match.Get<YardModeManager>();
    readonly ZoneLine _line = new(LocalPlayerTeamController.LocalController!.SceneObject);
    readonly LayerMask _walls = Values.Mask("BotVisionSense._visibilityLayerMask");
    readonly List<Vector3> _way = [];
    readonly HashSet<string> _held = [];
    (PlayerTeamController? Fighter, float Since) _target;
    (Vector2 Degrees, float Until) _wobble;
    (string Key, float Until) _strafe = ("", 0);
    (Vector3 Place, float Until) _goal;
    (float Yaw, int Frame) _bearing;

    static string[] Keys { get; } = ["W", "A", "D", "MouseLeft"];

    /// <param name="Reaction">Seconds between seeing somebody and beginning to aim.</param>
    /// <param name="Wobble">Degrees by which his aim may be off.</param>
    /// <param name="Tracking">How many times a second he makes up the way from the crosshair to its goal.</param>
    /// <param name="Lead">The share of a target's motion that he follows without lagging.</param>
    /// <param name="Strafes">Whether he can step aside while he shoots.</param>
    public sealed record Skill(float Reaction, float Wobble, float Tracking, float Lead, bool Strafes)
    {
        public static IReadOnlyDictionary<string, Skill> ByName { get; } = new Dictionary<string, Skill>
        {
            ["beginner"] = new(0.7f, 3.5f, 4, 0.3f, Strafes: false),
            ["decent"] = new(0.4f, 2, 8, 0.7f, Strafes: true),
            ["good"] = new(0.25f, 1, 14, 0.3f, Strafes: true),
        };
    }

    /// <summary>The enemy whom he has in sight.</summary>
    public PlayerTeamController? Target => _target.Fighter;

    /// <summary>He neither advances nor steps aside, and so stays behind his cover.</summary>
    public bool HoldsPosition { get; set; }

    public bool AimsAtHeads { get; set; }

    public bool BuysNothing { get; init; }

    /// <summary>He closes the shop and touches nothing.</summary>
    public bool StandsStill { get; init; }

    /// <summary>Of the way from the crosshair to its goal, what he makes up in a frame.</summary>
    float Share => skill.Tracking / match.App.Rate;

    bool Hurt => _self.Vitals.CurrentArmor <= 0;

    /// <summary>Plays one frame.</summary>
    public void Step()
    {
        _held.Clear();
        if (match.Get<ActivityManager>().HasActivity())
            CloseScreen();
        else if (!StandsStill && _self.Vitals.IsAlive && _mode is { RoundInProgress: true, Phase: GamePhase.Attack })
            Play();

        // Once a frame: a key that is let go and pressed again within one is a second tap, and two taps are a slide.
        foreach (var key in Keys)
            Controls.Set(key, _held.Contains(key));
        match.Step();
    }

    /// <summary>One frame's move of the mouse towards a point.</summary>
    public void TurnTo(Vector3 point) => Turn(Aiming.DegreesTo(point));

    void CloseScreen()
    {
        match.Run(0.5f);
        if (!BuysNothing)
            Shop();
        if (!_self.Vitals.IsAlive)
        {
            // What he buys while he waits needs no key to leave, but in a first match, where time stands still behind the shop.
            match.RunUntil(() => _self.Vitals.IsAlive || !match.Get<ActivityManager>().HasActivity() || Time.Scale < StandingStill);
            if (Time.Scale >= StandingStill)
                return;
        }

        match.Tap("Escape");
        match.Run(0.5f);
    }

    /// <summary>He buys what he understands, dearest first, and only with money that he can spare.</summary>
    void Shop()
    {
        var onSale = Scenes.FindAll<UIShopBasicItem>(inactive: false).ToDictionary(item => item.ItemId);
        var gun = Rifles.FirstOrDefault(id => CanSpare(id) || onSale.GetValueOrDefault(id)?.ViewState == ShopViewState.Equipped);
        foreach (var id in (string?[])[gun, nameof(ArmorType.armor2), nameof(ArmorType.armor1)])
        {
            if (id is null || !CanSpare(id))
                continue;

            onSale[id].SceneObject.Need<Button>().Click();
            match.Step(2);
        }

        bool CanSpare(string id) => onSale.GetValueOrDefault(id)?.ViewState == ShopViewState.Unlocked
            && _self.Get<PlayerMoneyManager>()!.Money - ShopManager.Instance!.GetPrice(id) >= NestEgg;
    }

    void Play()
    {
        if (_target.Fighter is not { } held || VisiblePartOf(held) is null)
            _target = (NearestNoticed(), Time.Now);

        if (_target.Fighter is { } enemy && Time.Now - _target.Since >= skill.Reaction)
            Fight(VisiblePartOf(enemy)!.Value);
        else
            Advance();
    }

    PlayerTeamController? NearestNoticed() => match.Get<TeamManager>().Players.Values
        .Where(other => other.IsEnemy(_self) && VisiblePartOf(other) is { } part
            && (Hurt || DistanceTo(part) < Hearing || Math.Abs(Aiming.DegreesTo(part).X) < HalfViewDegrees))
        .MinBy(other => DistanceTo(other.SceneObject.Position));

    Vector3? VisiblePartOf(PlayerTeamController other)
    {
        if (!other.Vitals.IsAlive || DistanceTo(other.SceneObject.Position) > Sight)
            return null;

        var (chest, head) = (other.At(BodyPartType.Chest), other.At(BodyPartType.Head));
        foreach (var part in (ReadOnlySpan<Vector3>)[AimsAtHeads ? head : chest, AimsAtHeads ? chest : head])
        {
            if (!Physics.Line(Camera.Main!.SceneObject.Position, part, _walls, triggers: true).Found)
                return part;
        }
        return null;
    }

    void Fight(Vector3 part)
    {
        var dice = App.Current.Random;
        if (Time.Now > _wobble.Until)
            _wobble = (dice.InsideUnitCircle * skill.Wobble, Time.Now + WobbleSeconds);
        if (Time.Now > _strafe.Until)
            _strafe = (_strafe.Key == "A" ? "D" : "A", Time.Now + dice.Range(0.4f, 1));

        var off = Aiming.DegreesTo(part) + _wobble.Degrees;
        Turn(off + skill.Lead * Drift(part) / Share);
        HoldIf(_strafe.Key, skill.Strafes && !HoldsPosition);
        var pulls = _self.WeaponController.CurrentWeapon is { UsingFullAutoFireMode: true } || Time.Now * ClicksASecond % 1 < 0.7f;
        HoldIf("MouseLeft", pulls && off.Length() < FiringDegrees);
        if (_self.WeaponController.CurrentWeapon is { Bullets: 0, AvailableAmmo: 0 })
            match.Tap("Two");
    }

    /// <summary>The degrees by which the target's steps and his own have moved it across his view since the last frame.</summary>
    Vector2 Drift(Vector3 part)
    {
        var before = _bearing;
        _bearing = ((part - _self.SceneObject.Position).Yaw, Time.Frame);
        return before.Frame == Time.Frame - 1 ? new Vector2(Maths.DeltaAngle(before.Yaw, _bearing.Yaw), 0) : default;
    }

    void Advance()
    {
        if (Time.Now > _goal.Until || DistanceTo(_goal.Place) < 2 * CornerReach)
            _goal = (_line.WaypointIn(_line[_line.FirstForeign]!, notOccupiedOnly: false)!.Value, Time.Now + 4);

        Navigation.Path(_self.SceneObject.Position, _goal.Place, _way);
        var corner = _way.Skip(1).FirstOrDefault(corner => DistanceTo(corner) > CornerReach, _goal.Place);
        var off = Aiming.DegreesTo(Camera.Main!.SceneObject.Position + (corner - _self.SceneObject.Position).Flat);
        Turn(off);
        HoldIf("W", !HoldsPosition && Math.Abs(off.X) < HalfViewDegrees);
    }

    void HoldIf(string key, bool wanted)
    {
        if (wanted)
            _held.Add(key);
    }

    void Turn(Vector2 degrees)
    {
        var move = degrees * Share / Aiming.DegreesForAxes(match);
        Controls.Add("MouseX", move.X);
        Controls.Add("MouseY", -move.Y);
    }

    float DistanceTo(Vector3 point) => (point - _self.SceneObject.Position).Flat.Length();
}
