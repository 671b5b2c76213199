namespace Zarvel.Game.Menus;

/// <summary>Shows the finger on a widget: the given one, or else the one with the identifier.</summary>
public sealed class TutorialShowFingerStep : SetterStep
{
    public Reference<Widget>? _target;
    public string _targetIdentifier = "";
    public UITutorialFingerController.FingerKind fingerKind;
    public Vector2 offset;

    [Inject] UITutorialFingerController _tutorialFingerController = null!;

    protected override void Apply()
    {
        if ((_target?.From(this) ?? TutorialObjectIdentifier.First(_targetIdentifier)?.RectTransform) is { } target)
            _tutorialFingerController.Show(target, fingerKind, offset);
    }
}

/// <summary>Lets the finger fade.</summary>
public sealed class TutorialHideFingerStep : SetterStep
{
    [Inject] UITutorialFingerController _tutorialFingerController = null!;

    protected override void Apply() => _tutorialFingerController.Hide(instant: false);
}

/// <summary>Lets pictures blink until somebody else passes the step.</summary>
public sealed class BlinkUITutorialStep : TutorialStep
{
    const float Seconds = 1;

    public required Reference<Graphic>[] Images;

    Tween[] _blinks = [];

    protected override void DoStep() => _blinks = [.. Images.Select(image => image.From(this).OpacityTo(0, Seconds).Loops(-1))];

    protected override void DoPassStep()
    {
        foreach (var blink in _blinks)
            blink.Kill();
    }
}

/// <summary>Waits until a view is scrolled far enough to the side.</summary>
public sealed class TutorialWaitForScrollRectNormalizedPosition : PollStep
{
    public required Reference<Scroll> _scrollRect;
    public float _normalizedPositionX = 0.5f;
    public bool _greater = true;
    public bool _stopScrollOnFinish = true;

    protected override bool IsMet()
    {
        var scroll = _scrollRect.From(this);
        var there = _greater ? scroll.Value.X >= _normalizedPositionX : scroll.Value.X <= _normalizedPositionX;
        if (there && _stopScrollOnFinish)
            scroll.Velocity = Vector2.Zero;
        return there;
    }
}

/// <summary>Moves a widget below another, such as in front of a veil.</summary>
public sealed class TutorialChangeTransformParentStep : SetterStep
{
    public Reference<SceneObject>? _transform;
    public string _targetIdentifier = "";
    public required Reference<SceneObject> _targetContainerTransform;

    /// <summary>Notes where it came from, for a <see cref="TutorialRevertTransformToSourceParentStep"/>.</summary>
    public bool _addSourceData;

    protected override void Apply()
    {
        if ((_transform?.From(this) ?? TutorialObjectIdentifier.First(_targetIdentifier)?.SceneObject) is not { } moved)
            return;

        _transform = moved;
        if (_addSourceData)
            moved.GetOrAdd<ChangeTransformParentSource>().StoreSourceBeforeChange(moved);
        ChangeTransformParentSource.Move(moved, _targetContainerTransform.From(this));
    }
}

/// <summary>Puts a moved widget back.</summary>
public sealed class TutorialRevertTransformToSourceParentStep : SetterStep
{
    public required Reference<SceneObject> _transform;

    protected override void Apply()
    {
        var moved = _transform.From(this);
        if (moved.Get<ChangeTransformParentSource>() is { } source)
            source.RevertToSource(moved);
        else
            Log.Error("ChangeTransformParentSource didn't add ChangeTransformParentSource before restore.");
    }
}

/// <summary>Remembers where an object stood before a tutorial moved it.</summary>
public sealed class ChangeTransformParentSource : Component
{
    SceneObject? _parentTransform;
    int _siblingIndex;

    /// <summary>Changes the parent, and leaves the thing where it is in the world or on the screen.</summary>
    public static void Move(SceneObject thing, SceneObject? parent)
    {
        var widget = thing.Get<Widget>();
        var pixel = widget?.ScreenPosition ?? default;
        thing.SetParent(parent, keepWorldPose: true);
        widget?.PlaceAt(pixel);
    }

    public void StoreSourceBeforeChange(SceneObject transform) =>
        (_parentTransform, _siblingIndex) = (transform.Parent, transform.SiblingIndex);

    public void RevertToSource(SceneObject transform)
    {
        Move(transform, _parentTransform);
        transform.SiblingIndex = _siblingIndex;
    }
}

/// <summary>Puts the player's name into a label's "{0}".</summary>
public sealed class TutorialFormatTextWithUserNameStep : SetterStep
{
    const string Gap = "{0}";

    public required Reference<Label> _label;

    [Inject] UserRepresentation _userRepresentation = null!;

    protected override void Apply()
    {
        var label = _label.From(this);
        if (!label.Text.Contains(Gap))
            Log.Error("Label should contain {0}!");
        label.Text = label.Text.Replace(Gap, Label.Plain(_userRepresentation.User.UserName ?? ""));
    }
}
