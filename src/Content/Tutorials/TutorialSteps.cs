using System.Text.Json;

namespace Zarvel.Content;

/// <summary>Puts steps, each on an object of its own, in the order in which they run.</summary>
static class TutorialSteps
{
    public const string File = "tutorial-texts.json";

    /// <summary>New steps from the data, where "Asset" names the class and the other keys are its public fields.</summary>
    public static IEnumerable<TutorialStep> Read(JsonElement[] steps, string place) =>
        steps.Select((step, index) => Values.Make<TutorialStep>(step, File, $"{place}[{index}]"));

    public static SceneObject Under(SceneObject parent, IEnumerable<TutorialStep> steps)
    {
        foreach (var step in steps)
            parent.Add(ObjectOf(step));
        return parent;
    }

    public static TutorialStep Show(params SceneObject[] things) => new ShowSceneObjectTutorialStep { _sceneObjectsToShow = [.. things] };

    public static TutorialStep Hide(params SceneObject[] things) => new HideSceneObjectTutorialStep { _sceneObjectsToHide = [.. things] };

    public static TutorialStep Wait(float seconds) => new WaitTutorialStep { WaitTime = seconds };

    /// <summary>Goes on with the steps of whichever trigger passes first.</summary>
    public static TutorialStep FirstOf(params (TutorialStep Trigger, TutorialStep[] Then)[] ways)
    {
        var holder = new SceneObject("Branches") { new TutorialBranchController() };
        var branches = Array.ConvertAll(ways, way =>
        {
            var branch = new TutorialBranch { _runAtStart = false };
            holder.Add(ObjectOf(way.Trigger)).Active = false;
            holder.Add(Under(new SceneObject("Branch") { branch }, way.Then)).Active = false;
            return new TutorialBranchingStep.Branch(way.Trigger, branch);
        });
        var step = new TutorialBranchingStep { _branches = branches };
        ObjectOf(step).Add(holder);
        return step;
    }

    public static SceneObject ObjectOf(TutorialStep step) => step.SceneObject ?? new SceneObject(step.GetType().Name) { step };
}
