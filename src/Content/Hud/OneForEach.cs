namespace Zarvel.Content;

/// <summary>Makes a part of the HUD for each thing of a kind that the scene turns out to hold.</summary>
sealed class OneForEach<T>(Action<T> make) : Component where T : class
{
    protected override void OnCreated() => Scenes.FindAll<T>().ForEach(make);
}
