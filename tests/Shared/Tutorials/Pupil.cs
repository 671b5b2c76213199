namespace Zarvel.Testing;

/// <summary>
/// A newcomer in the onboarding yard, with keys and mouse. He does what the card on the screen says, from wherever he stands,
/// and nothing else: he presses no key that a card has not named, and turns only to point at what he shall shoot, until a card adds its help.
/// </summary>
/// <param name="read">Called with each card when it comes up.</param>
public sealed class Pupil(TestProgram game, Action<UITutorialHint>? read = null)
{
    const float LongestSeconds = 300;

    static readonly RoomStation[] Stations = Room.Named("onboarding").Stations;

    readonly List<Vector3> _corners = [];
    readonly HashSet<string> _misleading = [];
    string _wordsRead = "";
    UITutorialHint? _card;
    bool _hasTried;

    /// <summary>The cards that did not lead to their end when he did as they say.</summary>
    public IReadOnlyCollection<string> MisleadingCards => _misleading;

    public static UITutorialHint? Card => Scenes.Live<UITutorialHint>() is [var first, ..] ? first : null;

    public static bool IsInYard => TutorialManager.IsTutorialActive;

    static LocalPlayerTeamController Me => LocalPlayerTeamController.LocalController!;

    static string Plight => $"at {Me.SceneObject.Position}, {Me.SceneObject.Need<PlayerStance>().CurrentStance}, "
        + $"with {Me.WeaponController.CurrentWeapon?.Bullets} rounds, before {Scenes.Live<TargetTutorial>().Length} targets";

    bool IsStillAsked => IsInYard && Card == _card && Me.Vitals.IsAlive;

    /// <summary>Where the tutorials' finger points at a button, he clicks it.</summary>
    public static void ClickUnderFinger(TestProgram game)
    {
        game.RunUntil(() => Controls.PointerEnabled);
        if (Card is null || Scenes.Live<UITutorialFinger>() is not [var finger, ..])
            return;

        List<Widget> hits = [];
        Canvases.Raycast(finger._canvasGroup.ScreenPosition, hits);
        if (hits.FirstOrDefault()?.Get<Button>(In.Parents) is { } button)
            game.Click(button);
    }

    /// <summary>Reads the card that is up. Who does not only follow the cards must look in every frame, or he misses one.</summary>
    public void Look()
    {
        if (Card is { } card && !_wordsRead.EndsWith(card._text.Text, StringComparison.Ordinal))
            _wordsRead += card._text.Text;
    }

    /// <param name="until">Asked in every frame; without it he plays to the end.</param>
    public void PlayTheYard(Func<bool>? until = null)
    {
        game.RunUntil(() => IsInYard);
        for (var end = Time.RealNow + LongestSeconds; IsInYard && until?.Invoke() != true; game.Step())
        {
            if (Time.RealNow > end)
                throw new TimeoutException($"Stuck at \"{Card?.Id}\": {Plight}.");

            if (game.Get<ActivityManager>().HasActivity())
                game.Tap("Escape");
            else if (Card is { } card)
                Follow(card);
            else
                _card = null;
        }
    }

    public void PlayUpToTheFirstMatch()
    {
        PlayTheYard();
        while (Scenes.Find<YardBrawlIntroTutorial>() is not null)
            game.Click("NextPage");
    }

    void Follow(UITutorialHint card)
    {
        if (card != _card)
        {
            (_card, _hasTried) = (card, false);
            Look();
            read?.Invoke(card);
            return;
        }

        var index = Array.FindIndex(Stations, station => card.Id.StartsWith(station.Name, StringComparison.Ordinal));
        var start = Stations[index].Start;
        switch (card.Id)
        {
            case "Move 1":
                RunTo(Stations[1].Start);
                Hold("S", 0.1f);
                break;
            case "Slide 1" or "Lean 1":
                if (_hasTried)
                    TryAsHelped(card, start with { X = Stations[index].Area?.At.X ?? start.X });
                _hasTried = true;
                Use(ActionNames.Slide, 0.1f);
                game.Run(1.2f);
                break;
            case "Lean 2":
                Use(ActionNames.LeanOutRight, 1.2f);
                break;
            case "Reload 1":
                Use(ActionNames.Reload, 0.1f);
                break;
            case "Swap 1":
                Use(ActionNames.ChangeWeapon, 0.8f);
                break;
            case "Bot 1":
                if (!Me.SceneObject.Need<PlayerStance>().IsInCover())
                    Use(ActionNames.Slide, 0.8f);
                if (IsStillAsked)
                    FireAt(Scenes.Find<TutorialBotController>()!.Fighter.At(BodyPart.BodyPartType.Head));
                break;
            case var _ when Scenes.Live<TargetTutorial>() is [var target, ..]:
                RunTo(start with { X = target.SceneObject.Position.X });
                FireAt(target.SceneObject.Need<Collider>().Bounds.Centre);
                break;
            case var _ when index + 1 < Stations.Length:
                RunTo(Me.SceneObject.Position with { Z = Stations[index + 1].Start.Z + 0.2f });
                break;
        }
    }

    /// <summary>After a while the card adds where to go and what to look at.</summary>
    void TryAsHelped(UITutorialHint card, Vector3 place)
    {
        _misleading.Add(card.Id);
        RunTo(place);
        AimAt(place + new Vector3(0, 1, 4.5f));
    }

    void RunTo(Vector3 place)
    {
        const float Near = 0.35f;
        const float WellOff = 0.8f;
        if ((place - Me.SceneObject.Position).Flat.Length() < 2 * Near)
            return;

        Navigation.Path(Me.SceneObject.Position, place, _corners);
        foreach (var corner in _corners)
        {
            var steered = Vector3.Zero;
            for (var end = Time.RealNow + 4; IsStillAsked && Time.RealNow < end; game.Step())
            {
                var way = (corner - Me.SceneObject.Position).Flat;
                if (way.Length() < Near)
                    break;

                if (Vector3.Dot(steered, way.Normalized) < WellOff)
                    Steer(steered = way.Normalized);
            }
        }
        Steer(Vector3.Zero);
        game.Run(0.1f);
    }

    /// <summary>Holds the one or two keys that lead that way from where he looks.</summary>
    static void Steer(Vector3 way)
    {
        const float Halfway = 0.383f;
        var view = Camera.Main!.SceneObject;
        var (ahead, aside) = (Vector3.Dot(way, view.Forward.Flat.Normalized), Vector3.Dot(way, view.Right));
        Controls.Set("W", ahead > Halfway);
        Controls.Set("S", ahead < -Halfway);
        Controls.Set("D", aside > Halfway);
        Controls.Set("A", aside < -Halfway);
    }

    /// <summary>A short burst, with his aim following the view as he leans out.</summary>
    void FireAt(Vector3 point)
    {
        if (Me.WeaponController.CurrentWeapon is { Bullets: 0, Reloading: false })
            Hold("R", 0.1f);
        AimAt(point);
        Controls.Set(Named(ActionNames.Shoot), true);
        for (var end = Time.RealNow + 0.6f; IsStillAsked && Time.RealNow < end; game.Step())
            TurnTo(point);
        Controls.Set(Named(ActionNames.Shoot), false);
        game.Run(0.1f);
    }

    void AimAt(Vector3 point)
    {
        for (var frame = 0; frame < 40 && IsStillAsked && TurnTo(point) > 0.3f; frame++)
            game.Step();
    }

    /// <summary>Moves the mouse half the way, and tells how many degrees were missing.</summary>
    float TurnTo(Vector3 point)
    {
        var degrees = Aiming.DegreesTo(point);
        var degreesAPixel = Aiming.DegreesForAxes(game) * Values.Named<NamedAxis>("MouseX", "NamedAxes").PerPixel;
        Controls.MoveMouse(degrees / degreesAPixel * new Vector2(0.5f, -0.5f));
        return degrees.Length();
    }

    void Use(string action, float seconds) => Hold(Named(action), seconds);

    void Hold(string key, float seconds)
    {
        Controls.Set(key, IsStillAsked);
        game.Run(seconds);
        Controls.Set(key, false);
        game.Step();
    }

    string Named(string action) => _wordsRead.Contains(KeyMap.InText($"{{{action}}}"), StringComparison.Ordinal)
        ? DataFiles.Json("keys.json").GetProperty(nameof(StandaloneDesktopInputMapSO)).GetProperty("keys").EnumerateArray()
            .First(entry => entry.GetProperty("ActionName").ValueEquals(action)).GetProperty("KeyName").ToString()
        : throw new InvalidOperationException($"\"{_card?.Id}\" needs {action}, but no card has named its key.");
}
