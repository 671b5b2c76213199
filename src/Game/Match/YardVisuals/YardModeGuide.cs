namespace Zarvel.Game.Match;

/// <summary>The sign over a fight zone that tells its yards, in its owner's colour. It always faces the camera.</summary>
public sealed class YardModeGuide : Component, IFrameStep
{
    Ownership _owner;

    public required Renderer Background { get; init; }
    public required Numeral YardText { get; init; }
    public required SceneObject LookAtCameraContainer { get; init; }
    public Colour NeutralColor { get; init; }
    public Colour BlueColor { get; private set; }
    public Colour RedColor { get; private set; }

    /// <summary>The colours of team 1 and team 2.</summary>
    public void SetTeamColors(Colour blue, Colour red)
    {
        (BlueColor, RedColor) = (blue, red);
        SetOwnership(_owner);
    }

    public void SetOwnership(Ownership owner)
    {
        _owner = owner;
        Background.Material.Colour = owner switch { Ownership.Team1 => BlueColor, Ownership.Team2 => RedColor, _ => NeutralColor };
    }

    public void FrameStep()
    {
        if (Camera.Main is { } camera)
            LookAtCameraContainer.Forward = LookAtCameraContainer.Position - camera.Lens;
    }
}
