namespace Zarvel.Game.Tests;

public sealed class WireFormatTests
{
    public WireFormatTests() => GeneratedNetworkCode.InitReadWriters();

    [Fact]
    public void Each_type_has_its_layout_and_comes_back_as_it_went()
    {
        const string One = "0000803F", Two = "00000040", Zero = "00000000";

        Check<User?>(null, "00");
        var bare = new User { AvatarId = 7, Fame = 9, CharacterId = null };
        Check<User?>(bare, "01" + "0000" + "00" + "0000" + "07000000" + "0000" + "09000000");
        Check<User?>(
            new User { Id = "a", PlayFabEntityKey = new() { Id = "b", Type = "c" }, UserName = "", CharacterId = "é" },
            "01" + "020061" + "01" + "020062" + "020063" + "0100" + Zero + "0300C3A9" + Zero);
        Check(
            new VitalsChangeData { HealthBefore = 1, Headshot = true, ArmorAfter = 2, MaxHealth = 1 },
            One + Zero + "01" + Zero + Two + Zero + One);
        Check(
            new RagdollForce(Vector3.UnitX, Vector3.UnitZ, new RagdollWeaponForce { Force = 2, UpwardsModifier = 1 }),
            One + Zero + Zero + Zero + Zero + One + Two + One);
        Check(new WeaponIdentifier(WeaponUpgradeWeaponType.Grenade, 3), "0200" + "03000000");
        Check<ItemData[]?>(null, "FFFFFFFF");
        Check<ItemData[]?>([new ItemData("a", (ItemType)1, 2)], "01000000" + "020061" + "01000000" + "02000000");
        Check(new PlayerAuthenticator.AuthResponseMessage(100, "a"), "64" + "020061");
        Check(new ShutdownMessage(), "");
        var maintenance = new MaintenanceMessage(new DateTime(2030, 1, 2, 3, 4, 5, DateTimeKind.Utc));
        Check(maintenance, "1D00" + Convert.ToHexString("2030-01-02T03:04:05.0000000Z"u8));
    }

    static void Check<T>(T value, string hex)
    {
        Assert.Equal(hex, Written(value));

        var reader = new WireReader().Open(new Bytes(Convert.FromHexString(hex)));
        Assert.Equal(hex, Written(reader.Read<T>()));
        Assert.Equal(0, reader.Remaining);
    }

    static string Written<T>(T value)
    {
        var writer = new WireWriter();
        writer.Write(value);
        return Convert.ToHexString(writer.Written.Span);
    }
}
