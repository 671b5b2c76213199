using System.Text.Json;
using static Zarvel.Content.TutorialSteps;

namespace Zarvel.Content;

/// <summary>
/// Makes the tutorials of a menu, room or screen from tutorial-texts.json. None locks anything: a hint ends when it is followed,
/// when what it points at is covered or gone, or when its time is up.
/// </summary>
public static class MenuTutorials
{
    public const string Key = "TutorialStarters";

    const float PauseAfterwards = 1;

    /// <summary>The starter of a place, on an object that holds all its tutorials.</summary>
    public static TutorialStarter Starter(string place) => Fill(new TutorialStarter(), place);

    /// <summary>For a screen: it starts as the screen opens, and ends with it.</summary>
    public static TutorialStarter OnOpening(string place) => Fill(new TutorialStarter { _runAtStart = true }, place);

    public static TutorialStarter Shop() => Fill(new ShopTutorialStarter { _runAtStart = false }, "Shop");

    public static Widget FirstMatchReward(ScreenTexts texts) => new Dialog
    {
        new Label(Theme.H1, texts["Title"]),
        new Label(Theme.Body.Sized(28), texts["Text"], wrap: true),
        new Row(main: Side.End) { Kit.Main(texts["Close"]).Holding(new ActivityBackButton(), new EnterKeyButton()) },
    };

    static TutorialStarter Fill(TutorialStarter starter, string place)
    {
        var cards = new Canvas("Hints", CanvasOrder.TutorialHints);
        var group = new SceneObject($"{place} Tutorials")
        {
            starter, new TutorialGroup(place), new TutorialStarterEventHandler { _identifier = place }, cards,
        };
        starter.tutorials = [.. Values.Named<Tutorial[]>(place, Key).Select(tutorial => Item(tutorial, place, group, cards))];
        return starter;
    }

    static TutorialStarterItem Item(Tutorial tutorial, string place, SceneObject group, Canvas cards)
    {
        var id = tutorial.TutorialIdentifier;
        var path = $"{Key}.{place}.{id}";
        if (typeof(TutorialAvaialbility).GetProperty(id) is null)
            throw new DataException(TutorialSteps.File, path, $"this is none of {nameof(TutorialIds)}, so it would never start.");

        var sequence = new TutorialSequence { _runAtStart = false };
        var holder = group.Add(new SceneObject(id) { sequence, new TutorialIdentifier(id) });
        holder.Active = false;
        foreach (var (index, hint) in tutorial.Hints.Index())
        {
            var then = index == tutorial.Hints.Length - 1 ? Ending(tutorial, place) : [];
            Under(holder, Steps(hint, $"{id} {index + 1}", $"{path}.Hints[{index}]", cards, then));
        }

        // Who has opened a screen instead of following the hint must not get what the menu has queued on top of it.
        Under(holder, [new TutorialWaitForEmptyActivityStackStep()]);

        return new TutorialStarterItem(id, sequence)
        {
            Enabled = tutorial.Enabled,
            PreviousTutorialIdentifier = tutorial.PreviousTutorialIdentifier,
            AllConditionsMustBeTrue = tutorial.AllConditionsMustBeTrue,
            PreConditions = Array.ConvertAll(tutorial.PreConditions, json =>
                group.Add(Values.Make<TutorialCondition>(json, TutorialSteps.File, $"{path}.PreConditions"))),
        };
    }

    /// <summary>Whatever the menu has queued must wait until the player is back from where he was sent, or has left for good.</summary>
    static TutorialStep[] Ending(Tutorial tutorial, string place)
    {
        TutorialStep[] rest = [new TutorialWaitForEmptyActivityStackStep(), Wait(PauseAfterwards)];
        return tutorial.StartsNext ? [.. rest, new TutorialStarterStartNextEventStep { _identifier = place }] : rest;
    }

    /// <param name="then">What follows only if the hint was followed.</param>
    static IEnumerable<TutorialStep> Steps(Hint hint, string id, string path, Canvas cards, TutorialStep[] then)
    {
        var card = HintCards.Remark(id, hint.Text, out var label).SceneObject;
        cards.SceneObject.Add(card);
        var (before, after) = (Read(hint.Before, $"{path}.Before"), Read(hint.After, $"{path}.After"));
        var until = hint.Until is { } json
            ? Values.Make<TutorialStep>(json, TutorialSteps.File, $"{path}.Until")
            : new TutorialWaitForTutorialButtonStep { _buttonIdentifiers = [hint.Target ?? throw NothingToWaitFor(path)] };
        if (hint.Target is { } target)
            return [.. before, PointAt(target, hint, card, until, then), .. after];

        TutorialStep[] name = hint.Text.Contains("{0}") ? [new TutorialFormatTextWithUserNameStep { _label = label }] : [];
        return [.. before, Show(card), .. name, until, Hide(card), .. after, .. then];
    }

    /// <summary>The finger and the card come with the target, and go with it at the latest.</summary>
    static TutorialStep PointAt(string target, Hint hint, SceneObject card, TutorialStep until, TutorialStep[] then)
    {
        card.Add(new UITutorialHintPlacer { _targetIdentifier = target, _coveredIdentifier = hint.Covers });
        TutorialStep[] pointing =
        [
            new TutorialShowFingerStep { _targetIdentifier = target, fingerKind = hint.Finger },
            Show(card),
            FirstOf(
                (until, [.. PutAway(), .. then]),
                (new WaitForWidgetInViewStep { _targetIdentifier = target, _invert = true }, PutAway()),
                (Wait(hint.GiveUpAfter), PutAway())),
        ];
        var found = new WaitForWidgetInViewStep { _targetIdentifier = target };
        return FirstOf((found, pointing), (Wait(hint.AppearsWithin), []));

        TutorialStep[] PutAway() => [Hide(card), new TutorialHideFingerStep()];
    }

    static DataException NothingToWaitFor(string path) => new(TutorialSteps.File, path, "a hint needs a \"Target\" or an \"Until\".");

    sealed record Tutorial
    {
        public required string TutorialIdentifier { get; init; }
        public bool Enabled { get; init; } = true;
        public string PreviousTutorialIdentifier { get; init; } = "";
        public bool AllConditionsMustBeTrue { get; init; } = true;
        public JsonElement[] PreConditions { get; init; } = [];
        public required Hint[] Hints { get; init; }

        /// <summary>Who follows its last hint gets the next tutorial that is due; who does not is left in peace.</summary>
        public bool StartsNext { get; init; }
    }

    sealed record Hint
    {
        /// <summary>"{0}" is the player's name, <c>{Slide}</c> that action's key.</summary>
        public required string Text { get; init; }

        /// <summary>The identifier of the widget that the finger points at.</summary>
        public string? Target { get; init; }

        /// <summary>The identifier of a widget that the card may lie on, where beside its target it would hide what matters.</summary>
        public string? Covers { get; init; }

        /// <summary>The hand hangs to the right below its tip, or to the left when that points to the upper right.</summary>
        public UITutorialFingerController.FingerKind Finger { get; init; }

        /// <summary>The step that ends the hint; without one, a click on the target does.</summary>
        public JsonElement? Until { get; init; }

        /// <summary>Seconds after which a target that has not come into view is given up, with its hint.</summary>
        public float AppearsWithin { get; init; } = 3;

        public float GiveUpAfter { get; init; } = 15;
        public JsonElement[] Before { get; init; } = [];
        public JsonElement[] After { get; init; } = [];
    }
}
