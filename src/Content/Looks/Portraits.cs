namespace Zarvel.Content;

/// <summary>The pictures of the interface that are taken from the models: hero cards, skins, avatars and the guns' icons.</summary>
public static class Portraits
{
    /// <summary>Before the name of a prop or gun: its picture in colour, seen from the front and a little from above.</summary>
    public const string ThingFolder = "Things/";

    const int CardWidth = 300, CardHeight = 400, SkinWidth = 192, SkinHeight = 256, AvatarSide = 192;
    const int GunWidth = 300, GunHeight = 110, ThingSide = 256;

    /// <summary>All guns are shown at one scale, unless they would not fit.</summary>
    const float GunPixelsPerUnit = 300;

    static readonly (Colour, Colour) Slate = (Colour.Hex(0x34456B), Colour.Hex(0x18213A));

    /// <summary>The sun is meant from the camera.</summary>
    static readonly Lighting Studio =
        new() { Sun = new(-0.5f, 0.55f, -0.67f), SunColour = Colour.Hex(0xFFEBCC), SunStrength = 2.1f, SkyStrength = 0.6f };

    public static void Register()
    {
        foreach (var look in HeroModels.Looks)
        {
            Resources.Add($"Cards/{look}", () => Card(look));
            Resources.Add($"Skins/{look}", () => Card(look) with { Width = SkinWidth, Height = SkinHeight, Background = Slate });
        }

        foreach (var avatar in Values.Get<AvatarListSO>().Sprites)
            Resources.Add(avatar, () => Avatar(Path.GetFileName(avatar)));
        foreach (var gun in Values.Get<WeaponsListSO>().Weapons)
            Resources.Add($"Weapons/{gun.Model}", () => Icon(gun.Model));
        foreach (var thing in ShapeLibrary.ThingNames)
            Resources.Add(ThingFolder + thing, () => Thing(thing));
    }

    /// <summary>A slowly turning model inside a screen, in the light of the portraits; <c>Show</c> gives it one.</summary>
    public static ModelView Live(string name, At at, int pixels = 512) => new ModelView(name, pixels, at) { DegreesASecond = 24 }
        .With(view => view.Portrait = view.Portrait with { Lighting = Studio });

    static Portrait Thing(string name) =>
        new(ThingSide, ThingSide, () => Scenes.Active.Add(Models.Thing(name, Detail.Close)), FromTheFront) { Lighting = Studio };

    static Portrait Icon(string gun) => new(GunWidth, GunHeight, () => Scenes.Active.Add(Models.Gun(gun)), FromTheSide) { AsIcon = true };

    /// <summary>Its ground is clear, for the colour of a card that is selected or not.</summary>
    static Portrait Card(string look)
    {
        var hero = HeroModels.HeroIdOf(look);
        return new(CardWidth, CardHeight, () => Stage(look, HeroLooks.PoseOf(hero), HeroLooks.GunOf(hero)), Eye) { Lighting = Studio };

        static (Pose, float) Eye(SceneObject model)
        {
            var head = model.Need<Animator>().Bones[(int)HumanBone.Head].Translation;
            return (Facing(head - Vector3.Up * 0.12f, distance: 3.4f, yaw: 22, pitch: 3), 19);
        }
    }

    /// <summary>A prop, never a hero, who would be taken for the one on the pitch. Its ground is clear, for the colour of a side.</summary>
    static Portrait Avatar(string thing)
    {
        return new(AvatarSide, AvatarSide, Model, Eye) { Lighting = Studio };

        SceneObject Model()
        {
            var model = Scenes.Active.Add(Models.Thing(thing, Detail.Close));
            model.Need<ShapeModel>().Wear(new() { Accent = Theme.Silver, AccentGlow = Theme.Volt });
            return model;
        }

        static (Pose, float) Eye(SceneObject model)
        {
            const float Fov = 20;
            var bounds = BoundsOf(model);
            var half = 1.15f * MathF.Max(bounds.Half.X, bounds.Half.Y);
            return (Facing(bounds.Centre, half / float.TanPi(Fov / 360) + bounds.Half.Z / 2, yaw: 18, pitch: 8), Fov);
        }
    }

    static SceneObject Stage(string look, string pose, string? gun)
    {
        var puppet = Scenes.Active.Add(HeroModels.Puppet(look));
        var (figure, animator) = (puppet.Need<Figure>(), puppet.Need<Animator>());
        if (gun is not null)
            animator.Bone(nameof(HumanBone.Grip)).Add(Models.Gun(gun));

        figure.StagePose = PoseLibrary.Shared.Pose(pose);
        figure.ShowClose();
        animator.Advance(0);
        return puppet;
    }

    /// <summary>From so far away that nothing is foreshortened, with the muzzle to the right.</summary>
    static (Pose, float) FromTheSide(SceneObject gun)
    {
        const float Distance = 20, Margin = 1.04f;
        var bounds = BoundsOf(gun);
        var height = MathF.Max(GunHeight / GunPixelsPerUnit, Margin * MathF.Max(bounds.Size.Y, bounds.Size.Z * GunHeight / GunWidth));
        return (Facing(bounds.Centre, Distance, yaw: 90, pitch: 0), float.RadiansToDegrees(height / Distance));
    }

    static (Pose, float) FromTheFront(SceneObject thing)
    {
        const float Fov = 20;
        var bounds = BoundsOf(thing);
        return (Facing(bounds.Centre, 0.46f * bounds.Size.Length() / float.TanPi(Fov / 360), yaw: 25, pitch: 16), Fov);
    }

    static Box BoundsOf(SceneObject model) =>
        model.GetAll<Renderer>(In.Children).Select(renderer => renderer.Bounds).Aggregate((all, one) => all.Including(one));

    /// <summary>A camera that looks at a point from in front, so many degrees round to the model's right and from above.</summary>
    static Pose Facing(Vector3 point, float distance, float yaw, float pitch)
    {
        var rotation = Quaternion.Euler(pitch, 180 + yaw, 0);
        return new(point + rotation * Vector3.Back * distance, rotation);
    }
}
