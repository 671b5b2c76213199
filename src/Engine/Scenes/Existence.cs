using System.Diagnostics.CodeAnalysis;

namespace Zarvel.Engine;

/// <summary>References outlive what they point to: this tells whether it is still there.</summary>
public static class Existence
{
    /// <summary>False for none, and from the end of the frame in which the object was destroyed.</summary>
    public static bool Exists([NotNullWhen(true)] this SceneObject? sceneObject) => sceneObject is { IsDestroyed: false };

    /// <summary>False for none, and from the end of the frame in which the component or its object was destroyed.</summary>
    public static bool Exists([NotNullWhen(true)] this Component? component) => component is { IsDestroyed: false };
}
