namespace Zarvel.Desktop;

/// <summary>Where something and its bones were in the last two frames.</summary>
sealed class Track
{
    /// <summary>What moves further in one frame was put there, and is not shown on its way.</summary>
    public const float LongestStride = 1.5f;

    Placement[] _before = new Placement[1];
    Placement[] _now = new Placement[1];
    Placement[] _shown = new Placement[1];
    int _count;

    /// <summary>The frame of the last record.</summary>
    public int Frame { get; private set; } = int.MinValue;

    public void Record(int frame, in Matrix4x4 place, ReadOnlySpan<Matrix4x4> skin)
    {
        var count = Math.Clamp(skin.Length, 1, ISkin.MostBones);
        if (count > _now.Length)
            (_before, _now, _shown) = (new Placement[count], new Placement[count], new Placement[count]);

        (_before, _now) = (_now, _before);
        for (var bone = 0; bone < count; bone++)
            _now[bone] = Placement.Of(skin.IsEmpty ? place : skin[bone] * place);

        if (frame != Frame + 1 || count != _count || Vector3.Distance(_before[0].Position, _now[0].Position) > LongestStride)
            _now.CopyTo(_before, 0);
        (Frame, _count) = (frame, count);
    }

    /// <summary>One placement a bone, a share of the way from the frame before to the last one. They hold until the next call.</summary>
    public ReadOnlyMemory<Placement> At(float share)
    {
        for (var bone = 0; bone < _count; bone++)
            _shown[bone] = Placement.Lerp(_before[bone], _now[bone], share);
        return _shown.AsMemory(0, _count);
    }
}
