namespace Zarvel.Content;

/// <summary>What the heroes' room adds to a scene: the camera that its floating panels belong to.</summary>
public sealed class HeroesListRoomInstaller : Installer
{
    public required Camera _uiCamera;

    public override void InstallBindings() => Context.Bind<Camera>("UICamera").To(_uiCamera);
}
