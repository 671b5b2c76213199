namespace Zarvel.Content;

/// <summary>The gates across the yard, which are curtains of light.</summary>
static class Gates
{
    const float DigitHeight = 0.9f;
    const float ThresholdHeight = 0.3f;

    static readonly float[] DigitPlaces = [-6.5f, 0, 6.5f];

    /// <summary>The gate of a warm-up, with the countdown on it.</summary>
    public static SceneObject Create(Volume volume)
    {
        var gate = Curtains(volume).SceneObject;
        gate.Active = false;

        // Its layer is in no mask of a shot or of a bot's sight, and only a person's capsule meets it.
        var barrier = gate.Add(new SceneObject("Barrier") { Layer = GameLayers.Gate });
        barrier.Add(new Collider { Centre = Vector3.Up * volume.Half.Y, Half = volume.Half });
        foreach (var x in DigitPlaces)
            gate.Add(Numeral.Create(new(x, volume.Size.Y, -volume.Half.Z), DigitHeight, Colour.White));
        return gate;
    }

    /// <summary>A team's own gate, at the edge of its base. It never closes, so only its threshold shows.</summary>
    public static YardGate OfTeam(Vector3 at, float width) => Curtains(new Volume(at, new(width, ThresholdHeight, 0)));

    static YardGate Curtains(Volume volume)
    {
        var half = volume.Half;
        var sheet = new Mesh(mesh => mesh.Sheet(Vector3.Up * half.Y, Vector3.Right * half.X, Vector3.Up * half.Y, Vector3.Back));
        var gate = new YardGate { NeutralGate = Curtain("Next"), Team1Gate = Curtain("BlueGlow"), Team2Gate = Curtain("RedGlow") };
        new SceneObject("Gate") { gate, gate.NeutralGate, gate.Team1Gate, gate.Team2Gate }.LocalPosition = volume.At;
        return gate;

        SceneObject Curtain(string role) => new(role)
        {
            new Renderer { Mesh = sheet, Material = new() { Surface = Surface.Curtain, Colour = Looks.ColourOf(role).WithAlpha(0.7f) } },
        };
    }
}
