namespace Zarvel.Game.Player;

/// <summary>A corner or half of a cover's face, as somebody sees it who looks at that face.</summary>
public enum CoverSide
{
    Left,
    Right,
}
