namespace Zarvel.Content;

/// <summary>What a fire mode or a grenade is called, and a sentence on its use.</summary>
sealed record ModeWords(string Name, string Use)
{
    public static ModeWords Of(WeaponDetailsWeaponIdentifier item, bool primary)
    {
        var mode = primary ? $"{Values.Get<WeaponsListSO>().GetWeaponSO(item.WeaponType)?.PrimaryFireMode}" : "Second";
        var words = item.IsGrenade ? ArmoryRoom.Texts["Grenades"][item.Key] : ArmoryRoom.Texts["Modes"][mode];
        return new(words["Name"], KeyMap.InText(words["Use"]));
    }
}
