namespace Zarvel.Game.Combat;

// Bought armour, which the server adds to the hero's own for one life.
public sealed partial class PlayerVitals
{
    readonly HashSet<ArmorType> _boughtArmor = [];
    float _heroArmor;

    /// <summary>The share of the hero's own armour that a kind adds.</summary>
    public static float ShareOf(ArmorType armor) => armor == ArmorType.armor1 ? 0.5f : 1;

    /// <summary>Each kind counts once a life. What a dead fighter buys is for his next one.</summary>
    public void PutOnArmor(ArmorType armor)
    {
        if (NotServer() || !_boughtArmor.Add(armor))
            return;

        MaxArmor = WithBoughtArmor(_heroArmor);
        if (IsAlive)
            AddArmor(ShareOf(armor) * _heroArmor);
    }

    float WithBoughtArmor(float heroArmor) => heroArmor * (1 + _boughtArmor.Sum(ShareOf));

    public void LoseBoughtArmor()
    {
        _boughtArmor.Clear();
        MaxArmor = _heroArmor;
    }
}
