namespace Zarvel.Game.Services;

/// <summary>Gives sound to pillars whose zones never change hands. It watches them, since only the server announces their owners.</summary>
public sealed class PillarCues : ZoneCues, IFrameStep
{
    PillarBase[] _pillars = [];
    Ownership[] _owners = [];

    public void FrameStep()
    {
        for (var i = 0; i < _pillars.Length; i++)
        {
            var (before, now) = (_owners[i], _pillars[i].Ownership);
            if (before == now)
                continue;

            _owners[i] = now;
            if (LocalSide.IsOwn(before) || LocalSide.IsOwn(now))
                CueZone(LocalSide.IsOwn(now));
        }
    }

    protected override void OnStarted()
    {
        _pillars = [.. Scenes.FindAll<PillarBase>()];
        _owners = [.. _pillars.Select(pillar => pillar.Ownership)];
    }
}
