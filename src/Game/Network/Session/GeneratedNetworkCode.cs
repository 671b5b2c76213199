namespace Zarvel.Game.Network;

/// <summary>The byte layout of each of the game's own types and messages: the fields in the order in which they are written here.</summary>
public static class GeneratedNetworkCode
{
    /// <summary>Runs before the first connection; running it again changes nothing.</summary>
    public static void InitReadWriters()
    {
        RegisterMessages();
        Wire.Register<User?>(Write, ReadUser);
        Wire.Register<EntityKey?>(Write, r => r.ReadBool() ? new EntityKey { Id = r.ReadString(), Type = r.ReadString() } : null);
        Wire.Register<VitalsChangeData>(Write, ReadVitalsChange);
        Wire.Register<RagdollWeaponForce>(Write, r => new RagdollWeaponForce { Force = r.ReadFloat(), UpwardsModifier = r.ReadFloat() });
        Wire.Register<RagdollForce>(Write, r => new RagdollForce(r.ReadVector3(), r.ReadVector3(), r.Read<RagdollWeaponForce>()));
        Wire.Register<WeaponIdentifier>(Write, r => new WeaponIdentifier((WeaponUpgradeWeaponType)r.ReadUShort(), r.ReadInt()));
        Wire.Register<ItemData>(Write, r => new ItemData(r.ReadString() ?? "", r.Read<ItemType>(), r.ReadInt()));
        Wire.Register<PlayerMinesController.MineSpawnData>(Write, r =>
            new(Position: r.ReadVector3(), WallNormal: r.ReadVector3(), TeamId: r.ReadInt(), AttachedToWall: r.ReadBool()));
        Wire.Register<PlayerMatchStats>(
            (w, entry) => w.WriteString(Json.Write(entry)),
            r => Json.Read<PlayerMatchStats>(r.ReadString() ?? ""));

        // The serializer's first look at a type would hold up the picture in which a match ends.
        Task.Run(() => Json.Write(new PlayerMatchStats()));
    }

    static void RegisterMessages()
    {
        Wire.Register<PlayerAuthenticator.AuthRequestMessage>((w, request) => w.Write(request.UserCredentials), r => new(r.Read<User?>()));
        Wire.Register<PlayerAuthenticator.AuthResponseMessage>(Write, r => new(r.ReadByte(), r.ReadString()));
        Wire.Register<ReceiveAuthenticateMessage>((w, message) => w.WriteString(message.PlayFabId), r => new(r.ReadString()));
        Wire.Register<ShutdownMessage>((_, _) => { }, _ => default);
        Wire.Register<MaintenanceMessage>(MaintenanceMessageFunctions.Serialize, MaintenanceMessageFunctions.Deserialize);
    }

    static void Write(WireWriter writer, PlayerAuthenticator.AuthResponseMessage response)
    {
        writer.WriteByte(response.Code);
        writer.WriteString(response.Message);
    }

    static void Write(WireWriter writer, User? user)
    {
        writer.WriteBool(user is not null);
        if (user is null)
            return;

        writer.WriteString(user.Id);
        writer.Write(user.PlayFabEntityKey);
        writer.WriteString(user.UserName);
        writer.WriteInt(user.AvatarId);
        writer.WriteString(user.CharacterId);
        writer.WriteInt(user.Fame);
    }

    static User? ReadUser(WireReader reader) => !reader.ReadBool() ? null : new User
    {
        Id = reader.ReadString(),
        PlayFabEntityKey = reader.Read<EntityKey?>(),
        UserName = reader.ReadString(),
        AvatarId = reader.ReadInt(),
        CharacterId = reader.ReadString(),
        Fame = reader.ReadInt(),
    };

    static void Write(WireWriter writer, EntityKey? key)
    {
        writer.WriteBool(key is not null);
        if (key is null)
            return;

        writer.WriteString(key.Id);
        writer.WriteString(key.Type);
    }

    static void Write(WireWriter writer, VitalsChangeData change)
    {
        writer.WriteFloat(change.HealthBefore);
        writer.WriteFloat(change.ArmorBefore);
        writer.WriteBool(change.Headshot);
        writer.WriteFloat(change.HealthAfter);
        writer.WriteFloat(change.ArmorAfter);
        writer.WriteFloat(change.MaxArmor);
        writer.WriteFloat(change.MaxHealth);
    }

    static VitalsChangeData ReadVitalsChange(WireReader reader) => new()
    {
        HealthBefore = reader.ReadFloat(),
        ArmorBefore = reader.ReadFloat(),
        Headshot = reader.ReadBool(),
        HealthAfter = reader.ReadFloat(),
        ArmorAfter = reader.ReadFloat(),
        MaxArmor = reader.ReadFloat(),
        MaxHealth = reader.ReadFloat(),
    };

    static void Write(WireWriter writer, RagdollWeaponForce force)
    {
        writer.WriteFloat(force.Force);
        writer.WriteFloat(force.UpwardsModifier);
    }

    static void Write(WireWriter writer, RagdollForce force)
    {
        writer.WriteVector3(force.Position);
        writer.WriteVector3(force.Direction);
        writer.Write(force.WeaponForce);
    }

    static void Write(WireWriter writer, WeaponIdentifier weapon)
    {
        writer.WriteUShort((ushort)weapon.WeaponType);
        writer.WriteInt(weapon.RawWeaponIdentifier);
    }

    static void Write(WireWriter writer, PlayerMinesController.MineSpawnData mine)
    {
        writer.WriteVector3(mine.Position);
        writer.WriteVector3(mine.WallNormal);
        writer.WriteInt(mine.TeamId);
        writer.WriteBool(mine.AttachedToWall);
    }

    static void Write(WireWriter writer, ItemData item)
    {
        writer.WriteString(item.ItemId);
        writer.Write(item.ItemType);
        writer.WriteInt(item.PrefferedSlotIndex);
    }
}
