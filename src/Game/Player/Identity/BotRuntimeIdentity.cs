namespace Zarvel.Game.Player;

/// <summary>A bot's identity, which its spawner hands to it.</summary>
public sealed class BotRuntimeIdentity : PlayerRuntimeIdentity
{
    public void SetUserIdentity(User user)
    {
        Assign(user);
        TeamController.SetName(user.UserName ?? "");
    }

    public void CreateFakeIdentity()
    {
        var user = Scenes.Active.Context.Get<FakeUserGenerator>().GenerateFakeUser();
        user.Id = $"{user.UserName}_Bot";
        Assign(user);
        Log.Info("Creating Fakeuser ", this);
    }
}
