namespace Zarvel.Game.Hud;

/// <summary>Keeps signs over the arena off its widget, a fixed part of the display, while that is shown.</summary>
public sealed class SignBarrier : Component
{
    public bool Stands => Widget.Alpha > 0 && Place.Size.X > 0;

    /// <summary>As the last picture showed it, which is near enough for a part that stays where it is.</summary>
    public Area Place => Widget.LastScreenRect;

    Widget Widget => field ??= SceneObject.Need<Widget>();

    protected override void OnEnabled() => SignRoom.Current.Add(this);

    protected override void OnDisabled() => SignRoom.Current.Remove(this);
}
