namespace Zarvel.Game.Tests;

public sealed class CameraHelperTests : TestApp
{
    [Fact]
    public void An_overlay_camera_follows_the_main_one_whose_layers_end_where_the_options_say()
    {
        var (overlay, main) = (new Camera { Enabled = false }, Scenes.Active.Add(new Camera { Fov = 31, Far = 77 }));
        Scenes.Active.Add(new CameraSynchronizer { _cameraRefTarget = main, _camera = overlay });
        Scenes.Active.Add(new CameraClippingOptions { _clippingOpitons = [new(LayerMask.Of(GameLayers.Crate), FarClipping: 10)] });
        Step();

        Assert.Equal((31, 77), (overlay.Fov, overlay.Far));
        Assert.Equal((true, false, true), (Shows(GameLayers.Crate, 9), Shows(GameLayers.Crate, 11), Shows(GameLayers.Wall, 11)));

        bool Shows(int layer, float distance) => main.Shows(new SceneObject("Thing") { Layer = layer, Position = new(0, 0, distance) });
    }
}
