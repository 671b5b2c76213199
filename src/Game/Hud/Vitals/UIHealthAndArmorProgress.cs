/*
 * Takes the local player from the team event and reads his vitals anew each frame. Whether he has
 * armour decides the icon, the share that fills the segments and the gradient of the highlight.
 * Without a living reference to him the gauge keeps its last state, which at first is no segments
 * at all.
 */
namespace Zarvel.Game.Hud;

/// <summary>A gauge in segments: of the armour while there is any, then of the health. It pulses when that runs low.</summary>
public sealed class UIHealthAndArmorProgress : BusComponent, IFrameStep
{
    const float PulsesBelow = 0.25f;

    public required IReadOnlyList<Panel> _progressItems;
    public required Panel _highlightImage;
    public required Panel _healthImage;
    public required Panel _armorImage;
    public required Gradient _healthGradient;
    public required Gradient _armorGradient;
    public required DoScale _scaleTween;
    PlayerTeamController? _controller;

    [Subscribe]
    public void OnLocalPlayerSetToTeam(LocalPlayerSetToTeamEvent e)
    {
        _controller = e.LocalController;
        // Draws at once, so the gauge does not wait for the next frame.
        FrameStep();
    }

    public void FrameStep()
    {
        if (!_controller.Exists())
            return;

        var vitals = _controller.Vitals;
        var armoured = vitals.CurrentArmor > 0;
        var progress = armoured ? Shares.Of(vitals.CurrentArmor, vitals.MaxArmor) : Shares.Of(vitals.CurrentHealth, vitals.MaxHealth);
        (_armorImage.Active, _healthImage.Active) = (armoured, !armoured);
        // Rounded up, so the last segment goes out only at zero: of 10 segments, a share of 0.31
        // lights 4.
        ShowSegments(Maths.CeilToInt(_progressItems.Count * progress));
        _highlightImage.Colour = (armoured ? _armorGradient : _healthGradient).Evaluate(progress);
        // Low health does not pulse while armour covers it, and a share of exactly 0.25 does not
        // pulse either.
        _scaleTween.Enabled = !armoured && progress < PulsesBelow;
    }

    /// <summary>
    /// Colours the segments only; the highlight gets its colour from FrameStep.
    /// </summary>
    public void SetColor(Colour color)
    {
        foreach (var segment in _progressItems)
            segment.Colour = color;
    }

    protected override void OnCreated()
    {
        _scaleTween.Enabled = false;
        ShowSegments(0);
        base.OnCreated();
    }

    void ShowSegments(int count)
    {
        for (var i = 0; i < _progressItems.Count; i++)
            _progressItems[i].Active = i < count;
    }
}
