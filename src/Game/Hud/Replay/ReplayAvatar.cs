namespace Zarvel.Game.Hud;

/// <summary>A player on the replay's map: his side, his wounds, and whether he has reached the opponent's base.</summary>
public sealed class ReplayAvatar : ReplayMarker
{
    const float TeleportSeconds = 0.25f;
    const float LeastDamageShown = 0.001f;

    public required Picture _avatarImage;
    public required Panel _teamColorImage, _outlineImage, _damageImage;
    public required Widget _deathIndicator, _localPlayerIndicator;
    public Colour _inOpponentBaseColor = Colour.Yellow, _outsideOpponentBaseColor = Colour.Grey;
    public Colour _redTeamColor = Colour.Red, _blueTeamColor = Colour.Blue;

    public uint NetId { get; set; }
    public PlayerTeamController PlayerTeamController { get; set; } = null!;
    public Ownership Team { get; private set; }
    public bool IsInOpponentBase { get; private set; }
    public PlayerSnapshot? LastSnapshot { get; set; }

    public bool IsLocalPlayer => _localPlayerIndicator.Active;
    public bool IsAlive => LastSnapshot is not { IsAlive: false };

    public void SetTeamColor(Ownership ownership)
    {
        Team = ownership;
        RefreshOutlineColor();
    }

    public void SetLocalPlayer(bool isLocalPlayer) => _localPlayerIndicator.Active = isLocalPlayer;

    public void SetIsInOpponentBase(bool isInOpponentBase)
    {
        IsInOpponentBase = isInOpponentBase;
        RefreshOutlineColor();
    }

    /// <summary>Armour is not shown.</summary>
    public void SetVitals(PlayerTeamController.PlayerState playerState, float hp, float maxHp, float armor, float maxArmor)
    {
        _deathIndicator.Active = playerState == PlayerTeamController.PlayerState.Dead;
        _damageImage.Fill = _deathIndicator.Active ? 1 : Maths.InverseLerp(maxHp, 0, hp);
        _damageImage.Active = _damageImage.Fill >= LeastDamageShown;
    }

    public void RefreshOutlineColor()
    {
        _teamColorImage.Colour = LocalSide.Pick(Team, _blueTeamColor, _redTeamColor, Colour.White);
        _outlineImage.Colour = IsInOpponentBase ? _inOpponentBaseColor : _outsideOpponentBaseColor;
    }

    /// <summary>Shrinks away, and grows again in the other place.</summary>
    public void Teleport(Vector2 localRectPosition, float delay)
    {
        (_isTeleporting, _isMoving, _targetLocalRectPosition) = (true, false, localRectPosition);
        Tween.Kill(Rect);
        Rect.ScaleTo(0, TeleportSeconds).With(Ease.OutSine).After(delay).OnDone(Arrive);
    }

    /// <summary>Grows if he has decided the round, and steps back if not.</summary>
    public void Emphasise(bool decisive)
    {
        if (decisive)
        {
            Rect.ScaleTo(1.2f, 1.2f).With(Ease.InOutSine);
            return;
        }

        Rect.ScaleTo(0.8f, 0.5f).With(Ease.OutSine);
        Rect.FadeTo(0.5f, 0.5f).With(Ease.OutSine);
    }

    public override void ResetState()
    {
        base.ResetState();
        (LastSnapshot, Rect.Alpha, _deathIndicator.Active, _damageImage.Active) = (null, 1, false, false);
        SetIsInOpponentBase(false);
    }

    void Arrive()
    {
        (Rect.Position, _isTeleporting) = (_targetLocalRectPosition, false);
        Rect.ScaleTo(1, TeleportSeconds).With(Ease.OutSine);
    }
}
