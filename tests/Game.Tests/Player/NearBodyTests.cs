namespace Zarvel.Game.Tests;

public sealed class NearBodyTests
{
    [Fact]
    public void Beside_a_wall_the_players_own_head_does_not_hide_what_he_aims_at()
    {
        using var range = new FiringRange();
        FiringRange.Block(new(0.85f, 0, 0), new(1, 3, 20), GameLayers.Wall);
        range.Run(0.5f);
        Assert.Equal(1, Opacity());

        Controls.Set("MouseRight", true);
        range.Run(0.5f);
        Assert.InRange(Opacity(), 0.3f, 0.5f);

        range.Tap("V");
        range.Run(0.5f);
        Assert.Equal(1, Opacity());

        range.Tap("V");
        range.Run(0.5f);
        range.Player.Kill();
        range.Run(1);
        Assert.Equal(1, Opacity());

        float Opacity() => range.Player.SceneObject.GetAll<Renderer>(In.Children).Min(part => part.Opacity);
    }
}
