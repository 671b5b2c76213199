namespace Zarvel.Content;

/// <summary>The gate of a warm-up: a curtain of light with the countdown on it.</summary>
static class Gates
{
    const float DigitHeight = 0.9f;

    static readonly float[] DigitPlaces = [-6.5f, 0, 6.5f];

    public static SceneObject Create(Volume volume)
    {
        var half = volume.Half;
        var curtain = new Mesh(mesh => mesh.Sheet(Vector3.Up * half.Y, Vector3.Right * half.X, Vector3.Up * half.Y, Vector3.Back));
        var (neutral, blue, red) = (Curtain("Next"), Curtain("BlueGlow"), Curtain("RedGlow"));
        var gate = new SceneObject("Gate") { new YardGate { NeutralGate = neutral, Team1Gate = blue, Team2Gate = red }, neutral, blue, red };
        (gate.LocalPosition, gate.Active) = (volume.At, false);

        // Its layer is in no mask of a shot or of a bot's sight, and only walking capsules meet it.
        gate.Add(new SceneObject("Barrier") { Layer = GameLayers.Gate }).Add(new Collider { Centre = Vector3.Up * half.Y, Half = half });
        foreach (var x in DigitPlaces)
            gate.Add(Numeral.Create(new(x, volume.Size.Y, -half.Z), DigitHeight, Colour.White));
        return gate;

        SceneObject Curtain(string role) => new(role)
        {
            new Renderer { Mesh = curtain, Material = new() { Surface = Surface.Curtain, Colour = Looks.ColourOf(role).WithAlpha(0.7f) } },
        };
    }
}
