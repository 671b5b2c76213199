using System.Runtime.CompilerServices;

namespace Zarvel.Testing;

/// <summary>Several apps that are stepped in turn and talk over real sockets on this machine.</summary>
public class TestNetwork : IDisposable
{
    const float Rate = 45;

    readonly List<TestApp> _apps = [];
    readonly HashSet<TestApp> _frozen = [];
    readonly List<LossyRelay> _relays = [];
    readonly List<string> _expected = [];

    public IEnumerable<string> Errors => _apps.SelectMany(app => app.Errors);

    public T Add<T>(T app) where T : TestApp
    {
        app.Expect([.. _expected]);
        _apps.Add(app);
        return app;
    }

    /// <summary>Allows these errors in all apps, also in those that are added later.</summary>
    public void Expect(params string[] parts)
    {
        _expected.AddRange(parts);
        _apps.ForEach(app => app.Expect(parts));
    }

    public void Remove(TestApp app)
    {
        _apps.Remove(app);
        app.Dispose();
    }

    /// <summary>The app stands still from now on, without a word to the others, as if it had crashed.</summary>
    public void Freeze(TestApp app) => _frozen.Add(app);

    public LossyRelay AddRelay(int serverPort, float delay, float loss)
    {
        _relays.Add(new LossyRelay(serverPort, delay, loss));
        return _relays[^1];
    }

    public void Step(int frames = 1)
    {
        for (; frames > 0; frames--)
        {
            foreach (var app in _apps.Where(app => !_frozen.Contains(app)))
                app.App.Step(1 / Rate);
            foreach (var relay in _relays)
                relay.Step(1 / Rate);

            // Apps that resend by the wall clock, as the real program does, must not outrun it.
            if (_relays.Count > 0 && _apps.Exists(app => !app.App.Setup.ResendsEveryFrame))
                Thread.Sleep(TimeSpan.FromSeconds(1 / Rate));
        }
    }

    public void Run(float seconds) => Step((int)MathF.Ceiling(seconds * Rate));

    /// <summary>Returns the seconds that it took.</summary>
    public float RunUntil(Func<bool> holds, float seconds = 30, [CallerArgumentExpression(nameof(holds))] string what = "")
    {
        var frames = 0;
        for (; !holds(); frames++)
        {
            if (frames > seconds * Rate)
                throw new TimeoutException($"Not within {seconds} s: {what}\n{string.Join('\n', Errors.Distinct().Take(3))}");
            Step();
        }

        return frames / Rate;
    }

    public void Dispose()
    {
        // All sockets are closed before the first app tells its errors.
        _apps.ForEach(app => app.App.Dispose());
        _relays.ForEach(relay => relay.Dispose());
        _apps.ForEach(app => app.Dispose());
        GC.SuppressFinalize(this);
    }
}
