namespace Zarvel.Content;

/// <summary>The axes of keys.json, and what its keys are called on the screen.</summary>
public static class KeyMap
{
    public static void Register()
    {
        foreach (string axis in Values.Names("NamedAxes")) Controls.Define(axis, Values.Named<NamedAxis>(axis, "NamedAxes"));
    }
}
