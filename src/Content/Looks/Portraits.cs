namespace Zarvel.Content;

/// <summary>The pictures of the interface that are taken from the models: hero cards, skins, avatars and the guns' icons.</summary>
public static class Portraits
{
    const int CardWidth = 300, CardHeight = 400, SkinWidth = 192, SkinHeight = 256, AvatarSide = 192;
    const int GunWidth = 300, GunHeight = 110;

    /// <summary>All guns are shown at one scale, unless they would not fit.</summary>
    const float GunPixelsPerUnit = 300;

    static readonly (Colour, Colour) Slate = (Colour.Hex(0x34456B), Colour.Hex(0x18213A));
    static readonly (Colour, Colour) Selected = (Colour.Hex(0x2E8FFF), Colour.Hex(0x1747B8));

    /// <summary>The sun is meant from the camera.</summary>
    static readonly Lighting Studio =
        new() { Sun = new(-0.5f, 0.55f, -0.67f), SunColour = Colour.Hex(0xFFEBCC), SunStrength = 2.1f, SkyStrength = 0.6f };

    public static void Register()
    {
        foreach (var look in HeroModels.Looks)
        {
            Resources.Add($"Cards/{look}", () => Card(look));
            Resources.Add($"Cards/{look}_selected", () => Card(look) with { Background = Selected });
            Resources.Add($"Skins/{look}", () => Card(look) with { Width = SkinWidth, Height = SkinHeight });
            Resources.Add($"Avatars/{look}", () => Avatar(look));
        }

        foreach (var gun in Values.Get<WeaponsListSO>().Weapons)
            Resources.Add($"Weapons/{gun.Model}", () => Icon(gun.Model));
    }

    static Portrait Icon(string gun) => new(GunWidth, GunHeight, () => Scenes.Active.Add(Models.Gun(gun)), FromTheSide) { AsIcon = true };

    static Portrait Card(string look)
    {
        var hero = HeroModels.HeroIdOf(look);
        return new(CardWidth, CardHeight, () => Stage(look, HeroLooks.PoseOf(hero), HeroLooks.GunOf(hero)), Eye)
        {
            Background = Slate,
            Lighting = Studio,
        };

        static (Pose, float) Eye(SceneObject model)
        {
            var head = model.Need<Animator>().Bones[(int)HumanBone.Head].Translation;
            return (Facing(head - Vector3.Up * 0.12f, distance: 3.4f, yaw: 22, pitch: 3), 19);
        }
    }

    static Portrait Avatar(string look) =>
        new(AvatarSide, AvatarSide, () => Stage(look, "Stand", gun: null),
            _ => (Facing(Vector3.Up * 1.59f, distance: 1.2f, yaw: 22, pitch: 5), 28))
        {
            Background = Slate,
            Lighting = Studio,
        };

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
        var bounds = gun.GetAll<Renderer>(In.Children).Select(renderer => renderer.Bounds).Aggregate((all, one) => all.Including(one));
        var height = MathF.Max(GunHeight / GunPixelsPerUnit, Margin * MathF.Max(bounds.Size.Y, bounds.Size.Z * GunHeight / GunWidth));
        return (Facing(bounds.Centre, Distance, yaw: 90, pitch: 0), float.RadiansToDegrees(height / Distance));
    }

    /// <summary>A camera that looks at a point from in front, so many degrees round to the model's right and from above.</summary>
    static Pose Facing(Vector3 point, float distance, float yaw, float pitch)
    {
        var rotation = Quaternion.Euler(pitch, 180 + yaw, 0);
        return new(point + rotation * Vector3.Back * distance, rotation);
    }
}
