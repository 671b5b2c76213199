namespace Zarvel.Game.Player;

/// <summary>Lets the main camera leave out the things of some layers from a distance on.</summary>
public sealed class CameraClippingOptions : Component
{
    public required ClippingOptions[] _clippingOpitons;

    protected override void OnCreated()
    {
        if (_clippingOpitons.Length == 0 || Camera.Main is not { } camera)
            return;

        for (var layer = 0; layer < camera.LayerReach.Length; layer++)
            camera.LayerReach[layer] = _clippingOpitons.LastOrDefault(option => option.Layer.Has(layer))?.FarClipping ?? 0;
    }

    protected override void OnDestroyed() => Log.Info("DestroyinCamera");

    public sealed record ClippingOptions(LayerMask Layer, float FarClipping);
}
