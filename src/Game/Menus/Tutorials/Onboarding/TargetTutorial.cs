namespace Zarvel.Game.Menus;

/// <summary>A practice target. The HUD's arrow points at it while it stands.</summary>
public sealed class TargetTutorial : Component, IDamageable
{
    public required float _maxLife;

    /// <summary>Otherwise it takes no harm.</summary>
    public bool IsEnabled;

    public Action? OnHit;

    [Inject] VitalsSettingsSO _vitalsSettings = null!;
    float _currentlifePoints;

    protected override void OnCreated() => ResetLife();

    protected override void OnEnabled()
    {
        Post(new RegisterTransformToPointEvent(SceneObject));
        Register(this);
    }

    protected override void OnDisabled() => UnRegisterIfRegistered(this);

    /// <summary>The arrow moves on from a fallen target to one that stands.</summary>
    [Subscribe]
    public void OnUnRegisterTransformToPoint(UnRegisterTransformToPointEvent e)
    {
        if (e.TransformToMonitor == SceneObject)
            return;

        Post(new RegisterTransformToPointEvent(SceneObject));
        Log.Info("registering new target;");
    }

    public void DealDamage(float damage) => DealDamage(damage, headshot: false);

    /// <summary>Tells the damage that was dealt.</summary>
    public float DealDamage(float hitDamage, bool headshot)
    {
        if (!IsEnabled)
            return 0;

        var damage = headshot ? hitDamage * _vitalsSettings.HeadshotDamageMultiplier : hitDamage;
        _currentlifePoints -= damage;
        Post(new TargetTutorialHitEvent(this, damage));
        OnHit?.Invoke();
        Sounds.Play(_currentlifePoints > 0 ? "Marker.Hit" : "Marker.Kill");
        if (_currentlifePoints > 0)
            return damage;

        if (headshot)
            Post(new HeadShotEvent());
        Die();
        return damage;
    }

    public void Die()
    {
        if (!IsEnabled)
            return;

        Post(new TargetTutorialDieEvent(this));
        Post(new UnRegisterTransformToPointEvent(SceneObject));
        SceneObject.Active = false;
        ResetLife();
    }

    public void ResetLife() => _currentlifePoints = _maxLife;

    public void SyncLife(float old, float life) => _currentlifePoints = life;
}

/// <summary>Says which part of a body a part of a target stands for.</summary>
public sealed class TutorialTargetBodyPart(BodyPart.BodyPartType bodyPart) : Component
{
    public BodyPart.BodyPartType BodyPart => bodyPart;

    public void OnBodyPartHit() => Log.Info($"HIt on {bodyPart}");
}
