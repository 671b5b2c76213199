namespace Zarvel.Content;

/// <summary>A model that is shown in a room: a gun on its board, a loot box, a totem.</summary>
public sealed record RoomThing
{
    public required string Name { get; init; }
    public string Group { get; init; } = "";
    public required string Model { get; init; }
    public Vector3 At { get; init; }
    public float Turn { get; init; }
    public float Scale { get; init; } = 1;

    /// <summary>The model's middle goes to <see cref="At"/>, and its longest side is made so long.</summary>
    public float? Fit { get; init; }

    /// <summary>The top middle of its tag in the interface.</summary>
    public Vector3? Label { get; init; }

    /// <summary>It is not shown until the game asks for it.</summary>
    public bool Hidden { get; init; }

    /// <summary>An object of this name that holds the model in its place.</summary>
    public SceneObject Hold(SceneObject model)
    {
        var holder = new SceneObject(Name) { LocalPosition = At, LocalAngles = new(0, Turn, 0), Active = !Hidden };
        model.LocalScale = new(Scale);

        // Measuring builds the meshes, which a game without a window can do without.
        if (Fit is { } length && App.Current.Setup.HasWindow)
        {
            var bounds = model.GetAll<Renderer>(In.Children)
                .Select(renderer => renderer.Bounds)
                .Aggregate((all, one) => all.Including(one));
            var growth = length / MathF.Max(bounds.Size.X, MathF.Max(bounds.Size.Y, bounds.Size.Z));
            (model.LocalScale, model.LocalPosition) = (new(Scale * growth), -bounds.Centre * growth);
        }

        holder.Add(model);
        return holder;
    }
}
