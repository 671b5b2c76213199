namespace Zarvel.Game.Combat;

/// <summary>A panel of grenade buttons, which give way while a grenade is in the hand.</summary>
public sealed class UIGrenadePanel : BusComponent
{
    List<UIGrenadeItem> _uigrenedes = [];

    [Subscribe]
    public void OnSetThrowerStatus(SetThrowerStatus e) => SetStatus(!e.Status);

    protected override void OnCreated()
    {
        _uigrenedes = SceneObject.GetAll<UIGrenadeItem>(In.Children, inactive: true);
        SetStatus(true);
        base.OnCreated();
    }

    void SetStatus(bool status)
    {
        foreach (var item in _uigrenedes)
            item.SetStatus(status);
    }
}
