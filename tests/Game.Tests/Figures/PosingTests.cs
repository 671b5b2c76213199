/*
 * Poses a Puppet through animator parameters and measures where its bones, colliders and muzzle
 * end up. With sets a parameter, Doing sets the body move and Play lets time pass; each hands the
 * puppet back, so the order in a chain is the order in time. A pose therefore needs a Play after
 * its parameters before anything is measured. Other tests here let bodies fall as ragdolls, count
 * animation events or count allocated bytes.
 */
using static Zarvel.Game.Player.PlayerAnimationController;

namespace Zarvel.Game.Tests;

public sealed class PosingTests : TestGame
{
    const float LowestCover = 0.95f;
    const float Frame = 1f / 45;

    public static TheoryData<string> Heroes => [.. Values.Get<HeroList>().GetIds()];

    [Theory]
    [MemberData(nameof(Heroes))]
    public void A_hero_stands_with_his_head_over_low_covers_and_hides_behind_them_whatever_he_does_there(string hero)
    {
        var puppet = new Puppet(hero).Play(0.1f);
        // The ray runs level at 1.55 from five units behind the figure, so the first thing it
        // meets at that height has to be the head.
        Assert.Contains("Head", Physics.Cast(new(0, 1.55f, -5), Vector3.Forward, 10, LayerMask.All).Collider?.SceneObject.Name);
        Assert.InRange(puppet.With(Param.IsCrouching).Play(0.3f).Height, 0.7f, LowestCover);

        // Reloading stays set through all the walks below. Each direction gets 45 frames, one
        // second in all, and each frame is measured, so a head that bobs up for a moment is caught
        // too.
        puppet.With(Param.Reloading).With(Param.ReloadTime, 1);
        foreach (var (right, ahead) in new[] { (0, 0), (0, 3), (3, 0), (0, -3) })
        {
            for (var frame = 0; frame < 45; frame++)
                Assert.InRange(puppet.Play(Frame, right, ahead).Height, 0.7f, LowestCover);
        }
    }

    [Theory]
    [InlineData(0.95f)]
    [InlineData(1.2f)]
    [InlineData(1.3f)]
    public void Aiming_from_a_crouch_brings_the_muzzle_over_the_cover(float cover)
    {
        var puppet = new Puppet("jackson")
            .With(Param.IsCrouching).With(Param.CoverHeight, cover).Play(0.3f)
            .With(Param.IsAiming).Play(0.2f);
        // The window moves with the cover: at 0.95 the muzzle has to lie between 0.98 and 1.2, so
        // it clears the edge without the hero standing up.
        Assert.InRange(puppet.Model.Find("Muzzle")!.Position.Y, cover + 0.03f, cover + 0.25f);
    }

    [Theory]
    [MemberData(nameof(Heroes))]
    public void Who_fires_blind_over_a_low_cover_shows_his_arms_and_not_his_head(string hero)
    {
        foreach (var cover in new[] { 0.95f, 1.3f })
        {
            // A new puppet for each cover, so that the blind fire set for the first does not carry
            // over into the crouch for the second.
            var puppet = new Puppet(hero)
                .With(Param.IsCrouching).With(Param.CoverHeight, cover).Play(0.3f)
                .With(Param.BlindShooting).Play(0.2f);
            // At a cover of 1.3 the top of the head lies between 1.1 and 1.3, the forearm between
            // 1.6 and 1.8. The lower bound on the head keeps the hero from sinking far below the
            // edge.
            Assert.InRange(puppet.Model.Find("HeadBox")!.Need<Collider>().Bounds.Max.Y, cover - 0.2f, cover);
            Assert.InRange(puppet.Model.Find("ForearmRBox")!.Need<Collider>().Bounds.Max.Y, cover + 0.3f, cover + 0.5f);
            Assert.InRange(puppet.Model.Find("Muzzle")!.Position.Y, cover + 0.2f, cover + 0.5f);
        }
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(0, 4)]
    [InlineData(0, 6)]
    [InlineData(4, 0)]
    [InlineData(-1, 0)]
    [InlineData(0, -4)]
    public void The_ball_of_a_planted_foot_does_not_slide(float right, float ahead)
    {
        var ball = new Vector3(0, -0.08f, 0.15f);
        var puppet = new Puppet().Play(1, right, ahead);
        // Each element plays one more frame, so the four seconds are stored in a list at once.
        // Left lazy, the sequence would be walked twice by the Zip below, and the puppet would be
        // played on in between.
        List<Vector3> way = [.. Enumerable.Range(0, 180).Select(_ => puppet.Play(Frame, right, ahead).BoneAt(HumanBone.FootL, ball))];
        // Pairs each frame with the next, which makes 179 steps of 180 points. A step counts as
        // planted only if both its ends are under a millimetre high, which leaves out landing and
        // lifting off.
        var planted = way.Zip(way.Skip(1)).Where(step => MathF.Max(step.First.Y, step.Second.Y) < 0.001f).ToList();

        // Without enough planted steps the average below would mean little, and with none it would
        // throw. The upper bound makes sure that the foot also leaves the floor.
        Assert.InRange(planted.Count, 15, 120);
        // Dividing by the frame time turns the distance into a speed: 0.05 a second is about a
        // millimetre in a frame.
        Assert.InRange(planted.Average(step => Vector3.Distance(step.First, step.Second) / Frame), 0, 0.05f);
    }

    [Fact]
    public void Both_hands_are_on_every_gun_when_it_is_aimed()
    {
        // Having a muzzle is what makes a thing a gun here; the rest of the library is passed
        // over.
        foreach (var gun in ShapeLibrary.ThingNames.Where(name => ShapeLibrary.Thing(name).Muzzle is not null))
        {
            var puppet = new Puppet("montana", gun).With(Param.IsAiming).Play(0.5f);
            var palm = new Vector3(0, -0.06f, 0);
            var right = Vector3.Distance(puppet.BoneAt(HumanBone.HandR, palm), puppet.BoneAt(HumanBone.Grip));
            // The place for the second hand comes from the gun's own shape and is measured from
            // the grip bone, so the left palm is held against each gun separately.
            var foreGrip = puppet.BoneAt(HumanBone.Grip, ShapeLibrary.Thing(gun).SecondHand.Point);
            var left = Vector3.Distance(puppet.BoneAt(HumanBone.HandL, palm), foreGrip);
            Assert.True(MathF.Max(left, right) < 0.01f, $"{gun}: left {left}, right {right}");
        }
    }

    [Fact]
    public void One_long_frame_over_a_whole_throw_raises_its_release_and_its_end_once_each()
    {
        List<string> heard = [];
        _ = new EventLog<GrenadeThrowAnimationEvent>(_ => heard.Add("release"));
        _ = new EventLog<GrenadeThrowEndAnimationEvent>(_ => heard.Add("end"));
        var puppet = new Puppet("kite", "Smoke").With(Param.Throw);

        // A single Advance covers both event times, so both have to be raised within it and in
        // their order. The second played afterwards shows that neither comes again.
        puppet.Animator.Advance(0.5f);
        Assert.Equal(["release", "end"], heard);
        puppet.Play(1);
        Assert.Equal(2, heard.Count);
    }

    [Theory]
    [InlineData(0.1f)]
    [InlineData(0.35f)]
    [InlineData(0.8f)]
    public void A_roll_goes_round_once_and_never_back_however_early_it_is_ended(float seconds)
    {
        var puppet = new Puppet().Doing(BodyMove.Roll);
        float turned = 0;
        // The loop runs on to 1.2 seconds after the roll is no longer asked for, which gives it
        // time to finish. With 0.1 the roll is asked for in five frames only.
        for (float time = 0; time < 1.2f; time += Frame)
        {
            var before = Pitch();
            puppet.Doing(time < seconds ? BodyMove.Roll : BodyMove.None).Play(Frame, ahead: time < seconds ? 6 : 0);
            // Adding up small signed steps counts a whole turn as 360, where end minus start would
            // give 0. A step from 170 to -170 adds 20, and a roll that unwound would take its
            // degrees off again.
            turned += Maths.DeltaAngle(before, Pitch());
        }

        Assert.Equal(360, turned, tolerance: 15);

        // The angle about the sideways axis, read from the second row of the first bone's matrix.
        float Pitch() => float.RadiansToDegrees(MathF.Atan2(puppet.Animator.Bones[0].M23, puppet.Animator.Bones[0].M22));
    }

    [Fact]
    public void Bodies_come_to_rest_on_the_floor_and_on_their_own_side_of_a_wall()
    {
        // The floor's top lies at height 0, and the near face of the wall at -0.6 + 0.1 = -0.5.
        // The limits at the end are set against these two.
        Scenes.Active.Add(new SceneObject { Layer = GameLayers.Floor })
            .Add(new Collider { Centre = new(0, -0.5f, 0), Half = new(20, 0.5f, 20) });
        Scenes.Active.Add(new SceneObject { Layer = GameLayers.Wall })
            .Add(new Collider { Centre = new(0, 2, -0.6f), Half = new(20, 2, 0.1f) });
        // Even puppets stand and odd ones crouch, so bodies fall from both poses.
        var puppets = Enumerable.Range(0, 30).Select(index => new Puppet().With(Param.IsCrouching, index % 2).Play(0.4f)).ToList();
        foreach (var puppet in puppets)
        {
            var force = new RagdollWeaponForce { Force = App.Random.Range(0f, 170), UpwardsModifier = 2 };
            // The ragdoll is switched on before the shot is applied, so that the push meets a body
            // that is already loose.
            puppet.Model.Need<PlayerRagdollController>().SetRagdollEnabled(true);
            var shot = new RagdollForce(puppet.BoneAt(HumanBone.Chest), App.Random.OnUnitCircle.OnFloor, force);
            puppet.Model.Need<PlayerRagdollController>().ApplyForce(shot);
        }

        Run(3);
        // Up to six of the thirty may still be moving after three seconds. The places are measured
        // 1.1 seconds later, for each body, whether it rests or not.
        Assert.InRange(puppets.Count(puppet => puppet.Model.Need<Ragdoll>().AtRest), 24, 30);
        Run(1.1f);
        Assert.All(puppets, puppet =>
        {
            Assert.InRange(puppet.BoneAt(HumanBone.Hips).Y, 0.03f, 0.4f);
            HumanBone[] outermost = [HumanBone.Hips, HumanBone.Head, HumanBone.FootL, HumanBone.FootR];
            // Reaching -0.55 lets a bone sink five hundredths into the wall's face, but not come
            // out behind it at -0.7.
            Assert.All(outermost, bone => Assert.InRange(puppet.BoneAt(bone).Z, -0.55f, 4));
        });
    }

    [Fact]
    public void Posing_allocates_nothing()
    {
        var puppet = new Puppet().With(Param.ReloadTime, 1);
        // The puppet is made outside Act, so what its making allocates is not counted. Act takes
        // it through running, sliding, rolling, shooting and reloading, and puts the move, the
        // reload and the aim back at its end.
        Assert.Equal(0, Garbage.BytesOf(Act));

        void Act()
        {
            puppet.Play(1, ahead: 6).Doing(BodyMove.Slide).Play(0.5f, ahead: 7);
            puppet.Doing(BodyMove.Roll).Play(0.5f, right: 7).Doing(BodyMove.None);
            puppet.With(Param.IsAiming).With(Param.IsShoot).Play(0.5f);
            puppet.With(Param.Reloading).Play(1).With(Param.Reloading, 0).With(Param.IsAiming, 0);
        }
    }
}
