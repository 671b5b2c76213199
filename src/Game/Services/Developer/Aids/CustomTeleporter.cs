namespace Zarvel.Game.Services;

/// <summary>A pad for test scenes, which sends what steps into its trigger volume to another pad.</summary>
public sealed class CustomTeleporter : Component, ITriggerEnter, ITriggerExit, IFrameStep
{
    public bool instantTeleport, randomTeleport, buttonTeleport, delayedTeleport;
    public string buttonName = "";
    public float teleportTime = 3;

    /// <summary>No object has the tag that it starts with: give one, or none for all.</summary>
    public string objectTag = "if empty, any object will tp";
    public List<SceneObject> destinationPad = [];
    public float teleportationHeightOffset = 1;
    public Emitter? teleportSound, teleportPadSound;
    public bool teleportPadOn = true;

    float _curTeleportTime;
    SceneObject? _subject;

    /// <summary>Holds whoever was sent here until he has left, so that two pads do not toss him to and fro.</summary>
    bool _arrived;

    public void TriggerEnter(Collider other)
    {
        if (!Takes(other))
            return;

        _subject = other.SceneObject;
        _arrived &= !buttonTeleport;
    }

    public void TriggerExit(Collider other)
    {
        if (!Takes(other))
            return;

        _curTeleportTime = teleportTime;
        _arrived &= other.SceneObject != _subject;
        _subject = null;
    }

    public void FrameStep()
    {
        if (_subject is { } subject && !_arrived && teleportPadOn && IsDue())
            Teleport(subject);
    }

    protected override void OnStarted() => _curTeleportTime = teleportTime;

    bool Takes(Collider other) => objectTag == "" || objectTag == other.SceneObject.Tag;

    bool IsDue() => instantTeleport || (delayedTeleport ? CountDown() : buttonTeleport && Controls.Pressed(buttonName));

    bool CountDown()
    {
        _curTeleportTime -= Time.Delta;
        if (_curTeleportTime > 0)
            return false;

        _curTeleportTime = teleportTime;
        return true;
    }

    void Teleport(SceneObject subject)
    {
        var pad = destinationPad[randomTeleport ? App.Current.Random.Range(0, destinationPad.Count) : 0];
        pad.Need<CustomTeleporter>()._arrived = true;
        subject.Position = pad.Position + Vector3.Up * teleportationHeightOffset;
        teleportSound?.Play();
    }
}
