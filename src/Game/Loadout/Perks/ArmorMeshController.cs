namespace Zarvel.Game.Loadout;

/// <summary>Sweeps a shell of light over a fighter's body when his active armour comes on, and off it when it ends.</summary>
public sealed class ArmorMeshController : Component
{
    const string VisibilityRange = "_VisibilityRange";
    const string LineHeight = "_LineHeight";
    const float SweepSeconds = 1;

    public required Material _armorMaterial;

    Material _instantcedArmorMaterial = null!;
    PlayerActiveArmorPerkController _perk = null!;
    PlayerTeamController _teamController = null!;
    Renderer? _skinnedMeshRenderer;
    Material[] _originalMaterials = [];

    public void ActivateArmor() => StartSweep(1);

    public void DeActivateArmor() => StartSweep(-1);

    /// <summary>The body keeps its own materials and not copies, since they follow the team's colours.</summary>
    public void InitializeMeshControl()
    {
        Log.Info("ArmorMeshController -> InitializeMeshControl");
        DeInit();
        var model = Get<PlayerModelContainer>(In.Children, inactive: true)?.TppContainer;
        _skinnedMeshRenderer = model?.GetAll<Renderer>(In.Children, inactive: true).Find(renderer => renderer.Bones is not null);
        if (_skinnedMeshRenderer is null)
        {
            Log.Info("ArmorMeshController -> No SkinnedMeshRenderer found cannot Initialize");
            return;
        }

        _originalMaterials = _skinnedMeshRenderer.SharedMaterials;
        _skinnedMeshRenderer.SharedMaterials = [.. _originalMaterials, _instantcedArmorMaterial];
        UpdateArmor(1);
        UpdateLineHeight(-1);
    }

    /// <summary>From -1, the shell below the feet, to 1, over the head.</summary>
    public void UpdateLineHeight(float lineHeight) => _instantcedArmorMaterial.Set(LineHeight, lineHeight);

    public void UpdateArmor(float value) => _instantcedArmorMaterial.Set(VisibilityRange, value);

    public void DeInit()
    {
        _skinnedMeshRenderer?.SharedMaterials = _originalMaterials;
        (_skinnedMeshRenderer, _originalMaterials) = (null, []);
        UpdateArmor(0);
    }

    protected override void OnCreated()
    {
        _instantcedArmorMaterial = _armorMaterial.Copy();
        _perk = SceneObject.Need<PlayerActiveArmorPerkController>();
        _teamController = SceneObject.Need<PlayerTeamController>();
        _perk.ArmorStatusChanged += OnArmorStatusChanged;
        _teamController.CharacterLoadedEvent += OnCharacterLoaded;
    }

    protected override void OnDestroyed()
    {
        _perk.ArmorStatusChanged -= OnArmorStatusChanged;
        _teamController.CharacterLoadedEvent -= OnCharacterLoaded;
        DeInit();
    }

    void OnArmorStatusChanged(bool enabled) => StartSweep(enabled ? 1 : -1);

    void OnCharacterLoaded(PlayerModelContainer model)
    {
        DeInit();
        if (_perk.ArmorActivated)
            ActivateArmor();
    }

    void StartSweep(int direction)
    {
        if (!IsLive)
            return;

        StopRoutines();
        Run(Sweep(direction));
    }

    // The model is looked up at the frame's end, when one that has just been replaced is gone.
    IEnumerator<Wait> Sweep(int direction)
    {
        yield return Wait.FrameEnd;
        if (!_skinnedMeshRenderer.Exists())
            InitializeMeshControl();
        UpdateArmor(1);
        for (var seconds = 0f; seconds < SweepSeconds;)
        {
            seconds += Time.Delta;
            UpdateLineHeight(direction * (2 * Math.Min(seconds / SweepSeconds, 1) - 1));
            yield return Wait.Frame;
        }
    }
}
