namespace Zarvel.Game.Combat;

/// <summary>Marks a hit box of a fighter's model and tells whose it is.</summary>
public sealed class BodyPart(BodyPart.BodyPartType type) : Component
{
    public enum BodyPartType { Head, Chest, Arm, UpperArm, Stomach, Hips, UpperLeg, Calves, Hand, Foot }

    public BodyPartType Type => type;

    /// <summary>None on a model that is no fighter's, as in the menus.</summary>
    public PlayerVitals? PlayerVitals { get; private set; }

    public PlayerTeamController? PlayerTeamController { get; private set; }

    public Collider Collider => field ??= SceneObject.Need<Collider>();

    /// <summary>The object of the first active body part of a type at or below <paramref name="root"/>.</summary>
    public static SceneObject? Find(SceneObject root, BodyPartType bodyPartType)
    {
        var found = Search(root, bodyPartType);
        if (found is null)
            Log.Error($"Body part {bodyPartType} not found!", root);
        return found;
    }

    public void Initialize(PlayerTeamController playerTeamController)
    {
        PlayerTeamController = playerTeamController;
        PlayerVitals = playerTeamController.Vitals;
    }

    static SceneObject? Search(SceneObject place, BodyPartType wanted)
    {
        if (place.Get<BodyPart>()?.Type == wanted)
            return place;

        foreach (var child in place)
        {
            if (child.Active && Search(child, wanted) is { } found)
                return found;
        }

        return null;
    }
}
