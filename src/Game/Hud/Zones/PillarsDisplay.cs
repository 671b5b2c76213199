/*
 * Makes the tiles on creation and keeps them by pillar name, so that SetPogress can find the one
 * to update; a name without a tile is ignored.
 */
namespace Zarvel.Game.Hud;

/// <summary>One tile for each pillar of the arena, in the order of their names.</summary>
public sealed class PillarsDisplay : Component
{
    public required Template<UiPillartItem> _tileTemplate;
    public required Widget _pillarParent;
    readonly Dictionary<string, UiPillartItem> _progressNodes = [];

    public void Init()
    {
        foreach (var name in Scenes.FindAll<PillarBase>().Select(pillar => pillar.PillarName).Order(StringComparer.OrdinalIgnoreCase))
        {
            // The sorting ignores case but the dictionary does not, so "A" and "a" get a tile
            // each.
            _progressNodes[name] = _tileTemplate.Create(_pillarParent.SceneObject);
            _progressNodes[name].SetName(name);
        }
    }

    public void SetPogress(string pillarName, float progress) => _progressNodes.GetValueOrDefault(pillarName)?.SetProgress(progress);

    protected override void OnCreated() => Init();
}
