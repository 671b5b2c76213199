namespace Zarvel.Game.Progression;

/// <summary>Opens a hero's details when his model in the main menu is tapped.</summary>
public sealed class OpenHeroDetailsOnClick : Component
{
    public required ColliderTapDetect _colliderTapDetect;
    [Inject] HeroDetailsRequest _request = null!;
    [Inject] FadePanel _fadePanel = null!;
    string _heroId = "";

    public void Initialize(string heroId) => _heroId = heroId;

    protected override void OnEnabled() => _colliderTapDetect.OnTap += OnTap;

    protected override void OnDisabled() => _colliderTapDetect.OnTap -= OnTap;

    void OnTap() => _request.Open(_heroId, ScenePaths.Client, _fadePanel);
}
