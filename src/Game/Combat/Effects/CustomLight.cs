namespace Zarvel.Game.Combat;

/// <summary>Tells a material from where its object would light it.</summary>
public sealed class CustomLight : Component
{
    public Material? mat;

    public void UpdateMaterial() => mat?.Set("_CustomLightDirection", new Vector4(-SceneObject.Forward, 0));
}
