namespace Zarvel.Content;

/// <summary>What every scene needs: its camera, its screens and its task sequences.</summary>
public sealed class CommonSceneInstaller : Installer
{
    public override void InstallBindings()
    {
        if (Context.Scene.Find<Camera>() is not null)
            Context.Bind<Camera>("MainCamera").ToScene();
        Context.Bind<ActivityManager>().ToNewObject();
        Context.Bind<ActivityDepth>().ToNewObject();
        Context.Bind<ActivityManagerProxyProvider>().WithInterfaces();
        Context.Bind<InputMultiDisable>().ToNewObject().AtStart();
        Context.Bind<TaskSequence>().ToNewObject().EachTime();
        Context.Bind<HideTutorialFingerOnStart>().ToNewObject().AtStart();
    }
}
