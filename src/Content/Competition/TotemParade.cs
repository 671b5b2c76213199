namespace Zarvel.Content;

/// <summary>For a newcomer, whose platforms are empty: all that he can earn springs up in turn as the camera passes.</summary>
sealed class TotemParade : Component
{
    const float FirstAt = 0.4f;
    const float SecondsApart = 0.35f;

    public required LeagueTotem[] _totems;

    protected override void OnEnabled() => Run(Play());

    protected override void OnDisabled() => Tween.Kill(this, complete: true);

    IEnumerator<Wait> Play()
    {
        yield return Wait.Seconds(FirstAt);
        foreach (var totem in _totems)
        {
            totem.SceneObject.Active = true;
            TotemGrowth.Pop(totem.SceneObject, this);
            yield return Wait.Seconds(SecondsApart);
        }
    }
}
