using System.Globalization;

namespace Zarvel.Game.Network;

/// <summary>The wire form of <see cref="MaintenanceMessage"/>: its time as ISO text, in UTC.</summary>
public static class MaintenanceMessageFunctions
{
    const DateTimeStyles AsUtc = DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal;

    public static void Serialize(WireWriter writer, MaintenanceMessage message) =>
        writer.WriteString($"{message.ScheduledMaintenanceUTC:O}");

    public static MaintenanceMessage Deserialize(WireReader reader) =>
        DateTime.TryParse(reader.ReadString(), CultureInfo.InvariantCulture, AsUtc, out var time)
            ? new MaintenanceMessage(time)
            : throw new WireException("A maintenance notice has no readable time.");
}
