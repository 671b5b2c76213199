/*
 * Checks the figures and things that are built from text notation: how tall the heroes are, how
 * the detail levels compare, how much volume a form encloses, and how mistakes are reported. Read
 * turns a text into the section called Thing of a sheet named things.txt, which the volume and
 * mistake tests use; the others go through the shared libraries.
 */
using static Zarvel.Game.Player.PlayerAnimationController;

namespace Zarvel.Game.Tests;

public sealed class ShapeTests : TestGame
{
    [Fact]
    public void Every_look_of_every_hero_is_a_figure_that_no_low_cover_gives_away()
    {
        Assert.All(HeroModels.Looks, look =>
        {
            var puppet = new Puppet(look).With(Param.IsCrouching).Play(0.4f);
            var skin = puppet.Animator.Skin.ToArray();
            var vertices = puppet.Figure.Shape.Mesh(Detail.Near).Vertices.ToArray();
            // These are the vertices before posing, so this is the hero's standing height although
            // the puppet crouches.
            Assert.InRange(vertices.Max(vertex => vertex.Position.Y), 1.65f, 1.9f);
            // A vertex without a second weight follows one bone, so that bone's matrix alone gives
            // its posed place. Blended vertices are left out, as they would need two.
            var rigid = vertices.Where(vertex => vertex.SecondWeight == 0);
            Assert.InRange(rigid.Max(vertex => Vector3.Transform(vertex.Position, skin[vertex.Bone]).Y), 0.8f, 0.95f);
            Assert.Contains(vertices, vertex => vertex.Slot == PaintSlot.Accent);
        });
    }

    [Fact]
    public void Every_gun_and_prop_has_triangles_and_fewer_of_them_from_afar()
    {
        Assert.All(ShapeLibrary.ThingNames, name =>
        {
            Detail[] details = [Detail.Far, Detail.Near, Detail.Close];
            int[] counts = [.. details.Select(detail => ShapeLibrary.Thing(name).Mesh(detail).Indices.Length)];
            // Each count is the upper bound for the level before it, so equal counts pass, but an
            // empty mesh does not.
            Assert.InRange(counts[0], 1, counts[1]);
            Assert.InRange(counts[1], 1, counts[2]);
        });
    }

    /// <summary>A hole, or a face turned inwards, changes the volume that the triangles enclose about a point far away.</summary>
    [Theory]
    [InlineData("0 0 0 10 20 30", 6000)]
    [InlineData("plate:10,0 0,0 30,0 30,10 10,10 10,20 0,20", 4000)]
    [InlineData("plate:10,0 0,20 10,20 10,10 30,10 30,0 0,0", 4000)]
    [InlineData("rod 0,5 40,5", 3142)]
    [InlineData("pot @0,0,90 -10,0 -10,10,10 10,10,10 10,0", 4189)]
    [InlineData("pot 0,8 0,10 10,10 10,8 0,8", 1131)]
    [InlineData("band:10,2 0,0 50,0,5 50,50", 2000)]
    [InlineData("wire:4 x2,10,0,0 0,0 0,100", 2513)]
    [InlineData("~2 20,10,10 0,10,10", 6283)]
    [InlineData("o 20 2 2", 1579)]
    [InlineData("& 0,0,0,3 0,0,20 0,0,40", 1131)]
    public void A_form_is_a_closed_solid_of_its_volume_and_so_is_its_mirror_image(string form, float cubicCentimetres)
    {
        var mesh = Read($"[Thing]\nBody* T {form}").Mesh(Detail.Close);
        var corners = mesh.Indices.ToArray().Select(index => (mesh.Vertices[index].Position * 100) + new Vector3(70, 50, 90));
        // Sums the signed volumes of the tetrahedra between the reference point and each triangle.
        // Taking the third corner before the second makes faces of this winding count as positive;
        // an inside-out twin would cancel its partner out.
        var volume = corners.Chunk(3).Sum(triangle => Vector3.Dot(triangle[0], Vector3.Cross(triangle[2], triangle[1]))) / 6;
        // Halved because the star in Read's text adds the mirror image. A box of 10 by 20 by 30
        // may give 5160 to 6060: there is more room below, since flat faces cut the corners of
        // round forms.
        Assert.InRange(volume / 2, 0.86f * cubicCentimetres, 1.01f * cubicCentimetres);
    }

    [Theory]
    [InlineData("Body T 0 0 0 1 1", "a box takes centre, size")]
    [InlineData("Body T rod 0,1 1,one", "expected a number, found \"one\"")]
    [InlineData("Body T cone 0,1 1,1", "found \"cone\"")]
    [InlineData("Body Q 0 0 0 9 9 9", "no paint \"Q\"")]
    [InlineData("Body :Nothing", "no section [Nothing]")]
    [InlineData("Body :Thing", "in a circle")]
    [InlineData("move Lid wobble 0 0 1", "found \"wobble\"")]
    public void A_mistake_in_a_shape_is_told_with_its_file_and_line(string line, string told)
    {
        // The faulty line comes after a comment, a heading and an empty line, so it is told as the
        // fourth only if those are counted too. Building the mesh belongs to the call, so a
        // mistake may surface as late as that.
        var message = Assert.Throws<DataException>(() => Read($"# A comment\n[Thing]\n\n{line}").Mesh(Detail.Close).Indices.Length).Message;
        Assert.Contains("things.txt, line 4", message);
        Assert.Contains(told, message);
    }

    [Theory]
    [InlineData("Sit :Lie c 1 2 3", "no pose \"Lie\"")]
    [InlineData("Sit c 1 2", "expected a number")]
    [InlineData("Sit q 1 2", "found \"q\"")]
    [InlineData("clip Nod 1 once 0 0 .5=Stand .2=Stand", "in the order")]
    public void A_mistake_in_a_pose_is_told_with_its_file_and_line(string line, string told)
    {
        // The first line defines Stand, so the clip case names a pose that exists and can fail
        // only over its times, .5 before .2.
        var message = Assert.Throws<DataException>(() => new PoseLibrary(NotationLine.Split("poses.txt", $"Stand o 1\n{line}"))).Message;
        Assert.Contains("poses.txt, line 2", message);
        Assert.Contains(told, message);
    }

    static ThingShape Read(string text) => new(new ShapeSheet(NotationLine.Split("things.txt", text)), "Thing");
}
