namespace Zarvel.Game.Progression;

/// <summary>Shows the hero in the skin that he wears, or in the one that the player is trying on.</summary>
public sealed class HeroDetailsModelSpawner : BusComponent
{
    [Inject] HeroDetailsRequest _request = null!;
    [Inject] HeroSkinsManager _skins = null!;
    [Inject] HeroModelProvider _modelProvider = null!;

    protected override void OnStarted() => SpawnModel(_skins.GetSelectedSkinId(_request.ShownHeroId));

    [Subscribe] public void OnPreviewHeroSkin(PreviewHeroSkinEvent e) => SpawnModel(e.SkinId);

    void SpawnModel(string? skinId)
    {
        SceneObject.DestroyChildren();
        _modelProvider.Load(_request.ShownHeroId, skinId)?.Create(SceneObject, SceneObject.Pose);
    }
}
