namespace Zarvel.Content;

/// <summary>The light around a pillar that is in play: it has its owner's colour, and a disc on the floor grows with the capture.</summary>
sealed class PillarGlow(PillarBase pillar, Renderer[] lights, OwnerPaint curtain, Renderer fill, OwnerPaint veil) : Component, IFrameStep
{
    (float Progress, Ownership Owner, bool InPlay)? _shown;

    public void FrameStep()
    {
        var (progress, owner, inPlay) = (pillar.Progress, pillar.Ownership, pillar.CountsFighters);
        if (_shown == (progress, owner, inPlay))
            return;
        _shown = (progress, owner, inPlay);
        foreach (var light in lights)
            (light.Enabled, light.Material) = (inPlay, curtain.Of(owner));
        fill.Enabled = inPlay && progress != 0;
        fill.Material = progress > 0 ? veil.Team1 : veil.Team2;
        fill.SceneObject.LocalScale = new(Math.Abs(progress), 1, Math.Abs(progress));
    }
}
