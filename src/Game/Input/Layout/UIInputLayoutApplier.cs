namespace Zarvel.Game.Input;

/// <summary>Keeps the match's controls where the player has put them.</summary>
public sealed class UIInputLayoutApplier : Component
{
    public required UILayoutRoot _layoutRoot;

    [Inject] InputLayoutSaveSystem _saveSystem = null!;

    protected override void OnCreated()
    {
        Apply();
        _saveSystem.OnCustomLayoutChanged += Apply;
    }

    protected override void OnDestroyed() => _saveSystem.OnCustomLayoutChanged -= Apply;

    void Apply() => _saveSystem.ApplyTo(_layoutRoot);
}
