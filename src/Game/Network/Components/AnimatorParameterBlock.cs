namespace Zarvel.Game.Network;

/// <summary>An animator's parameters on the wire: a 64-bit mask, then the values whose bits are set. Triggers travel as calls.</summary>
sealed class AnimatorParameterBlock(Animator animator)
{
    /// <summary>Floats that have drifted less than this from what was last sent count as unchanged.</summary>
    public const float Tolerance = 0.001f;

    readonly AnimatorParameter[] _parameters = [.. animator.Parameters.Where(parameter => !parameter.DrivenByCurve)];
    readonly double[] _lastSent = new double[Animator.MaxParameters];

    /// <summary>False when nothing had changed.</summary>
    public bool WriteChanged(WireWriter writer)
    {
        ulong mask = NextDirtyBits();
        Write(writer, mask);
        return mask != 0;
    }

    public void WriteAll(WireWriter writer) => Write(writer, ulong.MaxValue);

    /// <summary>A disabled animator takes none of the values.</summary>
    public void ReadParameters(WireReader reader)
    {
        ulong mask = reader.ReadULong();
        for (int i = 0; i < _parameters.Length && animator.Enabled; i++)
        {
            if ((mask >> i & 1) == 0)
                continue;

            int hash = _parameters[i].Hash;
            switch (_parameters[i].Kind)
            {
                case ParameterKind.Int: animator.SetInteger(hash, reader.ReadInt()); break;
                case ParameterKind.Float: animator.SetFloat(hash, reader.ReadFloat()); break;
                case ParameterKind.Bool: animator.SetBool(hash, reader.ReadBool()); break;
            }
        }
    }

    ulong NextDirtyBits()
    {
        ulong mask = 0;
        for (int i = 0; i < _parameters.Length; i++)
        {
            double value = _parameters[i].Kind switch
            {
                ParameterKind.Float => animator.GetFloat(_parameters[i].Hash),
                ParameterKind.Trigger => 0,
                _ => (double)animator.GetInteger(_parameters[i].Hash),
            };
            if (Math.Abs(value - _lastSent[i]) > Tolerance)
            {
                _lastSent[i] = value;
                mask |= 1ul << i;
            }
        }

        return mask;
    }

    void Write(WireWriter writer, ulong mask)
    {
        writer.WriteULong(mask);
        for (int i = 0; i < _parameters.Length; i++)
        {
            if ((mask >> i & 1) == 0)
                continue;

            int hash = _parameters[i].Hash;
            switch (_parameters[i].Kind)
            {
                case ParameterKind.Int: writer.WriteInt(animator.GetInteger(hash)); break;
                case ParameterKind.Float: writer.WriteFloat(animator.GetFloat(hash)); break;
                case ParameterKind.Bool: writer.WriteBool(animator.GetBool(hash)); break;
            }
        }
    }
}
