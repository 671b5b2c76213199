/*
 * Assembles the league display: four groups of totems, the camera, the films and the controllers
 * that run them. Positions come from the room "league-display", whose things are named after a
 * group and a part. Create makes the films before the manager they report to, then the groups, and
 * at last gathers everything under one object. Within a group, each tier's timeline is an inactive
 * object whose TotemGrowth plays once it is enabled.
 */
namespace Zarvel.Content;

/// <summary>The totems on the menu's pitch with their trophies, and the camera and the films that show them.</summary>
static class LeagueDisplay
{
    /// <summary>
    /// Together with the thing's own height this sets where a trophy stand goes.
    /// </summary>
    const float PlatformHeight = 0.24f;
    const float TrophyScale = 0.65f;
    const float StandHeight = 0.08f;

    static Room Pitch => Room.Named("league-display");

    public static SceneObject Create()
    {
        // Declared first because the films' callbacks capture the variable. They read it when a
        // film ends, not when it is created, so it only has to be assigned by then.
        LeagueDisplayManager manager = null!;
        var camera = Pitch.Camera("Display").Create(active: false, blendSeconds: 0);
        // An empty widget over the whole screen, one step above the menu, which catches the
        // pointer before the menu can.
        var blocking = new Canvas("LeagueDisplayBlock", CanvasOrder.Menu + 1) { new Widget(At.Fill()) { RayTarget = true } };
        var films = new LeagueTimelineController
        {
            _timelines = [Film("SubtimeLine 0")], TutorialTimeline = Film("TutorialTimeline"), OutTimeLine = Film("OutTimeLine"),
        };
        var main = new LeagueDisplayTimeLineController { LeagueTimeline = [films] };
        manager = new LeagueDisplayManager
        {
            _blockingCanvas = blocking.SceneObject, _mainTimeLineController = main, _leagueCameraController = new() { Camera = camera },
            _league_1 = League("_league_1", LeagueType.StreetBraggers, camera),
            _league_eliminations_2 = League("_league_eliminations_2", LeagueType.CityOpen, camera),
            _league_2 = League("_league_2", null, camera),
            _league_eliminations_3 = League("_league_eliminations_3", LeagueType.MasterLeague, camera),
        };
        // Added only now because it needs the totems that the groups have just made. They are
        // listed from the last league back to the first, and the group without a league is left
        // out.
        films.TutorialTimeline.Add(new TotemParade
        {
            _totems = [.. manager._league_eliminations_3._totems, .. manager._league_eliminations_2._totems, .. manager._league_1._totems],
        });
        return new SceneObject("LeagueDisplay")
        {
            manager, manager._leagueCameraController, camera, blocking,
            manager._league_1, manager._league_eliminations_2, manager._league_2, manager._league_eliminations_3,
            new SceneObject("Timelines") { main, new SceneObject("League") { films, films._timelines[0], films.TutorialTimeline } },
            films.OutTimeLine,
        };

        SceneObject Film(string name) => Pitch.Film(name).Create(camera, () => manager.OnMainTimeLineEnded());
    }

    /// <param name="type">None for the platform that no league uses.</param>
    static LeagueDisplayTotemController League(string group, LeagueType? type, VirtualCamera camera)
    {
        var root = new SceneObject(group);
        var (names, rewards) = (root.Add(Place("name")), root.Add(Place("reward")));
        // The things are numbered from 0, as in "_league_1 0". Tier reads totems[1] and totems[2],
        // so SubLeagues must be at least 3.
        LeagueTotem[] totems = [.. Enumerable.Range(0, RankingCard.SubLeagues).Select(i => root.Add(Totem(Thing($"{i}"))))];
        // The third timeline is an empty object, since growing out of tier 3 would need totems[3].
        return root.Add(new LeagueDisplayTotemController
        {
            _totems = totems, _tier1Timeline = Tier(1), _tier2Timeline = Tier(2), _tier3Timeline = root.Add(new SceneObject("Tier3")),
            _tier1Name = Model(names, "TierName1"), _tier2Name = Model(names, "TierName2"), _tier3Name = Model(names, "TierName3"),
            _goldReward = Model(rewards, "MedalGold"), _silverReward = Model(rewards, "MedalSilver"),
            _bronzeReward = Model(rewards, "MedalBronze"),
        });

        // A name missing from the room stops the build with an error that tells which one, instead
        // of leaving a hole in the display.
        RoomThing Thing(string part) => Array.Find(Pitch.Things, thing => thing.Name == $"{group} {part}")
            ?? throw new DataException("rooms/league-display.json", nameof(Pitch.Things), $"there is no \"{group} {part}\".");

        SceneObject Place(string part) => Thing(part).Hold(new SceneObject());

        // Leaving a tier makes the totem of the next one grow.
        SceneObject Tier(int left)
        {
            // It must start inactive, because TotemGrowth begins to play as soon as it is enabled.
            var timeline = root.Add(new SceneObject($"Tier{left}") { Active = false });
            timeline.Add(new TotemGrowth
            {
                _grown = totems[left], _left = totems[left - 1], _name = names, _reward = rewards, _camera = camera,
                _caption = timeline.Add(Caption(type, left)), _sound = timeline.Add(GameSounds.For("_totemSoundEmitter")),
            });
            return timeline;
        }
    }

    static LeagueTotem Totem(RoomThing thing)
    {
        var holder = thing.Hold(Models.Thing(thing.Model));
        // Subtracting the thing's own height evens out the stands: a thing at 0.1 gets an offset
        // of 0.14, one at 0 gets 0.24.
        var place = ShapeLibrary.Thing(thing.Model).Trophy with { Y = PlatformHeight - thing.At.Y };
        var stand = holder.Add(new SceneObject("Stand") { LocalPosition = place, LocalScale = new(TrophyScale) });
        var unlocked = Model(stand, "TrophyStandUnlocked");
        // The cups hang below the unlocked stand, so they are shown, hidden and scaled along with
        // it. The height is shrunk by TrophyScale too, from 0.08 to about 0.05.
        var top = unlocked.Add(new SceneObject("Trophy") { LocalPosition = Vector3.Up * StandHeight });
        return holder.Add(new LeagueTotem
        {
            _trophiesUnlocked = unlocked, _trophiesLocked = Model(stand, "TrophyStandLocked"),
            _gold = Model(top, "CupGold"), _silver = Model(top, "CupSilver"), _bronze = Model(top, "CupBronze"),
        });
    }

    static Canvas Caption(LeagueType? type, int tier)
    {
        var league = type is null ? "" : Values.Get<LeagueAndTournamentNamesSO>().Get(type.Value);
        // With no type, no entry equals null, so the name is empty like the league's. A league
        // without an entry also gets an empty name, but an entry needs at least three names, as
        // tiers 1 and 2 are read by index.
        var name = Array.Find(Values.Get<TierNames[]>("LeagueDisplayTierNames"), names => names.LeagueType == type)?.Names[tier] ?? "";
        return new("Caption", CanvasOrder.Menu + 1)
        {
            new Column(4, At.Top(56), cross: Side.Centre)
            {
                new Label(Theme.H2.Coloured(Theme.Volt).Haloed(), league),
                new Label(Theme.Mega.Sized(104).Haloed(), name),
            },
        };
    }

    static SceneObject Model(SceneObject parent, string name) => parent.Add(Models.Thing(name));

    sealed record TierNames(LeagueType LeagueType, string[] Names);
}
