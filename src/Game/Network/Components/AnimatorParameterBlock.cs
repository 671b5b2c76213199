namespace Zarvel.Game.Network;

/// <summary>An animator's parameters on the wire: a 64-bit mask, then the values whose bits are set. Triggers travel as calls.</summary>
sealed class AnimatorParameterBlock(Animator animator)
{
    /// <summary>Floats that have drifted less than this from what was last sent count as unchanged.</summary>
    public const float Tolerance = 0.001f;

    readonly AnimatorParameter[] _parameters = [.. animator.Parameters.Where(parameter => !parameter.DrivenByCurve)];

    // Nothing is known of the receivers at first, so the first block carries the zeros too.
    readonly double[] _lastSent = [.. Enumerable.Repeat(double.PositiveInfinity, Animator.MaxParameters)];

    /// <summary>False when nothing had changed.</summary>
    public bool WriteChanged(WireWriter writer)
    {
        var mask = NextDirtyBits();
        Write(writer, mask);
        return mask != 0;
    }

    public void WriteAll(WireWriter writer) => Write(writer, ulong.MaxValue);

    /// <summary>
    /// A disabled animator takes the values too: no change is sent twice, and a dead fighter's would be lost for his next life.
    /// </summary>
    public void ReadParameters(WireReader reader)
    {
        var mask = reader.ReadULong();
        for (var i = 0; i < _parameters.Length; i++)
        {
            if ((mask >> i & 1) == 0)
                continue;

            var hash = _parameters[i].Hash;
            switch (_parameters[i].Kind)
            {
                case ParameterKind.Int:
                    animator.SetInteger(hash, reader.ReadInt());
                    break;
                case ParameterKind.Float:
                    animator.SetFloat(hash, reader.ReadFloat());
                    break;
                case ParameterKind.Bool:
                    animator.SetBool(hash, reader.ReadBool());
                    break;
            }
        }

        reader.ExpectEnd();
    }

    ulong NextDirtyBits()
    {
        ulong mask = 0;
        for (var i = 0; i < _parameters.Length; i++)
        {
            var (kind, hash) = (_parameters[i].Kind, _parameters[i].Hash);
            var value = kind == ParameterKind.Float ? animator.GetFloat(hash) : (double)animator.GetInteger(hash);
            if (kind != ParameterKind.Trigger && Math.Abs(value - _lastSent[i]) > Tolerance)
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
        for (var i = 0; i < _parameters.Length; i++)
        {
            if ((mask >> i & 1) == 0)
                continue;

            var hash = _parameters[i].Hash;
            switch (_parameters[i].Kind)
            {
                case ParameterKind.Int:
                    writer.WriteInt(animator.GetInteger(hash));
                    break;
                case ParameterKind.Float:
                    writer.WriteFloat(animator.GetFloat(hash));
                    break;
                case ParameterKind.Bool:
                    writer.WriteBool(animator.GetBool(hash));
                    break;
            }
        }
    }
}
