/*
 * Turns the yard script into one object that holds a segment with its steps for each station and,
 * from the second station on, the trigger that leads to it. Create makes the segments and triggers
 * first, then has Steps fill the stations in turn, the last step of each showing the next trigger.
 * All cards lie on one canvas. Props of the same YardGrounds must have run before, because the
 * doors are looked up here.
 */
using static Zarvel.Content.TutorialSteps;

namespace Zarvel.Content;

/// <summary>Makes the onboarding yard's segments, with their cards and triggers, for one of the two kinds of controls.</summary>
sealed class YardCourse(YardScript script, Room room, YardGrounds grounds, bool buttonless)
{
    readonly Canvas _cards = new("Hints", CanvasOrder.Hud + 1);
    /// <summary>
    /// The cards on show at the end of the steps made so far. The list lives on between stations,
    /// so that the first card of station 2 takes away the praise of station 1; Steps must therefore
    /// be called in playing order.
    /// </summary>
    readonly List<SceneObject> _shownCards = [];

    public SceneObject Create()
    {
        var course = new SceneObject(buttonless ? "Buttonless" : "Classic") { _cards };
        TutorialSegment[] segments = [.. script.Segments.Select(_ => new TutorialSegment())];

        // A station's trigger is armed only by the station before, so that none is ever taken out of turn.
        SceneObject[] triggers = [.. script.Segments.Zip(segments, Trigger)];
        foreach (var (index, lesson) in script.Segments.Index())
        {
            var place = course.Add(new SceneObject($"{lesson.Segment} Segment") { segments[index] });
            // With 3 stations, index 0 takes trigger 1, index 1 takes trigger 2, and index 2 skips
            // all three and arms nothing.
            Under(place, Steps(index, armed: [.. triggers.Skip(index + 1).Take(1)]));
            segments[index].States = grounds.DoorOf(StationOf(lesson)) is { } door ? [new(door)] : [];
            if (index == 0)
                place.Add(new OnStarGameTutorialTrigger());
            else
                course.Add(triggers[index]);
        }
        return course;
    }

    RoomStation StationOf(YardSegment lesson) => Array.Find(room.Stations, station => station.Name == lesson.Segment)
        ?? throw new DataException(TutorialSteps.File, YardScript.Key, $"rooms/{room.Name}.json has no station \"{lesson.Segment}\".");

    SceneObject Trigger(YardSegment lesson, TutorialSegment segment)
    {
        var trigger = YardGrounds.Trigger(new SceneObject($"{lesson.Segment} Trigger") { Active = false }, StationOf(lesson).Trigger);
        trigger.Add(new TutorialTrigger { Segment = segment });
        return trigger;
    }

    List<TutorialStep> Steps(int index, SceneObject[] armed)
    {
        var lesson = script.Segments[index];
        var station = StationOf(lesson);
        var place = $"{YardScript.Key}.Segments[{index}]";
        List<TutorialStep> steps = [.. Read(lesson.Before, $"{place}.Before")];
        foreach (var (number, hint) in lesson.Hints.Index())
        {
            var count = $"{index + 1} / {script.Segments.Length}";
            var card = HintCards.Task($"{lesson.Segment} {number + 1}", count, hint, script.HelpAfterSeconds);
            steps.AddRange(TurnTo([card, .. NotesOf(hint)]));
            steps.AddRange(Read(hint.Steps, $"{place}.Hints[{number}].Steps"));
        }

        steps.AddRange(TurnTo([HintCards.Passed($"{lesson.Segment} passed", lesson.Passed, lesson.GoOn ?? script.GoOn)]));
        // The zone is addressed by the name that ZoneName gives, so the station's number has to be
        // the zone's index in the room, counted from 0.
        steps.Add(new TutorialTriggerEventsStep { _event = [new(YardGrounds.ZoneName(station.Zone), nameof(TutorialZone.Capture))] });
        steps.Add(new AnalyticsTutorialStep { _tutorialName = YardScript.Key, _step = index + 1 });
        steps.AddRange(Read(lesson.After, $"{place}.After"));
        steps.Add(Hide(grounds.DoorOf(station) is { } door ? [door] : []));
        steps.Add(Show(armed));

        // Looks only at steps directly in this list, not at those held by another step. The area
        // goes on the step's own object, which Under then reuses, since ObjectOf returns an object
        // that is already there.
        foreach (var visit in steps.OfType<WaitForObjectToEnterTriggerTutorialStep>())
            GiveArea(visit, station, place);
        return steps;
    }

    Widget[] NotesOf(YardHint hint) => buttonless && hint.ShootingNotes != YardHint.Notes.None
        ? [HintCards.ShootingNotes(hint.ShootingNotes == YardHint.Notes.SingleFire, script.ShootingNotes)]
        : [];

    /// <summary>The steps that put these cards in the place of those before.</summary>
    TutorialStep[] TurnTo(Widget[] cards)
    {
        // Has to copy the list before it is cleared, or the old cards would stay on show. At the
        // first call it hides nothing.
        var hide = Hide([.. _shownCards]);
        _cards.Add(cards);
        _shownCards.Clear();
        _shownCards.AddRange(cards.Select(card => card.SceneObject));
        return [hide, Show([.. _shownCards])];
    }

    static void GiveArea(TutorialStep visit, RoomStation station, string place)
    {
        var area = station.Area ?? throw new DataException(TutorialSteps.File, place, $"the station {station.Name} needs an \"Area\".");
        var holder = YardGrounds.Trigger(ObjectOf(visit), area);
        holder.Add(new TutorialArea(holder.Need<Collider>()));
    }
}
