namespace Zarvel.Game.Core;

/// <summary>Finds the picture of a country's flag.</summary>
public sealed class CountryFlagProvider
{
    public const string FlagsResourcesPath = "Flags";
    public const string DefaultFlagCountryCode = "ca";

    /// <summary>A country without a picture gets the default one.</summary>
    public Sprite? GetFlagForCountryCode(string countryCode) => Load(countryCode.ToLowerInvariant()) ?? Load(DefaultFlagCountryCode);

    static Sprite? Load(string code) => Resources.Load<Sprite>($"{FlagsResourcesPath}/{code}");
}
