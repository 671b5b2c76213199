namespace Zarvel.Game.Menus;

/// <summary>Picks the next of a place's tutorials that is due. A tutorial counts as shown from its start on.</summary>
public class TutorialStarter : BusComponent
{
    public bool _runAtStart;

    /// <summary>The most urgent first.</summary>
    public TutorialStarterItem[] tutorials = [];

    [Inject] FirstTimeUserExperience _firstTimeUserExperience = null!;

    public bool IsRunning => tutorials.IndexWith(true, item => item.Sequence.IsRunning) >= 0;

    protected override void OnStarted()
    {
        if (_runAtStart)
            StartNext();
    }

    /// <summary>Starts one at most, also while another runs.</summary>
    public void StartNext()
    {
        foreach (var item in tutorials)
        {
            var due = ShouldStart(item);
            Log.Info($"TutorialStarter -> {due} || {item.TutorialIdentifier}");
            if (!due)
                continue;

            // Marked first: one whose steps all pass at once, and ask for the next, would else be found due again.
            _firstTimeUserExperience.SetTutorialShown(item.TutorialIdentifier, true);
            item.Sequence.Run();
            return;
        }
    }

    public bool ShouldStart(TutorialStarterItem item) =>
        item.Enabled
        && !_firstTimeUserExperience.WasTutorialShown(item.TutorialIdentifier)
        && (item.PreviousTutorialIdentifier == "" || _firstTimeUserExperience.WasTutorialShown(item.PreviousTutorialIdentifier))
        && EvaluateConditions(item.PreConditions, item.AllConditionsMustBeTrue);

    public static bool EvaluateConditions(TutorialCondition[]? conditions, bool allConditionsMustBeTrue) =>
        conditions is null or []
        || (allConditionsMustBeTrue ? conditions.All(each => each.Evaluate()) : conditions.Any(each => each.Evaluate()));
}

/// <summary>One tutorial that a starter may start, and when.</summary>
public sealed record TutorialStarterItem(string TutorialIdentifier, TutorialSequence Sequence)
{
    public bool Enabled { get; init; } = true;

    /// <summary>The tutorial that must have been shown first, if any.</summary>
    public string PreviousTutorialIdentifier { get; init; } = "";

    public bool AllConditionsMustBeTrue { get; init; } = true;

    public TutorialCondition[] PreConditions { get; init; } = [];
}
