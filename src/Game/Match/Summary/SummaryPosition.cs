namespace Zarvel.Game.Match;

/// <summary>One place on the podium, with the player who stands on it.</summary>
public sealed class SummaryPosition : Component
{
    public required Colour _redTeamColor;
    public required Colour _blueTeamColor;
    public required Label _nickNametext;
    public required Label _placetext;
    public required Label _fametext;
    public required Widget _mvpIcon;
    public required SceneObject _content;
    [Inject] CharacterList _characters = null!;
    [Inject] CharacterSpawner _characterSpawner = null!;
    [Inject] CharacterPreviewSettingsSO _characterPreviewSettings = null!;
    SceneObject? _model;

    /// <summary>The order of this place on its side.</summary>
    public required int Index { get; init; }

    public required bool WinnersPosition { get; init; }

    public User? User { get; private set; }

    /// <summary>Whether its player fought on the local player's side, which is the blue one whatever its id.</summary>
    public bool OnLocalTeam { get; set; }

    public void SetData(PlayerMatchStats data)
    {
        _model?.Destroy();
        _model = null;
        User = data.User;
        _nickNametext.Set($"{data.User.UserName}");
        _placetext.Set($"# {data.Position}");
        _placetext.Colour = OnLocalTeam ? _blueTeamColor : _redTeamColor;
        _fametext.Text = StringFormat.FormatWithCommas(data.Stats.Fame);
        _mvpIcon.Active = data.MVP;
        if (_characters.GetById(data.User.CharacterId) is not { } character)
            return;

        _model = _characterSpawner.SpawnTpp(character.Id, _characterPreviewSettings.DefaultWeapon, SceneObject);
        _model.Add(new ShuffleAnimator());
    }

    public void SetContentStatus(bool active) => _content.Active = active;
}
