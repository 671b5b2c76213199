namespace Zarvel.Game.Match;

/// <summary>Turns to the camera of the selected place.</summary>
public sealed class SummaryCameraManager : BusComponent
{
    List<VirtualCamera> _cameras = [];

    [Subscribe]
    public void OnSummaryPlayerSelected(SummaryPlayerSelectedEvent e)
    {
        _cameras.ForEach(camera => camera.SceneObject.Active = false);
        e.SelectedPosition.Get<VirtualCamera>(In.Children, inactive: true)?.SceneObject.Active = true;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        _cameras = Scenes.FindAll<VirtualCamera>();
    }
}
