namespace Zarvel.Content;

/// <summary>A gun or prop in the scene. It moves its groups, and tells a hero above it that he holds it.</summary>
public sealed class ShapeModel(ThingShape shape) : Component
{
    readonly GroupMove[] _moves = [.. shape.Moves];
    readonly float[] _shares = new float[shape.Moves.Count];
    SceneObject[] _groups = [];
    Figure? _holder;

    public ThingShape Shape => shape;

    /// <summary>The move that takes the magazine out, if there is one.</summary>
    public GroupMove? Reload { get; } = shape.Moves.FirstOrDefault(move => move.Verb == MoveVerb.Reload);

    public GroupMove? Pump { get; } = shape.Moves.FirstOrDefault(move => move is { Verb: MoveVerb.Pump, Group: "Pump" });

    /// <summary>Out of sight, though it still counts as held.</summary>
    public bool Stowed
    {
        get;
        set
        {
            if (field == value)
                return;

            field = value;
            foreach (var child in SceneObject)
                child.Get<Renderer>()?.SceneObject.Active = !value;
        }
    }

    /// <summary>Puts the groups with that verb at a share of their move: a lid is open at 1. A spin's share is seconds.</summary>
    public void Move(MoveVerb verb, float share)
    {
        for (var i = 0; i < _groups.Length; i++)
        {
            if (_moves[i].Verb != verb || _shares[i] == share)
                continue;

            _shares[i] = share;
            var pose = _moves[i].At(share);
            _groups[i].SetLocalPose(pose.Position, pose.Rotation);
        }
    }

    /// <summary>Puts the magazine anywhere in the gun's frame, for while a hand carries it.</summary>
    public void CarryMagazine(in Matrix4x4 place)
    {
        var index = Array.IndexOf(_moves, Reload);
        _shares[index] = float.NaN;
        _groups[index].SetLocalPose(place.Translation, Quaternion.CreateFromRotationMatrix(place));
    }

    /// <summary>Shows all groups in that detail; the closest holds at any distance.</summary>
    public void ShowIn(Detail detail)
    {
        foreach (var group in shape.Groups)
        {
            var renderer = SceneObject.Find(group.Name)!.Need<Renderer>();
            (renderer.Mesh, renderer.Far) = (group.Mesh(detail), detail == Detail.Close ? null : group.Mesh(Detail.Far));
        }
    }

    /// <summary>Lets all groups show one material, such as a team's.</summary>
    public void Wear(Material material)
    {
        foreach (var child in SceneObject)
            child.Get<Renderer>()?.Material = material;
    }

    protected override void OnCreated() => _groups = Array.ConvertAll(_moves, move =>
        SceneObject.Find(move.Group)
        ?? throw new DataException("*-parts.txt", $"[{shape.Name}]", $"it moves a group \"{move.Group}\" that it lacks."));

    protected override void OnEnabled()
    {
        _holder = Get<Figure>(In.Parents);
        _holder?.TakeUp(this);
    }

    protected override void OnDisabled() => _holder?.PutAway(this);
}
