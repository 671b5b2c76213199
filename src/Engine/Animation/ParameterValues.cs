using System.Runtime.CompilerServices;

namespace Zarvel.Engine;

/// <summary>The values of an animator's parameters, found by hash in a small open table since dozens are written each frame.</summary>
sealed class ParameterValues
{
    const int Slots = 2 * Animator.MaxParameters;

    readonly Slot[] _slots = new Slot[Slots];
    Slot _unknown;

    public ParameterValues(IReadOnlyList<AnimatorParameter> parameters, ParameterValues? before = null)
    {
        if (parameters.Count > Animator.MaxParameters)
            throw new ArgumentException($"An animator holds at most {Animator.MaxParameters} parameters, not {parameters.Count}.");

        foreach (var parameter in parameters)
        {
            var index = IndexOf(parameter.Hash);
            var kept = before is not null && before._slots[before.IndexOf(parameter.Hash)].Hash == parameter.Hash;
            _slots[index] = kept ? before![parameter.Hash] : new Slot { Hash = parameter.Hash, Value = parameter.Initial };
        }
    }

    /// <summary>An unknown parameter reads as 0 and forgets what is written to it.</summary>
    public ref Slot this[int hash]
    {
        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        get
        {
            ref var slot = ref _slots[IndexOf(hash)];
            if (slot.Hash != 0)
                return ref slot;

            _unknown = default;
            return ref _unknown;
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    int IndexOf(int hash)
    {
        var index = hash & (Slots - 1);
        while (_slots[index].Hash != hash && _slots[index].Hash != 0)
            index = (index + 1) & (Slots - 1);
        return index;
    }

    /// <summary>One value. A double holds floats and integers alike without loss.</summary>
    public struct Slot
    {
        public int Hash;
        public double Value;
    }
}
