/*
 * Keeps one of three gate objects active according to the gate's owner and to which team counts as
 * blue, and writes the break's remaining seconds on its numerals. YardGateController hands in the
 * owner through UpdateOwnership, and the two view switches change the blue team; both paths end in
 * UpdateGate, so they may come in either order.
 */
namespace Zarvel.Game.Match;

/// <summary>The gate that holds the local player back during a warm-up, and counts down its seconds.</summary>
public sealed class YardGate : TeamView
{
    static readonly string[] CountdownSymbols = ["0", "1", "2", "3", "4", "5", "6", "7", "8", "9", "10"];

    readonly List<Numeral> _countdownTexts = [];
    Ownership _gateOwnersip;

    public required SceneObject NeutralGate { get; init; }
    public required SceneObject Team1Gate { get; init; }
    public required SceneObject Team2Gate { get; init; }
    public Ownership BlueTeam { get; private set; } = Ownership.Team1;
    public Ownership RedTeam => BlueTeam.Opposite();

    protected override void OnCreated()
    {
        SceneObject.GetAll(_countdownTexts, In.Children, inactive: true);
        Register(this);
    }

    protected override void OnDestroyed() => UnRegisterIfRegistered(this);

    [Subscribe]
    public void OnBreakTimeUpdated(BreakTimeUpdatedEvent e)
    {
        // The clamp keeps the index inside the table: 12 seconds left still shows "10", and a time
        // below zero shows "0".
        var symbol = CountdownSymbols[Math.Clamp(Maths.RoundToInt(e.Time), 0, CountdownSymbols.Length - 1)];
        foreach (var text in _countdownTexts)
            text.Text = symbol;
    }

    public void UpdateOwnership(Ownership ownership)
    {
        _gateOwnersip = ownership;
        UpdateGate();
    }

    public void UpdateGate()
    {
        NeutralGate.Active = _gateOwnersip == Ownership.Neutral;
        // Compared with the blue team, not with team 1: after SwitchToTeam2View a gate owned by
        // team 2 shows this object, and one owned by team 1 shows the other.
        Team1Gate.Active = _gateOwnersip == BlueTeam;
        Team2Gate.Active = _gateOwnersip == RedTeam;
    }

    public override void SwitchToTeam1View() => ShowAsBlue(Ownership.Team1);

    public override void SwitchToTeam2View() => ShowAsBlue(Ownership.Team2);

    void ShowAsBlue(Ownership team)
    {
        BlueTeam = team;
        UpdateGate();
    }
}
