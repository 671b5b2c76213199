namespace Zarvel.Game.Combat;

/// <summary>Sets a model's outline to one of three looks: the player's own, a team-mate's or an enemy's.</summary>
public sealed class ModelOutlineController : Component
{
    /// <summary>The colour slots: the local player's side, and the other.</summary>
    public const int Friendly = 1, Hostile = 2;

    /// <summary>It gets all settings, for the parts in view and for the hidden ones.</summary>
    public required Outline _backOutlinable;
    /// <summary>A spare, which every look switches off.</summary>
    public required Outline _frontOutlinable;
    public required PlayerVisibilityComponentSO _settings;
    List<Renderer> _rendreres = [];

    public void Initialize(int teamId, bool islocalPlayer)
    {
        _rendreres = SceneObject.GetAll<Renderer>(In.Children, inactive: true);
        if (islocalPlayer)
            SetLocalPlayerOutlineSettings();
        else if (LocalSide.Player is not { JoinedTeam: true } local)
            SetTeammateOutlineSettings(teamId);
        else if (teamId == local.TeamId)
            SetTeammateOutlineSettings(Friendly);
        else
            SetEnemyOutlineSettings(Hostile);
        UpdateRenderers();
    }

    public void UpdateRenderers() => _backOutlinable.TakeRenderers();

    /// <summary>His side wears blue whichever team it is, and so does his silhouette.</summary>
    public void SetLocalPlayerOutlineSettings()
    {
        Apply(inView: false, hidden: true, interlaced: false, Friendly);
        (_backOutlinable.Seen.Colour, _backOutlinable.Hidden.Colour) = (_settings.LocalPlayerVsibleColor, Colour.Clear);
    }

    public void SetTeammateOutlineSettings(int slot) => Apply(inView: true, hidden: true, interlaced: false, slot);

    public void SetEnemyOutlineSettings(int slot)
    {
        Apply(inView: true, hidden: false, interlaced: true, slot);
        Log.Info($"ModelOutlineController -> default {SceneObject.Name}");
    }

    public void SetEnemyAlwaysVisbiletOutlineSettings(int team) => _backOutlinable.Hidden.Enabled = true;

    public void SetBacktOutlieFront(bool enabled) => _backOutlinable.Seen.Enabled = enabled;

    /// <summary>Takes the whole outline away or brings it back, whatever its look.</summary>
    public void SetShown(bool shown) => _backOutlinable.Enabled = shown;

    public void ChangeLayer(int layer)
    {
        foreach (var renderer in _rendreres)
            renderer.SceneObject.Layer = layer;
    }

    void Apply(bool inView, bool hidden, bool interlaced, int slot)
    {
        var (line, fill) = slot == Friendly ? (_settings.Team1Outline, _settings.Team1Fill) : (_settings.Team2Outline, _settings.Team2Fill);
        var (seen, behind) = (_backOutlinable.Seen, _backOutlinable.Hidden);
        (seen.Enabled, seen.Colour) = (inView, line);
        (behind.Enabled, behind.Colour, behind.Fill, behind.Interlaced) = (hidden, fill, fill, interlaced);
        _frontOutlinable.Enabled = false;
    }
}
