using System.Globalization;

namespace Zarvel.Game.Network;

/// <summary>The wire form of <see cref="MaintenanceMessage"/>: its time as ISO text, in UTC; empty without one.</summary>
public static class MaintenanceMessageFunctions
{
    const DateTimeStyles AsUtc = DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal;

    public static void Serialize(WireWriter writer, MaintenanceMessage message) =>
        writer.WriteString($"{message.ScheduledMaintenanceUTC:O}");

    public static MaintenanceMessage Deserialize(WireReader reader) => reader.ReadString() switch
    {
        "" => new(null),
        var text when DateTime.TryParse(text, CultureInfo.InvariantCulture, AsUtc, out var time) => new(time),
        _ => throw new WireException("A maintenance notice has no readable time."),
    };
}
