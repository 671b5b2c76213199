namespace Zarvel.Game.Input;

/// <summary>A fighter as the aim assist sees him: two boxes on the screen, and how strongly they pull.</summary>
public sealed class AimAssistTarget(PlayerTeamController player)
{
    public uint NetId { get; } = player.NetId;
    public PlayerTeamController PlayerTeamController => player;
    public PlayerVitals Vitals => player.Vitals;
    public BodyPartCache Body => player.Body;
    public float MagnetismValue { get; init; } = 1;

    /// <summary>Width and height in metres.</summary>
    public Vector2 WorldSize { get; init; } = CalculateSize();

    /// <summary>The box's middle above the feet, as shares of its size.</summary>
    public Vector3 Pivot { get; init; } = new(0, 0.23f, 0);

    public Vector3 CenterPosition => player.SceneObject.Position + new Vector3(WorldSize * Pivot.XY, 0);

    public Area ScreenInnerRect { get; set; }
    public Area ScreenOuterRect { get; set; }
    public float Distance { get; set; }
    public bool Visible { get; set; }
    public bool InOuterRect { get; private set; }
    public bool InInnerRect { get; private set; }
    public Vector2 AssistStrength2D { get; private set; }
    public float AssistStrength => Math.Min(AssistStrength2D.X, AssistStrength2D.Y);

    public static Vector2 CalculateSize() => new(0.7f, 2.5f);

    /// <summary>The pull grows from nothing at the outer box's edge to full at the inner one's.</summary>
    public void Weigh(Vector2 screenCenter)
    {
        InOuterRect = ScreenOuterRect.Contains(screenCenter);
        InInnerRect = ScreenInnerRect.Contains(screenCenter);
        var away = Vector2.Abs(screenCenter - ScreenInnerRect.Centre);
        var (outer, inner) = (ScreenOuterRect.Size / 2, ScreenInnerRect.Size / 2);
        AssistStrength2D = InOuterRect ? new(away.X.Remap01Clamped(outer.X, inner.X), away.Y.Remap01Clamped(outer.Y, inner.Y)) : default;
    }
}
