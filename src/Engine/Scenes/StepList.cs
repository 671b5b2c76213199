namespace Zarvel.Engine;

/// <summary>The components that asked for one kind of step, in the order of their creation.</summary>
/// <param name="stepOf">Looks a component's step up once, as that costs more than many a step.</param>
sealed class StepList<T>(int bit, Func<T, Action> stepOf) where T : class
{
    readonly List<(Component Component, Action Step)> _entries = [];
    readonly List<(Component Component, Action Step)> _joining = [];

    public void Offer(Component component)
    {
        if (component is not T wanted || (component.Listed & bit) != 0)
            return;
        component.Listed |= bit;
        _joining.Add((component, component.Steps[BitOperations.Log2((uint)bit)] ??= stepOf(wanted)));
    }

    public void Run()
    {
        AdmitJoining();
        var kept = 0;
        for (var i = 0; i < _entries.Count; i++)
        {
            var (component, step) = _entries[i];
            if (!component.IsLive)
            {
                component.Listed &= ~bit;
                continue;
            }

            if (kept != i)
                _entries[kept] = _entries[i];
            kept++;
            try
            {
                step();
            }
            catch (Exception error)
            {
                Log.Exception(error, component);
            }
        }
        _entries.RemoveRange(kept, _entries.Count - kept);
    }

    void AdmitJoining()
    {
        foreach (var entry in _joining)
        {
            var place = _entries.Count;
            while (place > 0 && _entries[place - 1].Component.Serial > entry.Component.Serial)
                place--;
            _entries.Insert(place, entry);
        }
        _joining.Clear();
    }
}
