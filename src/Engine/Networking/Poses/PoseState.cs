namespace Zarvel.Engine;

/// <summary>Where an object was at one moment of its driver's clock: 17 bytes, or 21 with pitch and roll.</summary>
/// <param name="Ticks">Quarter milliseconds, wrapping. Whole milliseconds would double the error in speed.</param>
/// <param name="Teleports">Counts jumps that must not be blended, wrapping at 16.</param>
/// <param name="MovingFor">For how many states the object has been moving, up to <see cref="LongMove"/>.</param>
readonly record struct PoseState(ushort Ticks, int Teleports, int MovingFor, Vector3 Position, Vector3 Angles)
{
    public const double TicksPerSecond = 4000;
    public const int LongMove = 15;

    const float MaxCoordinate = 1e5f;
    const float StepsPerDegree = 65536f / 360;

    public static ushort TicksAt(double seconds) => (ushort)(long)Math.Round(seconds * TicksPerSecond);

    public static bool IsInWorld(Vector3 position) => position.Length() < MaxCoordinate;

    public static Vector3 Checked(Vector3 position) =>
        IsInWorld(position) ? position : throw new WireException("A position is outside the world.");

    public static PoseState Read(WireReader reader, bool allAxes)
    {
        var ticks = reader.ReadUShort();
        var counters = reader.ReadByte();
        var position = Checked(reader.ReadVector3());
        var yaw = Angle();
        return new PoseState(ticks, counters >> 4, counters & 15, position, new Vector3(allAxes ? Angle() : 0, yaw, allAxes ? Angle() : 0));

        float Angle() => reader.ReadUShort() / StepsPerDegree;
    }

    public void Write(WireWriter writer, bool allAxes)
    {
        writer.WriteUShort(Ticks);
        writer.WriteByte((byte)(Teleports << 4 | MovingFor));
        writer.WriteVector3(Position);
        Angle(Angles.Y);
        if (!allAxes)
            return;

        Angle(Angles.X);
        Angle(Angles.Z);

        void Angle(float degrees) => writer.WriteUShort((ushort)(int)MathF.Round(degrees * StepsPerDegree));
    }
}
