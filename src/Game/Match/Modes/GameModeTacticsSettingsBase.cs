namespace Zarvel.Game.Match;

/// <summary>The weights by which a bot judges its situation: the higher the score, the bolder it plays.</summary>
public record GameModeTacticsSettingsBase
{
    const float WoundedShare = 0.7f;
    const float HalfArmoredShare = 0.5f;

    public int AliveTeammateScore { get; init; } = 2;

    public int AliveEnemyScore { get; init; } = -2;

    public int DeadLocalPlayerScore { get; init; } = 3;

    public int Hp100PercentScore { get; init; } = 1;

    public int Hp70PercentScore { get; init; } = -1;

    public int Armor100PercentScore { get; init; } = 2;

    public int Armor50PercentScore { get; init; } = 1;

    public TacticsWeaponScore[] WeaponScores { get; init; } = [];

    /// <summary>What another fighter, or the asking one himself, adds to the asking one's score.</summary>
    public int ScoreOfFighter(PlayerTeamController fighter, PlayerTeamController asking)
    {
        if (fighter.State != PlayerTeamController.PlayerState.Alive)
            return fighter.IsBot ? 0 : DeadLocalPlayerScore;
        return fighter.IsEnemy(asking) ? AliveEnemyScore : AliveTeammateScore;
    }

    public int ScoreOfVitals(PlayerVitals vitals) =>
        (vitals.CurrentHealth / vitals.MaxHealth) switch { >= 1 => Hp100PercentScore, <= WoundedShare => Hp70PercentScore, _ => 0 } +
        (vitals.CurrentArmor / vitals.MaxArmor) switch { >= 1 => Armor100PercentScore, >= HalfArmoredShare => Armor50PercentScore, _ => 0 };

    public int ScoreOfWeapon(WeaponSettingsSO? weapon)
    {
        foreach (var entry in WeaponScores)
        {
            if (entry.WeaponType == weapon?.Weapon)
                return entry.Score;
        }
        return 0;
    }
}

/// <summary>What carrying a weapon adds to a fighter's tactics score.</summary>
public readonly record struct TacticsWeaponScore(WeaponSettingsSO.WeaponType WeaponType, int Score);
