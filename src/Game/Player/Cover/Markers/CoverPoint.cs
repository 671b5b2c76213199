namespace Zarvel.Game.Player;

/// <summary>A corner of a cover's face as a node in the ring round that cover. It looks away from the face.</summary>
public sealed class CoverPoint : Component
{
    public float Offset { get; set; } = 0.5f;
    public CoverSide Side { get; set; }
    public CoverPointConnection Left { get; } = new();
    public CoverPointConnection Right { get; } = new();

    public Vector3 Position => SceneObject.Position;
    public Vector3 Normal => SceneObject.Forward;
    public bool IsConnected => Left.IsSet || Right.IsSet;

    /// <summary>Where a fighter stands at this point: off the face and inwards along it.</summary>
    public Vector3 CoverPosition => SceneObject.ToWorld(Offset * new Vector3(Side == CoverSide.Right ? 1 : -1, 0, 1));

    public void Recalculate()
    {
        Left.RecalculateAngleFrom(this);
        Right.RecalculateAngleFrom(this);
    }

    public void ClearLeft()
    {
        Left.Point?.Right.Point = null;
        Left.Point = null;
    }

    public void ClearRight()
    {
        Right.Point?.Left.Point = null;
        Right.Point = null;
    }

    public void ConnectRight(CoverPoint? to)
    {
        ClearRight();
        to?.ClearLeft();
        Right.Point = to;
        to?.Left.Point = this;
        to?.Recalculate();
        Recalculate();
    }
}
