using static Zarvel.Game.Combat.WeaponSettingsSO;
using static Zarvel.Testing.Thumbs;

namespace Zarvel.Game.Tests;

public sealed class SettingsScreenTests
{
    [Theory]
    [InlineData(NavigationType.Physical, "LookAroundSensitivity", 3.08f)]
    [InlineData(NavigationType.Buttonless, "AimSensitivity", 1.83f)]
    public void A_sensitivity_set_in_a_match_changes_the_turn_also_after_a_restart(NavigationType scheme, string row, float factor)
    {
        var folder = TestApp.NewFolder();
        float before, after;
        using (var range = RangeIn(folder))
        {
            NavigationManager.ChangeNavigationType(scheme);
            before = Turn(range);
            range.Tap("Escape");
            Press(range, "Settings");
            Type(row, "25");
            Press(range, "Back");
            Press(range, "Play on");
            after = Turn(range);
        }

        using (var restarted = RangeIn(folder))
            Assert.Equal(after, Turn(restarted), 0.01f);
        Directory.Delete(folder, recursive: true);
        Assert.Equal(factor, after / before, 0.05f);
    }

    [Fact]
    public void A_moved_control_stays_moved_after_a_restart_and_keeps_its_distance_from_its_corner()
    {
        var (folder, place) = (TestApp.NewFolder(), new Vector2(700, 300));
        using (var range = RangeIn(folder))
        {
            NavigationManager.ChangeNavigationType(NavigationType.Buttonless);
            OpenSettings(range);
            Press(range, "Move buttons");
            Assert.Equal(4, Scenes.Live<UIDraggable>().Length);

            var thumbs = new Thumbs(range);
            thumbs.Put(Right, On<UIDraggable>(control => control.SceneObject.Name == LayoutItemIdentifiers.Reload));
            thumbs.MoveTo(Right, place);
            thumbs.Lift(Right);
            Press(range, "Save");
            Assert.True(Vector2.Distance(place, On<UIClassicNavigationReloadButton>()) < 0.1f);
        }

        using (var restarted = RangeIn(folder))
        {
            Screen.Size = new Vector2(2560, 1080);
            Assert.True(Vector2.Distance(place, On<UIClassicNavigationReloadButton>()) < 0.1f);
            Assert.Equal(new Vector2(2560 - 234, 310), On<UIClassicNavigationSwapWeaponButton>());

            restarted.Get<ActivityManager>().Create(CustomizeInputActivity.Path);
            Press(restarted, "Reset");
            Assert.False(restarted.Get<InputLayoutSaveSystem>().HasCustomLayout());
            Assert.Equal(new Vector2(2560 - 104, 310), On<UIClassicNavigationReloadButton>());
        }

        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void The_editors_tools_act_on_the_selected_control_and_leaving_saves_nothing()
    {
        using var menu = SettingsInTheMenu(NavigationType.Classic);
        Press(menu, "Move buttons");
        var (editor, thumbs) = (Scenes.Find<CustomizeInputActivity>()!, new Thumbs(menu));
        var item = Scenes.Live<UILayoutItem>()[0];
        var start = item.AnchoredPosition;
        menu.Click(item.Widget);
        menu.Click(editor._scaleSlider);
        menu.Click(editor._opacitySlider);
        thumbs.Put(Right, On<UIPointerButton>(button => button == editor._leftButton));
        menu.Run(1);
        thumbs.Lift(Right);
        Assert.Equal(1.25f, item.Scale, 0.01f);
        Assert.Equal(0.6f, item.Opacity, 0.01f);
        Assert.Equal(start.X - editor._moveSpeed, item.AnchoredPosition.X, 2f);

        menu.Click(editor._exitButton);
        Assert.False(menu.Get<InputLayoutSaveSystem>().HasCustomLayout());
    }

    [Theory]
    [InlineData("{\"Items\": [")]
    [InlineData("{}")]
    [InlineData("{\"Items\": null}")]
    [InlineData("{\"Items\": [{\"Id\": \"Reload\"}]}")]
    [InlineData("{\"Items\": [{\"Id\": \"Reload\", \"Properties\": {\"AnchoredPosition\": {\"x\": \"NaN\"}, \"Scale\": 1}}]}")]
    public void A_damaged_layout_falls_back_to_the_default(string stored)
    {
        using var game = new TestGame(before: () => Preferences.Set(InputLayoutSaveSystem.CustomLayoutPrefKey, stored));
        game.Expect("not found!");
        if (stored.EndsWith('['))
            game.Expect("Json");
        var (item, root) = (new UILayoutItem { ElementId = LayoutItemIdentifiers.Reload }, new UILayoutRoot());
        Scenes.Active.Add(new Canvas("Controls") { new Widget { item }, root });
        game.Get<InputLayoutSaveSystem>().ApplyTo(root);

        Assert.Equal(new LayoutItemProperties(new(1, 0), new(-104, 310, 0), 1, 1), item.Properties);
    }

    [Theory]
    [InlineData(new string[0], "M4 M16 VK_47 Glock Grenades")]
    [InlineData(new[] { "Rifles" }, "M4 M16 VK_47")]
    [InlineData(new[] { "Rifles", "VK-47" }, "VK_47")]
    [InlineData(new[] { "Rifles", "Triad", "Sidearms", "Rifles" }, "M16")]
    [InlineData(new[] { "Grenades" }, "Grenades")]
    public void A_value_goes_to_the_weapons_that_are_selected(string[] tabs, string changed)
    {
        using var menu = SettingsInTheMenu(NavigationType.Classic);
        Array.ForEach(tabs, menu.Click);
        Type("AimSensitivity", "8");

        WeaponType[] watched = [WeaponType.M4, WeaponType.M16, WeaponType.VK_47, WeaponType.Glock, WeaponType.Grenades];
        var faster = watched.Where(weapon => SettingsManager.LerpFloat(weapon, WeaponSetting.AimSensitivity, 0, 10) == 8);
        Assert.Equal(changed, string.Join(' ', faster));
    }

    [Fact]
    public void Keys_get_only_their_rows_and_what_is_no_number_changes_nothing()
    {
        using var menu = SettingsInTheMenu(NavigationType.Physical);
        Assert.Equal("LookAroundSensitivity DodgesEnabled MusicEnabled", ShownRows());
        Assert.All(["fast", "NaN", ""], text => Assert.Equal("3.00", Type("LookAroundSensitivity", text)));

        menu.Click(((UISettingsToggle)Row("MusicEnabled"))._offImage);
        Assert.True(Sounds.Current.MusicMuted);
    }

    [Fact]
    public void The_switch_for_one_slider_trades_rows_and_a_tab_scrolls_to_its_section()
    {
        using var menu = SettingsInTheMenu(NavigationType.Buttonless);
        Assert.Contains("AimSensitivityCasual AimSensitivity Weapon", ShownRows());
        menu.Click(((UISettingsToggle)Row("AimSensitivityCasual"))._offImage);
        Assert.Contains("AimSensitivityCasual AimSensitivityX", ShownRows());

        menu.Click("Aiming");
        menu.Click("Movement");
        menu.Run(1.1f);
        var screen = Scenes.Find<InputSettingsActivity>()!;
        var section = screen._segments[SettingsSegment.Shooting].RectTransform;
        Assert.Equal(screen._rectcontent.ScreenRect.Max.Y, section.ScreenRect.Max.Y, 1f);

        Post(new RoundStartedEvent());
        Assert.False(menu.Get<ActivityManager>().HasActivity());
    }

    [Fact]
    public void A_group_of_buttons_that_is_partly_on_starts_off_and_is_switched_as_one()
    {
        using var menu = SettingsInTheMenu(NavigationType.Buttonless);
        menu.Click("Choose buttons");
        menu.Run(0.5f);
        var grenades = Scenes.Live<Toggle>().ToArray().Single(toggle => toggle.Parent!.Get<Label>(In.Children)!.Text == "Grenades");
        Assert.False(grenades.On);

        menu.Click(grenades);
        Assert.True(NavigationManager.ButtonIsActive(ClassicNavigationButtonType.Throw));
        menu.Click("None");
        Assert.DoesNotContain(Enum.GetValues<ClassicNavigationButtonType>(), NavigationManager.ButtonIsActive);
    }

    static FiringRange RangeIn(string folder) => new(change: setup => setup with { Folder = folder });

    static TestProgram SettingsInTheMenu(NavigationType scheme)
    {
        var menu = new TestProgram();
        menu.RunToMenu();
        NavigationManager.ChangeNavigationType(scheme);
        menu.Click("Settings");
        menu.Run(0.5f);
        return menu;
    }

    static void OpenSettings(TestGame game)
    {
        Press(game, "Menu");
        Press(game, "Settings");
    }

    static void Press(TestGame game, string button)
    {
        game.Run(0.5f);
        new Thumbs(game).Tap(TestProgram.Reachable(button)!.ScreenRect.Centre);
        game.Run(0.5f);
    }

    static UISettingsElement[] Rows() =>
        [.. Scenes.Find<InputSettingsActivity>()!.SceneObject.GetAll<UISettingsElement>(In.Children)];

    static UISettingsElement Row(string key) => Rows().Single(row => row.SceneObject.Name == key);

    static string ShownRows() => string.Join(' ', Rows().Select(row => row.SceneObject.Name));

    /// <summary>Tells what the field shows afterwards.</summary>
    static string Type(string key, string text)
    {
        var slider = (UISettingsSlider)Row(key);
        slider._input.Value = text;
        slider.OnEndEditInput(text);
        return slider._input.Value;
    }

    /// <summary>The degrees that one small move of the mouse, or of a finger that has raised the weapon, turns the fighter.</summary>
    static float Turn(FiringRange range)
    {
        var view = range.Player.SceneObject.Need<LocalPlayerCameraController>().CameraContainer;
        var (start, thumbs) = (view.Angles.Y, new Thumbs(range));
        range.Run(0.5f);
        Controls.MoveMouse(new Vector2(20, 0));
        thumbs.Put(Right, OnPanel);
        thumbs.Move(new Vector2(0, 10), frames: 3, Right);
        thumbs.Move(new Vector2(2, 0), frames: 10, Right);
        thumbs.Lift(Right);
        return Maths.DeltaAngle(start, view.Angles.Y);
    }
}
