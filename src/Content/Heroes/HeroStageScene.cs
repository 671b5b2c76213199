/*
 * Registers and builds the scene that shows one hero in detail. Build fills it with room, camera
 * and turntable and hands HeroDetailsLoader a template for each hero, whose lambda calls Layout.
 * Layout arranges the widgets and passes them to UIHeroDetails, UIHeroSkinsPicker and
 * UIHeroLevelAndSkinUnlockRequirements, so the labels for values, the kit's pictures and the bars
 * start empty. Stat and KitRow return a widget and, through an out parameter, the parts of it that
 * are filled later.
 */
namespace Zarvel.Content;

/// <summary>A hero's details: he stands on a stage, his values on the left, his kit, looks and next level on the right.</summary>
public static class HeroStageScene
{
    const float Margin = Theme.MenuMargin;
    /// <summary>
    /// The left column, the kit card and the upgrade button share this width, so the two on the
    /// right line up.
    /// </summary>
    const float CardWidth = 430;

    static ScreenTexts Texts => ScreenTexts.Of(HeroDetailsScene.Path);

    public static void Register() => Scenes.Register(HeroDetailsScene.Path, Build);

    static void Build(Scene scene)
    {
        // The room's data must hold a camera "Stage" and a spot "Model", which are asked for by
        // name below.
        var room = Room.Named("hero-details");
        scene.Add(new CommonSceneInstaller());
        scene.Add(new Camera());
        scene.Add(room.Create());
        scene.Add(room.Camera("Stage").Create());
        scene.Add(Turntable(room.Spot("Model").Create()));
        scene.Add(new RotateWithMouse { AnglePerInch = 90 });

        // The query is lazy and runs when the loader's list is spread below. The inner lambda
        // waits longer still: a hero's widgets are not built until his template is used.
        var layouts = Values.Get<HeroList>().Heroes.Select(hero => new HeroDetailsTemplateData(hero.Id, new(hero.Id, () => Layout(hero))));
        // Comes before the loader, which needs the starter that Add returns.
        var tutorials = scene.Add(MenuTutorials.Starter("HeroDetails"));
        scene.Add(new HeroDetailsLoader { _templates = new([.. layouts]), _tutorialStarter = tutorials });
    }

    static SceneObject Turntable(SceneObject spot)
    {
        spot.Add(new RotateWithMouseTarget());
        // A centre one unit up and a half height of 1 make a box from 0 to 2 above the spot, 1.4
        // wide and deep. The hero's own hit boxes cannot stand in for it, as StagePresence
        // disables them on a stage.
        spot.Add(new Collider { Centre = Vector3.Up, Half = new(0.7f, 1, 0.7f) });
        // The spawner sits in a child of the spot, so what appears there turns with it.
        spot.Add(new SceneObject("Model") { new HeroDetailsModelSpawner() });
        return spot;
    }

    static SceneObject Layout(Hero hero)
    {
        var words = HeroLooks.DetailsOf(hero.Id);
        var all = Values.Get<HeroParametersListSO>();
        var own = all.GetParametersForHero(hero.Id);
        // Health and armour are held against the best of all heroes at all levels, which makes the
        // bars comparable between heroes: 150 health against a best of 300 is one half. Max throws
        // on an empty list, so at least one hero must have a level.
        var rows = all.HeroParametersList.SelectMany(any => any.HeroParametersPerLevel).ToList();
        // Speed belongs to the hero and not to his level, so one value for each hero is enough.
        var topSpeed = all.HeroParametersList.Max(any => any.MoveSpeedParameters.SprintSpeed.Default());
        // The names of the enum values are the keys of the texts, so a renamed class or rarity
        // needs its text renamed too.
        var kind = $"{words.Trade} · {Texts["Classes"][$"{hero.HeroType}"]} · {Texts["Rarities"][$"{hero.Rarity}"]}";
        // Made ahead of the tree because they are needed twice: Stat places them, and
        // UIHeroDetails gets them again in _perk to fill in. The other captions are fixed texts
        // and need no variable.
        var (perkIcon, perkName) = (new Icon(null, 22, Theme.Volt), Caption(""));
        return new Canvas("HeroDetails", CanvasOrder.Menu)
        {
            new Panel(new Look(Theme.Ink9.WithAlpha(0.85f), Theme.Ink9.WithAlpha(0), Shading.Right), At.FillLeft(760)),
            RoomKit.Header(out var close, RoomKit.Title().As(out var name), RoomKit.Subtitle(kind)),
            RoomKit.Coins(),
            new Column(22, At.TopLeft(Margin, 190, CardWidth))
            {
                new Row(14)
                {
                    // This label goes to UIHeroLevelAndSkinUnlockRequirements further down, not to
                    // UIHeroDetails with the other values.
                    new Label(Theme.Score.Sized(96)).As(out var level),
                    new Column
                    {
                        new Label(Theme.H3.Coloured(Theme.Volt), Texts["Level"]),
                        new Label(Theme.Small, $"{Texts["Of"]} {own.Levels}"),
                    },
                },
                Stat(new Icon(Icons.Cross, 22, Theme.Mid), Caption(Texts["Health"]), rows.Max(row => row.Hp), out var health),
                Stat(new Icon(Icons.Shield, 22, Theme.Mid), Caption(Texts["Armour"]), rows.Max(row => row.Armor), out var armour),
                Stat(new Icon(Icons.Sprint, 22, Theme.Mid), Caption(Texts["Speed"]), topSpeed, out var speed),
                Stat(perkIcon, perkName, BestAbility(own), out var ability)
                    .Holding(new Label(Theme.Small, words.AbilityText))
                    .As(out var perk),
                new Label(Theme.Body.Coloured(words.Accent), words.Line, wrap: true),
            },
            Kit.Card(At.TopRight(Margin, 130, CardWidth), gap: 10).Holding(
                new Label(Theme.Tag, Texts["Kit"]),
                KitRow(54, out var firstWeapon),
                KitRow(54, out var secondWeapon),
                KitRow(32, out var firstGrenade),
                KitRow(32, out var secondGrenade),
                new Label(Theme.Tag, Texts["Looks"]),
                new Row(8).As(out var skins),
                new Row(10) { new Icon(Icons.Lock, 20, Theme.Volt), new Label(Theme.Small, wrap: true).Grown().As(out var howToGet) }
                    .As(out var requirements),
                new UIHeroSkinsPicker { _container = skins, _elementTemplate = new("Skin", Skin) },
                new UIHeroLevelAndSkinUnlockRequirements
                {
                    _levelText = level, _requirementsText = howToGet, _requirementsContainer = requirements,
                }),
            new Column(12, At.BottomRight(Margin, 48, CardWidth))
            {
                Kit.Card(pad: 16).Holding(
                    HeroParts.Cards(Texts["Cards"], out var cards),
                    new Row(8)
                    {
                        new Label(Theme.Strong.Sized(22).Coloured(Theme.Mid), Texts["Coins"]),
                        Kit.Spacer(),
                        new Icon(Icons.Coin, 22, Theme.Volt),
                        new Label(Theme.Score.Sized(26)).As(out var coins),
                    }),
                HeroParts.UpgradeButton(Texts, CardWidth, 96, out var upgrade),
            }.As(out var nextLevel),
            new UIHeroDetails
            {
                _nameText = name, _health = health, _armor = armour, _speed = speed, _ability = ability,
                _perk = new(perk, perkName, perkIcon),
                _firstWeapon = firstWeapon, _secondWeapon = secondWeapon, _firstGrenade = firstGrenade, _secondGrenade = secondGrenade,
                _nextLevel = nextLevel, _cardsCost = cards, _coinsText = coins, _upgradeButton = upgrade,
                _closeButton = close.Holding(new BackKeyButton()),
            },
        }.SceneObject;
    }

    /// <summary>Abilities cannot be compared between heroes, so each is held against its own best.</summary>
    static float BestAbility(HeroParametersSO hero) => hero.HeroParametersPerLevel.Max(row => row.PrimaryAbility);

    static Label Caption(string text) => new(Theme.Strong.Coloured(Theme.Mid), text);

    /// <summary>
    /// The caller supplies the best value because its meaning differs: the best of all heroes for
    /// health, armour and speed, the hero's own for his ability.
    /// </summary>
    static Column Stat(Icon icon, Label caption, float best, out UIHeroDetails.Stat stat)
    {
        var column = new Column(8)
        {
            new Row(10)
            {
                icon,
                caption,
                Kit.Spacer(),
                new Label(Theme.Score.Sized(30)).As(out var value),
                new Label(Theme.Score.Sized(24).Coloured(Theme.Green)).As(out var gain),
            },
            Kit.Bar(Theme.Hi, out var bar),
        };
        // The bar stays empty until a value is written to it.
        bar.Fill = 0;
        // Value and gain are both labels, so swapping them here would compile and show each number
        // in the other's place.
        stat = new(value, gain, bar, best);
        return column;
    }

    /// <summary>
    /// Weapons ask for a picture 54 high and grenades for 32. Anything above the row's fixed 64
    /// would reach past its edge.
    /// </summary>
    static Panel KitRow(float pictureHeight, out UIHeroDetails.KitItem item)
    {
        var row = new Panel(Theme.Well.Edge(Theme.Ink6, 1.5f).Cut(10), At.Sized(h: 64), Flow.Row, gap: 12, pad: (12, 0))
        {
            new Picture(null, At.Sized(150, pictureHeight)).As(out var picture),
            new Label(Theme.Strong).As(out var name),
        };
        // The row itself goes along with its name and picture, so whoever fills the item can reach
        // the whole row too.
        item = new(row, name, picture);
        return row;
    }

    /// <summary>
    /// Serves as the recipe of the picker's template, so each call makes new widgets. Picture and
    /// lock are set in by 3, the width of the yellow frame, which leaves the frame room around
    /// them. Lock and frame are separate layers, so a skin can show either one without touching its
    /// picture.
    /// </summary>
    static Button Skin() => new Button(Theme.CardButton, at: At.Sized(58, 76)).Named("Skin").As(out var button).Holding(
        new Picture(null, At.Fill(3), Theme.Portrait) { Covers = true }.As(out var icon),
        new Panel(Theme.Scrim.Cut(10), At.Fill(3)) { new Icon(Icons.Lock, 24, Theme.Mid) }.As(out var locked),
        new Panel(new Look(Colour.Clear).Edge(Theme.Volt, 3).Cut(10), At.Fill()).As(out var selected),
        new UIHeroSkinElement { _button = button, _icon = icon, _lockedMark = locked, _selectedMark = selected });
}
