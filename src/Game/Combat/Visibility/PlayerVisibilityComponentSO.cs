namespace Zarvel.Game.Combat;

/// <summary>How fighters look for each other, and the colours in which the seen are marked.</summary>
public sealed record PlayerVisibilityComponentSO : GoogleSheetSettingsObject
{
    [GoogleSheet] public bool VisibilityRaycastEnabled { get; init; }

    /// <summary>Whether a player's own sight decides which names he reads.</summary>
    [GoogleSheet] public bool LocalDetectionVisibilityEnabled { get; init; }

    /// <summary>Whether a player tells the server whom he sees.</summary>
    [GoogleSheet] public bool GlobalDetectionVisibilityEnabled { get; init; }

    public float RaycastDistance { get; init; } = 50;
    public float RaycastTimer { get; init; } = 1;
    public LayerMask CollissionLayer { get; init; }

    /// <summary>What blocks the view from an enemy back to the player.</summary>
    public LayerMask VisibilityLayer { get; init; }

    public float CameraVisibilityRaycastDistance { get; init; } = 50;
    public LayerMask CameraVisibilityCollissionLayer { get; init; }

    /// <summary>The seconds for which a ball carrier stays marked after he was last seen.</summary>
    public float MaxVisibilityTime { get; init; } = 3;

    public Colour Team1Outline { get; init; } = Colour.Blue;
    public Colour Team1Fill { get; init; } = Colour.Blue;
    public Colour Team2Outline { get; init; } = Colour.Blue;
    public Colour Team2Fill { get; init; } = Colour.Blue;
    public Colour LocalPlayerVsibleColor { get; init; } = Colour.Yellow;
}
