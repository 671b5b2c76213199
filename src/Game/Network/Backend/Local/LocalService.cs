namespace Zarvel.Game.Network;

/// <summary>A stand-in for an online service, which can be told to answer late, with an error or never.</summary>
/// <typeparam name="TCalls">A flag for each of its calls.</typeparam>
public abstract class LocalService<TCalls> where TCalls : struct, Enum
{
    readonly List<(double Due, Action Deliver)> _answers = [];

    protected LocalService() => App.Current.On(Stage.Tasks, DeliverDueAnswers);

    /// <summary>Real seconds until an answer comes; with infinity none ever does.</summary>
    public float Delay { get; set; } = 0.1f;

    /// <summary>The calls that answer with an error.</summary>
    public TCalls Failing { get; set; }

    /// <summary>The calls that get lost on the way.</summary>
    public TCalls Silent { get; set; }

    protected void Answer(TCalls call, Action<BackendError> onError, Action succeed)
    {
        if (!Silent.HasFlag(call))
            _answers.Add((Time.RealNow + Delay, Failing.HasFlag(call) ? Refuse : succeed));

        void Refuse() => onError(new BackendError($"The backend refused {call}."));
    }

    void DeliverDueAnswers()
    {
        for (var i = 0; i < _answers.Count; i++)
        {
            if (_answers[i].Due > Time.RealNow)
                continue;

            var deliver = _answers[i].Deliver;
            _answers.RemoveAt(i--);
            deliver();
        }
    }
}
