namespace Zarvel.Content;

/// <summary>The cards on which tutorials speak. All begin hidden; a step shows them.</summary>
static class HintCards
{
    const float StationWidth = 820;
    const float BelowTheScore = 150;

    static readonly Look Card = Theme.Card.Edge(Theme.Volt, 2.5f);

    /// <summary>What to do at a station of the onboarding yard.</summary>
    public static Widget Task(string id, string count, YardHint hint, float helpAfterSeconds) => Station(Card).Holding(
        new Row(16) { new Label(Theme.H2.Sized(38), hint.Title), Kit.Spacer(), new Label(Theme.H3.Coloured(Theme.Low), count) },
        new Label(Theme.Strong.Sized(30), wrap: true).As(out var text),
        new Label(Theme.Body.Sized(26).Coloured(Theme.Cyan), hint.Help, wrap: true).As(out var help),
        new UITutorialHint
        {
            Id = id, _text = text, _words = scheme => KeyMap.InText(hint.WordsFor(scheme)),
            _help = help, _helpAfterSeconds = helpAfterSeconds,
        });

    /// <summary>The praise after a station, and the way on.</summary>
    public static Widget Passed(string id, string praise, string next) => Station(Card.Edge(Theme.Green, 2.5f)).Holding(
        new Row(14) { new Icon(Icons.Check, 36, Theme.Green), new Label(Theme.H2.Sized(38), praise) },
        new Label(Theme.Strong.Sized(30), wrap: true).As(out var text),
        new UITutorialHint { Id = id, _text = text, _words = _ => next, _sound = "Zone.Captured" });

    /// <summary>One sentence over a menu, at the top unless something moves it.</summary>
    public static Widget Remark(string id, string words, out Label text) =>
        new Panel(Card, At.Top(BelowTheScore, 540) with { Pivot = new(0.5f) }, Flow.Column, pad: 24)
        {
            new Label(Theme.Strong.Sized(30), wrap: true, align: Side.Centre).As(out text),
            new UITutorialHint { Id = id, _text = text, _words = _ => KeyMap.InText(words) },
        }.Hidden();

    /// <summary>The notes that go with a finger on the aiming panel.</summary>
    public static Widget ShootingNotes(bool singleFire, IReadOnlyDictionary<string, string> words)
    {
        var notes = new Widget(At.Fill()).Hidden();
        var (hold, drag) = (Note("Hold", follows: false), Note("Drag", follows: true));
        return notes.Holding(singleFire
            ? new UITutorialShootingSingleFire
            {
                _holdTutorialElement = hold, _dragTutorialElement = drag, _releaseTutorialElements = Note("Release", follows: true),
            }
            : new UITutorialShootingFullAuto { _holdTutorialElement = hold, _dragTutorialElement = drag });

        UITutorialShootingFullAuto.ShootingTutorialElement Note(string name, bool follows)
        {
            var note = new Widget(At.Centre(0, 0, x: 400, y: -160))
            {
                new Panel(Theme.Ring(4), At.Centre(110, 110)) { Colour = Theme.Volt },
                new Label(Theme.H3.Haloed(), words[name], At.Bottom(70)),
            };
            notes.Add(note);
            return new(note, follows ? note : null);
        }
    }

    static Panel Station(Look look) =>
        new Panel(look, At.Top(BelowTheScore, StationWidth), Flow.Column, gap: 6, pad: (32, 18)).Hidden();
}
