namespace Zarvel.Engine;

/// <summary>Fast random numbers that are the same for a name at every start, so that a sound never changes by itself.</summary>
sealed class Hiss
{
    uint _state = 2166136261;

    public Hiss(string name, int variant)
    {
        foreach (var letter in name)
            _state = (_state ^ letter) * 16777619;
        _state = (_state + (uint)variant * 2654435761) | 1;
    }

    /// <summary>From -1 to 1.</summary>
    public float Signed()
    {
        _state ^= _state << 13;
        _state ^= _state >> 17;
        _state ^= _state << 5;
        return (int)_state / 2147483648f;
    }

    /// <summary>From 0 to 1.</summary>
    public float Share() => (Signed() + 1) / 2;
}
