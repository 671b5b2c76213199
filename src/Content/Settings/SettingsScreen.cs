/*
 * Builds the settings page from the rows in Values: a tab and a section for each entry of
 * `Segments`, and in each section the rows that name its segment. `Create` makes the sections
 * first, because both the scrolled list and the activity need them. A row becomes a switch or a
 * slider according to the attribute on its enum member. What only touch players need is hidden at
 * the widest level that fits, which is the tab and section if all their rows are for touch, and
 * otherwise the single row.
 */
using static Zarvel.Game.Combat.WeaponSettingsSO;

namespace Zarvel.Content;

/// <summary>The settings: tabs over one long list. Its rows stand in user-settings.json; those of touch are hidden from keys.</summary>
public static class SettingsScreen
{
    const float RowHeight = 84;

    /// <summary>
    /// The order here is that of the tabs. A row whose segment is missing from this list is drawn
    /// nowhere, since sections are made only for these.
    /// </summary>
    static readonly SettingsSegment[] Segments =
        [SettingsSegment.Movement, SettingsSegment.Shooting, SettingsSegment.Other, SettingsSegment.Misc];

    /// <summary>White, for the toggle to colour.</summary>
    static readonly ButtonStyle Switch = new()
    {
        Rest = Theme.BarFill, Hover = Theme.BarFill.Glow(Theme.Hi.WithAlpha(0.3f), 10), Pressed = Theme.BarFill,
        Text = Theme.TabButton.Text,
    };

    /// <summary>
    /// Asked of Values at each use, by every section and every call of `IsTouchOnly`.
    /// </summary>
    static IEnumerable<SettingRow> Rows => Values.Get<SettingRow[]>("SettingRows");

    public static Widget Create(ScreenTexts texts)
    {
        // `Section` returns the component and not the column that holds it; the column gets into
        // the list below through the component's RectTransform.
        var segments = Segments.ToDictionary(segment => segment, segment => Section(segment, texts));
        var page = new Page(texts["Title"], Icons.Gear)
        {
            new Row(4, At.FillTop(52)) { Segments.Select(segment => Tab(segment, texts)) },
            new Scroll(new Column(36) { segments.Values.Select(segment => segment.RectTransform) }, At.Fill(0, 76, 0, 0)).As(out var list),
            new UISettingsChangedDetection(),
            new InputSettingsActivity { _rectcontent = list, _segments = segments },
        };
        // The activity comes last because it needs the button captured on the line before it.
        page.Header.Add(
        [
            Links.ButtonTo(Links.CommunityChat, texts["Community"]),
            Kit.Quiet(texts["Buttons"], Icons.List).Holding(new UIToggleClassicNavigationButton()).OnlyForFingers(),
            Kit.Quiet(texts["Customise"], Icons.Pencil).OnlyForFingers().As(out var customise),
            new SettingsActivity { _customizeInputButton = customise },
        ]);
        return page;
    }

    static Button Tab(SettingsSegment segment, ScreenTexts texts) =>
        Kit.Tab(texts["Segments"][$"{segment}"], h: 52).Holding(new UISettingsButton { _destination = segment })
            .ForFingersIf(IsTouchOnly(segment));

    /// <summary>
    /// The order of adding is the order on screen: caption, weapon choice if there is one, then the
    /// rows as they stand in the data.
    /// </summary>
    static UISettingsSegment Section(SettingsSegment segment, ScreenTexts texts)
    {
        var column = new Column(6) { Kit.Caption(texts["Segments"][$"{segment}"]).Sized(h: 32) };
        var section = segment == SettingsSegment.Shooting ? AddWeaponChoice(column, texts) : new UISettingsSegment();
        column.Add([.. Rows.Where(row => row.Segment == segment).Select(row => Line(row, texts)), section]);
        column.ForFingersIf(IsTouchOnly(segment));
        return section;
    }

    /// <summary>
    /// Adds its two rows of tabs to the column itself and returns only the component that runs
    /// them, which `Section` adds after the setting rows.
    /// </summary>
    static UISettingShootingSegment AddWeaponChoice(Column column, ScreenTexts texts)
    {
        var categories = new Row(4)
        {
            from category in Enum.GetValues<WeaponCategory>()
            where category != WeaponCategory.NoWeapon
            select Kit.Tab(texts["Categories"][$"{category}"]).Holding(new UISettingsCategoryButton { _category = category }),
        };
        // Only the tab for all weapons exists from the start. Further ones can be made from the
        // template, whose text is empty until it is filled in.
        var weapons = new Row(4) { WeaponTab(texts["AllOfThem"]) };
        column.Add([categories, weapons]);
        return new UISettingShootingSegment
        {
            _categoryParent = categories, _weaponParent = weapons, _weaponTypeButtonTemplate = new("Weapon", () => WeaponTab("")),
        };
    }

    static Button WeaponTab(string text) => Kit.Tab(text).Holding(new UISettingsWeaponButton());

    static Panel Line(SettingRow row, ScreenTexts texts)
    {
        var line = new Panel(Theme.Well, At.Sized(h: RowHeight), Flow.Row, gap: 24, pad: (24, 0))
        {
            new Column { new Label(Theme.Strong.Sized(26), row.Label), new Label(Theme.Small.Coloured(Theme.Low), row.Help) }.Grown(),
        }.Named(row.Key);
        // The helpers add the visible controls to the line but leave their component to be added
        // here, once it knows its setting. Both fields are set; the one that the row doesn't use
        // keeps its default.
        var element = row.IsSwitch ? AddSwitch(line, texts) : AddSlider(line);
        (element._setting, element._weaponSetting) = (row.Setting, row.WeaponSetting);
        line.Add(element);
        // Null means that the row doesn't depend on the casual aim switch; true and false name the
        // state in which it is shown.
        if (row.WithOneSlider is { } shown)
            line.Add(new UISettingsAvailbility { _weaponSettingToMonitor = WeaponSetting.AimSensitivityCasual, _statusToMonitor = shown });
        // KeysOnly wins if both flags are set. A touch row in a touch-only segment needs no mark
        // of its own, as its whole column is already hidden from keys.
        return row.KeysOnly ? line.OnlyForKeys() : line.ForFingersIf(row.TouchOnly && !IsTouchOnly(row.Segment));
    }

    static UISettingsElement AddSlider(Panel line)
    {
        line.Add([Kit.Slider(480), Kit.TextInput(maxLength: 5, w: 104, h: 52).As(out var input)]);
        return new UISettingsSlider { _input = input };
    }

    /// <summary>
    /// Both halves use the white `Switch` style, so their look comes from Colour alone. The
    /// component gets both images and texts, along with the two text colours to alternate between.
    /// </summary>
    static UISettingsToggle AddSwitch(Panel line, ScreenTexts texts)
    {
        var off = new Button(Switch, texts["Off"], at: At.Sized(110, 48)) { Colour = Theme.Ink6 };
        var on = new Button(Switch, texts["On"], at: At.Sized(110, 48)) { Colour = Theme.Volt };
        line.Add(new Row(-6) { off, on });
        return new UISettingsToggle
        {
            _onImage = on, _offImage = off, _ontext = on.Text, _offtext = off.Text, _onTextColor = Theme.Ink9, _offTextColor = Theme.Mid,
        };
    }

    /// <summary>
    /// One row that isn't for touch alone makes this false: with two touch rows out of three, the
    /// tab stays for everyone. A segment without rows counts as touch-only.
    /// </summary>
    static bool IsTouchOnly(SettingsSegment segment) => Rows.All(row => row.Segment != segment || row.TouchOnly);

    static T ForFingersIf<T>(this T widget, bool touchOnly) where T : Widget => touchOnly ? widget.OnlyForFingers() : widget;

    /// <summary>One row, with either a general setting or one that each weapon has.</summary>
    sealed record SettingRow
    {
        public Setting Setting { get; init; }
        public WeaponSetting WeaponSetting { get; init; }
        public required SettingsSegment Segment { get; init; }
        public required string Label { get; init; }
        public required string Help { get; init; }
        public bool TouchOnly { get; init; }
        public bool KeysOnly { get; init; }

        /// <summary>Shown only while the switch for one slider stands so.</summary>
        public bool? WithOneSlider { get; init; }

        /// <summary>
        /// The enum member's name, which also names the row's widget.
        /// </summary>
        public string Key => $"{Edited}";
        /// <summary>
        /// The value must be a declared member of its enum, or there is no field to find and this
        /// throws.
        /// </summary>
        public bool IsSwitch => Edited.GetType().GetField(Key)!.IsDefined(typeof(ToggleSetting), inherit: false);

        /// <summary>
        /// Typed as Enum so that GetType gives whichever of the two enums is in use.
        /// </summary>
        Enum Edited => Setting != Setting.None ? Setting : WeaponSetting;
    }
}
