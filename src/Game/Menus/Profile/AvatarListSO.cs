namespace Zarvel.Game.Menus;

/// <summary>The players' pictures. An avatar id is an index, and it is saved: new ones go at the end.</summary>
public sealed record AvatarListSO
{
    public string[] Sprites { get; init; } = [];

    /// <summary>An unknown id gets the first picture.</summary>
    public string GetSprite(int spriteId) => Sprites[Has(spriteId) ? spriteId : 0];

    public bool Has(int spriteId) => spriteId >= 0 && spriteId < Sprites.Length;

    public int GetRandomAvatarId() => App.Current.Random.Range(0, Sprites.Length);
}
