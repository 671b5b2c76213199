/*
 * Starts a game, gives its user coins, fame, weapons, cards and a skin, and then clicks through
 * the armory and the heroes' rooms. Stations() joins the two routes into one lazy sequence, in
 * which the clicks towards a station happen only when the caller asks for it. The routes share the
 * one running game, and each click needs the screen that the previous one left open, so the
 * sequence has to be run from the start and in order. The caller disposes the tour to end the
 * game.
 */
using static Zarvel.Game.Combat.WeaponSettingsSO;

namespace Zarvel.Testing;

/// <summary>Walks by the real buttons through the armory and the heroes' rooms, with a career that is some days old.</summary>
public sealed class RoomTour : IDisposable
{
    const float SettleSeconds = 1;

    public RoomTour(Func<AppSetup, AppSetup>? change = null)
    {
        Game = new TestProgram(change: change);
        // The menu has to be reached before the career is filled in below, as that goes through
        // the running game's services and user.
        Game.RunToMenu();
        Game.Get<UserDataService>().EarnCoins(12_500);
        UserRepresentation.Instance.UpdateFame(8000);
        Game.Get<ArmoryUserDataManager>().UnlockWeapon(WeaponType.M4, true, true, analytics: false);
        Game.Get<WeaponUpgradeSystem>().TryToAddExperience(new(WeaponType.M4), 600);
        Game.Get<HeroUpgradeSystem>().AddCards(12, "jackson");
        Game.Get<HeroUpgradeSystem>().AddCards(3, "montana");
        Game.Get<HeroSkinsManager>().UnlockSkin("jackson", "express");
    }

    public TestProgram Game { get; }

    /// <summary>Stops wherever there is something to see, and tells its name.</summary>
    public IEnumerable<string> Stations() => Armory().Concat(Heroes()).Select(station =>
    {
        // Runs after a route has named its station and before the caller receives the name, so
        // each screen has had a second to settle. Clicks between two stations get no such pause.
        Game.Run(SettleSeconds);
        return station;
    });

    public void Dispose() => Game.Dispose();

    IEnumerable<string> Armory()
    {
        Game.Click("Weapons");
        foreach (var group in new[] { "Rifles", "SideArms", "Smgs", "Shotguns", "Snipes", "Heavy", "Grenades" })
        {
            Game.Click(group);
            yield return $"armory-{group}";
        }

        // Relies on the grenades being the last group above, and so still open.
        Game.Click("ClaimPrimary");
        yield return "armory-grenade";
        Game.RunUntil(() => TestProgram.Reachable("Ok") is not null);
        Game.Run(1.1f);
        yield return "armory-grenade-playback";
        Game.Click("Ok");
        Game.Click("Back");
        Game.Click("Rifles");
        // No station lies between these clicks, so the pause has to be made here.
        Game.Run(SettleSeconds);
        Game.Click("ToUpgrade");
        yield return "armory-weapon";
        Game.Click("WatchSecondary");
        Game.Run(0.5f);
        yield return "armory-weapon-playback";
        Game.Click("Ok");
        Game.Click("Next");
        yield return "armory-weapon-locked";
        // Two steps back leave the armory, so that the other route finds its "Heroes" button.
        Game.Click("Back");
        Game.Click("Back");
    }

    IEnumerable<string> Heroes()
    {
        Game.Click("Heroes");
        Game.Click("Next");
        yield return "heroes";
        Game.Click("Upgrade");
        Game.RunUntil(() => TestProgram.Reachable("Skin") is not null);
        yield return "hero-details";
        // Clicks the button object of the last skin found rather than going by name. The wait for
        // "Skin" above comes first because an empty list would throw here.
        Game.Click(Scenes.FindAll<UIHeroSkinElement>()[^1]._button);
        yield return "hero-details-locked-skin";
    }
}
