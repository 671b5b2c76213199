using static Zarvel.Game.Player.PlayerAnimationController;

namespace Zarvel.Playtest;

/// <summary>Saves contact sheets of heroes, skins, moves, falls, guns and props, to look at after a change of shapes or poses.</summary>
sealed class Figures : Scenario
{
    static readonly Mesh Tile = new(mesh =>
    {
        mesh.Coat = new Coat(new Vector3(0.42f, 0.45f, 0.56f));
        mesh.Place = Matrix4x4.CreateTranslation(0, -0.02f, 0);
        mesh.Box(new Vector3(1.3f, 0.04f, 1.3f));
    });

    public override string Name => "figures";

    public override string Summary => "contact sheets of heroes, moves and models [--only PART_OF_A_NAME]";

    static string[] Heroes => Values.Get<HeroList>().GetIds();

    public override void Play(Trial trial)
    {
        using var game = new TestGame(trial.Seed, change: trial.WatchInWindow);
        using var window = trial.OpenWindow(game.App, "High");
        var sheets = Sheets().Where(sheet => sheet.Name.Contains(trial.Option("--only") ?? "")).ToList();
        Scenes.Register("Scenes/Sheet", _ => { });
        foreach (var sheet in sheets)
        {
            Scenes.Load("Scenes/Sheet");
            game.Step(2);
            Lay(sheet);
            game.Run(sheet.Seconds);
            window.Show(trial.PicturePath("figures-" + sheet.Name));
            Trial.Progress(trial.PicturePath("figures-" + sheet.Name));
        }

        trial.Figure("pictures", sheets.Count);
    }

    static IEnumerable<Sheet> Sheets()
    {
        Cell[] fronts = [.. Heroes.Select(id => Staged(id, 165))];
        Detail[] details = [Detail.Near, Detail.Far, Detail.Plain];
        yield return new("heroes", 9, [.. fronts, .. Heroes.Select(id => Staged(id, -10, friendly: false))], Width: 0.95f);
        yield return new("skins", 12, [.. HeroModels.Looks.Select(look => Staged(look, 165))], Width: 1);
        yield return new("far", 9, [.. details.SelectMany(detail => Heroes.Select(id => Coarse(id, detail)))]);
        yield return new("moves", 8, [.. Moves()]);
        yield return new("fight", 8, [.. Fight()]);
        yield return new("evade", 8, [.. Evade()], Height: 1.9f);
        yield return new("falls", 4, [.. Heroes[..8].Select(Falling)], Width: 2.6f, Seconds: 3, Eye: 24);
        var guns = ShapeLibrary.ThingNames.Where(IsGun);
        yield return new("guns", 4, [.. guns.Select(name => Thing(name, 90, 1))], Width: 1.1f, Height: 0.48f);
        var props = ShapeLibrary.ThingNames.Where(name => !IsGun(name));
        yield return new("props", 10, [.. props.Select(name => Thing(name, 160, 0))], 1.1f, 1.15f);

        static bool IsGun(string name) => ShapeLibrary.Thing(name).Muzzle is not null;
    }

    static IEnumerable<Cell> Moves()
    {
        foreach (var (name, gun, speed) in new[] { ("walk", "M4", 1.6f), ("run", "M4", 6.2f), ("pistol run", "Glock", 6.2f) })
        {
            foreach (var frame in Enumerable.Range(0, 4))
                yield return Posed(name, 100, () => new Puppet("jackson", gun).Play(1 + (frame * 0.12f), ahead: speed));
        }

        yield return Posed("strafe left", 170, () => new Puppet().With(Param.IsAiming).Play(1, right: -3.7f));
        yield return Posed("strafe right", 170, () => new Puppet().With(Param.IsAiming).Play(1.1f, right: 3.7f));
        yield return Posed("back", 110, () => new Puppet().Play(1, ahead: -3.4f));
        yield return Posed("from behind", 10, () => new Puppet().Play(1, ahead: 6));
        yield return Posed("stand", 150, () => new Puppet("montana").Play(1));
        yield return Posed("pistol", 150, () => new Puppet("kite", "Magnum").Play(1));
        yield return Posed("in cover", 130, () => new Puppet("odette", "Shotgun").With(Param.IsInCover).Play(1));
        yield return Posed("crouch", 110, () => new Puppet("rondel", "Sniper").With(Param.IsCrouching).Play(1));
        yield return Posed("crouch pistol", 130, () => new Puppet("vesper", "Glock").With(Param.IsCrouching).Play(1));
        yield return Posed("crouch walk", 110, () => new Puppet().With(Param.IsCrouching).Play(1, ahead: 2.5f));
        yield return Posed("crouch aside", 160, () => new Puppet("grit").With(Param.IsCrouching).Play(1, right: 2.5f));
        yield return Posed("shield", 130, () =>
            new Puppet("grit", "ShieldHolder").With(Param.IsCrouching).With(Param.CarryingShield).Play(1));
    }

    static IEnumerable<Cell> Fight()
    {
        yield return Posed("aim", 110, () => Aiming().Play(1));
        yield return Posed("aim pistol", 110, () => Aiming("Glock").Play(1));
        yield return Posed("aim up", 110, () => Aiming().With(Param.LookPitch, -25).Play(1));
        yield return Posed("shot", 110, () => Aiming().Play(1).With(Param.IsShoot).Play(0.02f));
        yield return Posed("lean left", 5, () => Aiming().With(Param.LeanSide).With(Param.CoverSide, -1).Play(1));
        yield return Posed("lean right", 5, () => Aiming().With(Param.LeanSide).With(Param.CoverSide).Play(1));
        yield return Posed("over .95", 110, () => Aiming().With(Param.IsCrouching).With(Param.CoverHeight, 0.95f).Play(1));
        yield return Posed("over 1.2", 110, () => Aiming().With(Param.IsCrouching).With(Param.CoverHeight, 1.2f).Play(1));
        yield return Posed("blind over", 110, () => Blind().With(Param.IsCrouching).With(Param.CoverHeight, 0.95f).Play(1));
        yield return Posed("blind left", 5, () => Blind().With(Param.IsInCover).With(Param.CoverSide, -1).Play(1));
        yield return Posed("blind right", 5, () => Blind().With(Param.IsInCover).With(Param.CoverSide).Play(1));
        foreach (var share in new[] { 0.13f, 0.2f, 0.38f, 0.55f, 0.8f })
            yield return Posed($"reload {share}", 215, () => Reloading().Play(2 * share));
        yield return Posed("reload low", 215, () => Reloading().With(Param.IsCrouching).Play(1.1f));
        yield return Posed("break open", 215, () => Reloading("TwoBarrel").Play(1.1f));
        yield return Posed("swap", 130, () => new Puppet().With(Param.ChangingWeapon).Play(0.25f));
        foreach (var low in new[] { 0, 1 })
        {
            foreach (var seconds in new[] { 0, 0.1f, 0.25f, 0.6f })
                yield return Posed(low == 1 ? "low throw" : "throw", 110, () => WoundUp(low).With(Param.Throw).Play(seconds));
        }

        static Puppet WoundUp(int low) =>
            new Puppet("kite", "Explosion").With(Param.HoldingGrenade).With(Param.GrenadeLowThrow, low).Play(1);
        static Puppet Blind() => new Puppet().With(Param.BlindShooting);
        static Puppet Aiming(string gun = "M4") => new Puppet("skiim", gun).With(Param.IsAiming);
        static Puppet Reloading(string gun = "VK_47") => new Puppet("jackson", gun).With(Param.Reloading).With(Param.ReloadTime, 2);
    }

    static IEnumerable<Cell> Evade()
    {
        (string Name, float Right, float Ahead, float Turn)[] ways =
            [("ahead", 0, 7, 100), ("back", 0, -7, 100), ("left", -7, 0, 170), ("right", 7, 0, 170)];
        foreach (var move in new[] { BodyMove.Slide, BodyMove.Dodge })
        {
            foreach (var way in ways)
                yield return Posed($"{move} {way.Name}", way.Turn, () => new Puppet().Doing(move).Play(0.16f, way.Right, way.Ahead));
        }

        foreach (var way in ways[..3])
        {
            foreach (var seconds in Enumerable.Range(1, 8).Select(frame => frame * 0.088f))
                yield return Posed($"roll {way.Name}", way.Turn, () =>
                    new Puppet().Doing(BodyMove.Roll).Play(seconds, way.Right, way.Ahead));
        }
    }

    static Cell Posed(string name, float turn, Func<Puppet> pose) => new(name, turn, () =>
    {
        var puppet = pose();
        puppet.Model.LocalPosition = Vector3.Zero;
        return puppet.Model.Root;
    });

    static Cell Staged(string look, float turn, bool friendly = true) => new(look.Split('_')[^1], turn, () =>
    {
        var spot = Scenes.Active.Add(new SceneObject("Spot") { new StageSpot { IsFriendly = () => friendly } });
        Resources.Need<Template>(HeroModelProvider.HeroesPath + look).Create(spot);
        return spot;
    });

    static Cell Coarse(string id, Detail detail) => Posed($"{id} {ShapeLibrary.Hero(id).Mesh(detail).Indices.Length / 3}", 160, () =>
    {
        var puppet = new Puppet(id).Play(0.1f);
        var body = puppet.Model.Need<Renderer>(In.Children);
        body.Mesh = body.Far = puppet.Figure.Shape.Mesh(detail);
        return puppet;
    });

    static Cell Falling(string id, int index) => Posed(id, 100 + (40 * index), () =>
    {
        var puppet = new Puppet(id).With(index % 2 == 0 ? Param.IsAiming : Param.IsCrouching, index < 6 ? 1 : 0).Play(0.5f);
        var ground = puppet.Model.Root.Add(new SceneObject("Ground") { Layer = GameLayers.Floor });
        ground.Add(new Collider { Centre = new(0, -0.1f, 0), Half = new(3, 0.1f, 3) });
        puppet.Model.Need<Ragdoll>().Run(Fall(puppet));
        return puppet;

        IEnumerator<Wait> Fall(Puppet puppet)
        {
            yield return Wait.Seconds(0.1f);
            var direction = Quaternion.Euler(0, 130 * index, 0) * Vector3.Forward;
            var shot = new RagdollForce(puppet.BoneAt(HumanBone.Chest), direction, new() { Force = 60 });
            puppet.Model.Need<PlayerRagdollController>().SetRagdollEnabled(true);
            puppet.Model.Need<PlayerRagdollController>().ApplyForce(shot);
        }
    });

    /// <param name="scale">0: so that it fills its cell.</param>
    static Cell Thing(string name, float turn, float scale) => new(name, turn, HasTile: false, Make: () =>
    {
        var bounds = ShapeLibrary.Thing(name).Mesh(Detail.Close).Bounds;
        var size = bounds.Size;
        var model = Models.Thing(name, Detail.Close);
        model.LocalScale = new Vector3(scale > 0 ? scale : 0.9f / MathF.Max(size.X, MathF.Max(size.Y, size.Z)));
        model.LocalPosition = new Vector3(0, -bounds.Min.Y, -bounds.Centre.Z) * model.LocalScale;
        return Scenes.Active.Add(new SceneObject(name) { model });
    });

    /// <summary>Stacks the cells like a shelf and looks at it through a long lens.</summary>
    static void Lay(Sheet sheet)
    {
        const float Distance = 33;
        var rows = (sheet.Cells.Length + sheet.Columns - 1) / sheet.Columns;
        var labels = Scenes.Active.Add(new Canvas("Names"));
        foreach (var (index, cell) in sheet.Cells.Index())
        {
            var shown = cell.Make();
            var place = new Vector2((index % sheet.Columns) - ((sheet.Columns - 1) / 2f), (rows / 2f) - (index / sheet.Columns) - 0.9f);
            shown.Pose = new Pose(new Vector3(place * new Vector2(sheet.Width, sheet.Height), 0), cell.Turn);
            if (cell.HasTile)
                shown.Add(new Renderer { Mesh = Tile, CastsShadow = false });
            labels.Add(new Label(Theme.Tag.Coloured(Theme.Hi).Haloed(), cell.Name, At.Top())
            {
                new WorldMark(shown, Vector3.Down * 0.04f),
            });
            shown.GetAll<Renderer>(In.Children).ForEach(renderer => (renderer.Far, renderer.CastsShadow) = (null, false));
        }

        var half = 0.52f * MathF.Max(rows * sheet.Height, sheet.Columns * sheet.Width * Screen.Size.Y / Screen.Size.X);
        var studio = new Lighting
        {
            Zenith = Colour.Hex(0x18213A), Horizon = Colour.Hex(0x34456B), SunInSky = 0, FogMost = 0, SunColour = Colour.Hex(0xFFF0DC),
        };
        var fov = 2 * float.RadiansToDegrees(MathF.Atan(half / Distance));
        Scenes.Active.Add(new SceneObject("Studio") { new Atmosphere(studio), new SceneObject("Eye") { new Camera() } });
        Scenes.Active.Add(new RoomCamera("Lens", new(0, sheet.Eye, -Distance), Vector3.Zero, fov).Create());
    }

    sealed record Cell(string Name, float Turn, Func<SceneObject> Make, bool HasTile = true);

    sealed record Sheet(
        string Name, int Columns, Cell[] Cells, float Width = 1.45f, float Height = 2.15f, float Seconds = 0.1f, float Eye = 4);
}
