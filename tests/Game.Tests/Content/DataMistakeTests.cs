namespace Zarvel.Game.Tests;

public class DataMistakeTests
{
    [Theory]
    [InlineData("""{ "Name": "a" }""", "the field Cost is missing")]
    [InlineData("""{ "Cost": null }""", "Thing.Cost: expected a value")]
    [InlineData("""{ "Cost": 1, "Name": null }""", "Thing.Name: expected a value")]
    [InlineData("""{ "Cost": 1, "Parts": [null] }""", "Thing.Parts[0]: expected a value")]
    [InlineData("""{ "Cost": 1, "Cost": 2 }""", "'Cost'")]
    [InlineData("""{ "Cost": 1, "_cost": 2 }""", "the field cost is given twice")]
    [InlineData("""{ "Cost": 1, "Perk": 12345 }""", "Thing.Perk: expected one of")]
    [InlineData("""{ "Cost": 1, "Prize": 2 }""", "has no field Prize")]
    public void A_mistake_is_told_with_its_file_and_place(string json, string told)
    {
        var message = Assert.Throws<DataException>(() => Read(json)).Message;

        Assert.StartsWith("Data/things.json, ", message);
        Assert.Contains(told, message);
    }

    [Fact]
    public void Null_may_stand_where_the_member_allows_it_and_a_number_for_known_flags() => Assert.Equal(
        (null, Perk.Combo | Perk.Shield), Read("""{ "Cost": 1, "Note": null, "Perk": 6 }""") is var it ? (it.Note, it.Perk) : default);

    [Theory]
    [InlineData("Mien", "LeftShift", "no action \"Mien\"")]
    [InlineData("Shoot", "LeftShift", "\"Mine\" is missing")]
    [InlineData("Mine", "U", "MouseSpeed and Mine")]
    [InlineData("Mine", "S", "Ahead and Mine")]
    [InlineData("Mine", "F11", "Mine and the full screen")]
    public void A_key_map_has_every_action_and_no_other_and_gives_each_a_key_of_its_own(string insteadOfMine, string key, string told)
    {
        var map = Values.Get<StandaloneDesktopInputMapSO>();
        var keys = map.Keys.Select(row => row.ActionName == ActionNames.Mine ? new(insteadOfMine, key) : row);

        var message = Assert.Throws<DataException>(() => KeyMap.RefuseWrongActions(map with { Keys = [.. keys] })).Message;

        Assert.StartsWith("Data/keys.json, ", message);
        Assert.Contains(told, message);
    }

    [Fact]
    public void An_action_with_two_rows_is_refused_since_only_the_first_would_count()
    {
        var map = Values.Get<StandaloneDesktopInputMapSO>();
        var copied = map with { Keys = [.. map.Keys, new(ActionNames.Reload, "P")] };

        Assert.Contains("\"Reload\" has two rows", Assert.Throws<DataException>(() => KeyMap.RefuseWrongActions(copied)).Message);
    }

    [Fact]
    public void A_wrong_key_in_a_sentence_is_told_with_the_sentence() => Assert.Contains(
        "\"Hold {Slied}.\": there is no action \"Slied\"", Assert.Throws<DataException>(() => KeyMap.InText("Hold {Slied}.")).Message);

    static Thing Read(string json) =>
        (Thing)new ValueReader("things.json").Read(typeof(Thing), DataFiles.Parse(json, "things.json"), nameof(Thing))!;

    sealed record Thing
    {
        public required int Cost { get; init; }
        public string Name { get; init; } = "";
        public string? Note { get; init; } = "none";
        public string[] Parts { get; init; } = [];
        public Perk Perk { get; init; }
    }
}
