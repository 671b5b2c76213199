namespace Zarvel.Engine;

/// <summary>The components that asked for one kind of step, in the order of their creation.</summary>
sealed class StepList<T>(int bit, Action<T> step) where T : class
{
    readonly List<(Component Component, T Step)> _entries = [];
    readonly List<(Component Component, T Step)> _joining = [];

    public void Offer(Component component)
    {
        if (component is not T wanted || (component.Listed & bit) != 0)
            return;
        component.Listed |= bit;
        _joining.Add((component, wanted));
    }

    public void Run()
    {
        AdmitJoining();
        var kept = 0;
        for (var i = 0; i < _entries.Count; i++)
        {
            var (component, wanted) = _entries[i];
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
                step(wanted);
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
