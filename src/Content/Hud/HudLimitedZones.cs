namespace Zarvel.Content;

/// <summary>The limited-zone mode's HUD: each side's clock and zones, what to do now, and the clocks over the gates.</summary>
static class HudLimitedZones
{
    const float GateClockHeight = Frames.Height + 1;
    const float GateClockReach = 26;

    public static Widget Score(TerritoryLimitedZoneModeSettingsSO settings, ScreenTexts texts)
    {
        var plates = HudPillars.Plates(width: 132, out var team1, out var team2);
        team1.Text = team2.Text = $"{settings.TakeOverTime}";
        var zones = new Row(14)
        {
            new Row(3).As(out var own),
            HudPillars.Clock(Theme.Score.Sized(30).Haloed(), settings).As(out var clock),
            HudScore.Overtime().As(out var overtime),
            new Row(3).As(out var other),
        };
        var timers = new Row(12) { plates.Team1, plates.Team2 };
        return HudScore.Frame(timers, clock, overtime, zones, Phase(texts), HudPillars.OvertimeNotice()).Holding(
            new UIZonesPanel
            {
                _tileTemplate = new("Zone", () => HudPillars.Tile(At.Sized(52, 22))), _zonesLeft = own, _zonesRight = other,
                _team1Timer = team1, _team2Timer = team2, _team1TimerParent = plates.Team1, _team2TimerParent = plates.Team2,
                _useBounce = Values.Named<bool>("_useBounce", nameof(UIZonesPanel)), _teamOvertakeSize = 1.15f, _bounceSize = 1.12f,
            },
            new UIRoundClockSource());
    }

    public static Widget GateClocks() => new Widget(At.Fill()).As(out var all).Holding(new OneForEach<TerritoryLimitedZone>(zone =>
    {
        zone.Team1Timers.AddRange(zone.Gates.GatesTeam1.Select(gate => GateClock(all, gate)));
        zone.Team2Timers.AddRange(zone.Gates.GatesTeam2.Select(gate => GateClock(all, gate)));
        zone.SetTimersVisibility(false);
    }));

    static UI3DTeamZoneTimer GateClock(Widget parent, TerritoryGate gate)
    {
        parent.Add(new Panel(Theme.GlassStrip, At.Centre(112, 48), Flow.Row, gap: 8, main: Side.Centre)
        {
            new Icon(Icons.Clock, 22, Theme.Volt),
            new Label(Theme.Score.Sized(36)).As(out var seconds),
            new UIWorldSign(gate.SceneObject.Position + Vector3.Up * GateClockHeight, GateClockReach),
            new UI3DTeamZoneTimer { _text = seconds }.As(out var timer),
        });
        return timer;
    }

    static Widget Phase(ScreenTexts texts) => new(At.Sized(h: 40))
    {
        HudScore.Line(Icons.Clock, texts["Ready"], new Label(Theme.H2.Coloured(Theme.Volt).Haloed()).As(out var seconds)).As(out var ready),
        HudScore.Line(Icons.Flag, texts["Attack"], new Label(Theme.H3.Haloed(), texts["Aim"])).As(out var attack),
        new Row { new Label(Theme.H2.Haloed()).As(out var taker), new Label(Theme.H2.Haloed(), texts["Taken"]) }.As(out var taken),
        new UIBreakTimer { _timer = seconds },
        new UIShownWhile(ready, mode => mode is TerritoryLimitedZoneModeManager { Phase: GamePhase.Warmup or GamePhase.Break }),
        new UIShownWhile(attack, mode => mode is TerritoryLimitedZoneModeManager { Phase: GamePhase.Attack, RoundInProgress: true }),
        HudPillars.EndReason(),
        new UIRoundFinishedPanel { _messege = taker, _messegeObject = taken, _blueTeamColor = Theme.BlueHi, _redTeamColor = Theme.RedHi },
    };
}
