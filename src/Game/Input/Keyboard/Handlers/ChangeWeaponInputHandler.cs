namespace Zarvel.Game.Input;

/// <summary>The keys that pick a weapon. With a grenade in hand, the key for the next weapon only puts that away.</summary>
public sealed class ChangeWeaponInputHandler(IPhysicalInput input, UIGrenadeInputPanel grenadePanel) : IPhysicalInputHandler
{
    public void Update(bool enabled)
    {
        if (!enabled)
            return;

        if (input.GetButtonDown(ActionNames.ChangeWeapon))
        {
            if (!PutGrenadeAway())
                Post(new NextWeaponRequestEvent());
        }
        else if (input.GetButtonDown(ActionNames.Weapon1))
        {
            Take(0);
        }
        else if (input.GetButtonDown(ActionNames.Weapon2))
        {
            Take(1);
        }
    }

    // A weapon swapped behind a held grenade would stay hidden, and give its poses to the hand with the grenade.
    void Take(int slot)
    {
        PutGrenadeAway();
        Post(new WeaponRequestEvent(slot));
    }

    bool PutGrenadeAway()
    {
        if (!grenadePanel.IsLive)
            return false;

        Post(new SetThrowerStatus(false));
        return true;
    }
}
