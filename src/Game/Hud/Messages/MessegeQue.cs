namespace Zarvel.Game.Hud;

/// <summary>Something that waits in a <see cref="MessegeQue"/>.</summary>
public interface IMessege
{
    /// <summary>The lower, the earlier it is shown.</summary>
    int Priority();
}

/// <summary>Shows messages one at a time. Those that come meanwhile are collected for a moment, so the weightiest is next.</summary>
public sealed class MessegeQue(float bufferTimer, float waitForNextMessage)
{
    readonly List<IMessege> _buffer = [];
    readonly List<IMessege> _messeges = [];
    readonly float _bufferTimer = bufferTimer, _waitForNextMessage = waitForNextMessage;
    float _currentBufferTimer = bufferTimer, _currentWaitForNextMessege = waitForNextMessage;
    bool _iShowingMessage;

    public event Action<IMessege>? OnShowMessegeEvent;

    public void ScheduleMessage(IMessege message)
    {
        _buffer.Add(message);
        if (!_iShowingMessage)
        {
            MergeBuffer();
            SelectNext();
        }
        else if (_currentBufferTimer <= 0)
        {
            _currentBufferTimer = _bufferTimer;
        }
    }

    public void Tick()
    {
        _currentBufferTimer -= Time.Delta;
        if (_currentBufferTimer <= 0)
            MergeBuffer();
        if (_currentWaitForNextMessege >= 0)
            _currentWaitForNextMessege -= Time.Delta;
        if (_currentWaitForNextMessege <= 0)
            SelectNext();
        if (_currentWaitForNextMessege <= 0)
            _iShowingMessage = false;
    }

    /// <summary>Forgets all that waits. What is shown already stays.</summary>
    public void StopQue()
    {
        (_currentBufferTimer, _currentWaitForNextMessege, _iShowingMessage) = (0, 0, false);
        _messeges.Clear();
        _buffer.Clear();
    }

    /// <summary>Each goes behind all that are at least as weighty, so equals keep their order.</summary>
    void MergeBuffer()
    {
        _currentBufferTimer = 0;
        foreach (var message in _buffer)
        {
            var place = _messeges.Count;
            while (place > 0 && _messeges[place - 1].Priority() > message.Priority())
                place--;
            _messeges.Insert(place, message);
        }
        _buffer.Clear();
    }

    void SelectNext()
    {
        if (_messeges is not [var next, ..])
            return;

        _messeges.RemoveAt(0);
        (_currentWaitForNextMessege, _iShowingMessage) = (_waitForNextMessage, true);
        OnShowMessegeEvent?.Invoke(next);
    }
}
