/*
 * Sends a sample object through `Records` and back and checks that wrong types and damaged bytes
 * are refused, then checks the member order and the partial reading of `Json`. The record tests
 * share the static `Sample` and only read it. The nested types at the end supply the shapes under
 * test: a struct as a dictionary key, boxed values, a nullable date and an inherited field.
 */
namespace Zarvel.Engine.Tests;

public class RecordTests
{
    static readonly Profile Sample = new()
    {
        Name = "Zoë",
        Levels = new() { [new(DayOfWeek.Friday, 7)] = [1, 2] },
        Boxed = new() { ["a"] = 0.5f, ["b"] = true },
        Place = new(1, 2, 3),
        Day = new(2026, 1, 2),
    };

    [Fact]
    public void A_value_comes_back_with_all_its_types()
    {
        var read = Records.Read<Profile>(Records.Write(Sample))!;
        Assert.Equal((Sample.Name, Sample.Place, Sample.Day), (read.Name, read.Place, read.Day));
        Assert.Equal(Sample.Levels, read.Levels);
        Assert.Equal(Sample.Boxed, read.Boxed);
    }

    [Fact]
    public void Another_type_is_refused_both_ways()
    {
        Assert.Throws<InvalidCastException>(() => Records.Read<Profile>(Records.Write("text")));
        // A `Profile` is an `object`, yet asking for `object` is refused, so being assignable is
        // not enough to read a record.
        Assert.Throws<InvalidCastException>(() => Records.Read<object>(Records.Write(Sample)));
        Assert.Throws<NotSupportedException>(() => Records.Write(new List<object> { Sample }));
    }

    [Fact]
    public void Every_cut_and_every_changed_byte_reads_as_unreadable()
    {
        var whole = Records.Write(Sample);
        for (var at = 0; at < whole.Length; at++)
        {
            byte[] changed = [.. whole];
            // Flipping one bit guarantees that the byte differs from the one written, so no
            // position passes unchanged.
            changed[at] ^= 0x40;
            Assert.Throws<InvalidDataException>(() => Records.Read<Profile>(changed));
            // The cuts run from empty input to one byte short of the whole.
            Assert.Throws<InvalidDataException>(() => Records.Read<Profile>(whole.AsSpan(0, at)));
        }
    }

    [Fact]
    public void Json_puts_the_base_first_and_leaves_what_the_text_lacks()
    {
        // `Id` is declared in `Base`, Friday is written as 5, the UTC date carries no zone suffix,
        // and the computed `Twice` is left out.
        Assert.Equal("""{"Id":1,"Kind":5,"Day":"2026-01-02T00:00:00"}""", Json.Write(new Derived()));

        var target = new Derived { Id = 9 };
        // The text has no `Id`, so the 9 set above must survive.
        Json.ReadInto("""{"Kind":1}""", target);
        Assert.Equal((9, DayOfWeek.Monday), (target.Id, target.Kind));
    }

    readonly record struct Key(DayOfWeek Kind, int Number);

    sealed class Profile
    {
        public required string Name { get; init; }

        public required Dictionary<Key, List<int>> Levels { get; init; }

        public required Dictionary<string, object> Boxed { get; init; }

        public Vector3 Place { get; init; }

        public DateTime? Day { get; init; }
    }

    class Base
    {
        public int Id = 1;
    }

    sealed class Derived : Base
    {
        public DayOfWeek Kind = DayOfWeek.Friday;
        public DateTime Day = new(2026, 1, 2, 0, 0, 0, DateTimeKind.Utc);

        public int Twice => 2 * Id;
    }
}
