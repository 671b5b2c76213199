using static Zarvel.Game.Player.PlayerAnimationController;

namespace Zarvel.Testing;

/// <summary>A hero's model in the active scene that is posed by hand, without a fighter or a frame around it.</summary>
public sealed class Puppet
{
    const float StepSeconds = 1f / 45;

    /// <param name="holds">A gun or a grenade.</param>
    public Puppet(string look = "skiim", string? holds = "M4")
    {
        var character = Resources.Need<Template>(HeroModelProvider.HeroesPath + look).Make();
        Animator = character.Need<Animator>(In.Children);
        Animator.Enabled = false;
        Model.Remove(Model.Need<StagePresence>());
        Scenes.Active.Add(character);
        if (holds is null)
            return;

        var shape = ShapeLibrary.Thing(holds);
        Animator.Bone(nameof(HumanBone.Grip)).Add(shape.Muzzle is null ? Models.InHand(holds) : Models.Gun(holds));
        Animator.Controller = AnimatorControllers.Named(shape.Muzzle is null ? "Grenade" : shape.OneHanded ? "Pistol" : "Rifle");
    }

    public Animator Animator { get; }

    public SceneObject Model => Animator.SceneObject;

    public Figure Figure => Model.Need<Figure>();

    /// <summary>The top of the highest hit box.</summary>
    public float Height => Model.GetAll<BodyPart>(In.Children).Max(part => part.Collider.Bounds.Max.Y);

    public Vector3 BoneAt(HumanBone bone, Vector3 offset = default) => Model.ToWorld(Vector3.Transform(offset, Animator.Bones[(int)bone]));

    public Puppet With(int parameter, float value = 1)
    {
        Animator.SetFloat(parameter, value);
        return this;
    }

    public Puppet Doing(BodyMove move) => With(Param.Move, (int)move);

    /// <summary>Poses for so long, moving to the right and ahead at these speeds.</summary>
    public Puppet Play(float seconds, float right = 0, float ahead = 0)
    {
        for (var step = 0; step < MathF.Round(seconds / StepSeconds); step++)
        {
            Model.LocalPosition += new Vector3(right, 0, ahead) * StepSeconds;
            Animator.Advance(StepSeconds);
        }

        return this;
    }
}
