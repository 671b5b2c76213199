/*
 * Sorts lines into named sections in one pass, keeping their order. HeroShape and ThingShape fetch
 * sections by name and interpret the lines themselves; here just the headings and the leading
 * paints are understood.
 */
namespace Zarvel.Content;

/// <summary>Shape files cut into their [sections], with the paints that stand before the first section of each.</summary>
public sealed class ShapeSheet
{
    readonly Dictionary<string, List<NotationLine>> _sections = [];

    public ShapeSheet(IEnumerable<NotationLine> lines)
    {
        List<NotationLine>? section = null;
        foreach (var line in lines)
        {
            var first = line.Words[0];
            // Closes a section whose lines came from the previous file, so that paints at the top
            // of the next file reach the shared box.
            if (section is [var opened, ..] && opened.File != line.File)
                section = null;

            // Names must be unique across all files of the sheet, not just within one.
            if (first is ['[', .., ']'])
                section = _sections.TryAdd(first[1..^1], []) ? _sections[first[1..^1]] : throw line.Mistake($"{first} stands twice");
            else if (section is not null)
                section.Add(line);
            else if (first == "paint")
                Paints.Read(line);
            else
                throw line.Mistake($"expected a paint or a [section], found \"{first}\"");
        }
    }

    public PaintBox Paints { get; } = new();

    public IEnumerable<string> Names => _sections.Keys;

    /// <summary>
    /// The asking line, when given, lets the error point at the place that named the section.
    /// </summary>
    public IReadOnlyList<NotationLine> Section(string name, NotationLine? askedIn = null) =>
        _sections.TryGetValue(name, out var lines)
            ? lines
            : throw askedIn?.Mistake($"there is no section [{name}]")
                ?? new DataException("*-parts.txt", $"[{name}]", "there is no such section.");
}
