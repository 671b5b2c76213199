/*
 * Turns a press on the panel into a drag once it has lasted _requiredHoldTime, and keeps the
 * resulting place in Preferences. OnPointerDown notes the offset between panel and pointer,
 * FrameStep counts the time and moves the panel, and OnPointerUp stores the place if the hold was
 * long enough. OnEnabled reads it back.
 */
using System.Text.Json;

namespace Zarvel.Game.Hud;

/// <summary>Lets the player move the vitals panel after holding it for a moment, and remembers where he put it.</summary>
public sealed class UIVitalsAndWeaponPanelDrag : Component, IPointerDown, IPointerUp, IFrameStep
{
    public const string VitalsAndWeaponPositionKey = "VitalsAndWeaponPositionKey";

    public float _requiredHoldTime = 0.5f;
    public required Widget _moveTransform;
    bool _isPointerDown;
    float _pointerDownTimer;
    /// <summary>
    /// Panel place minus pointer place, both in the parent's space: a panel at (100, 50) pressed at
    /// (90, 45) keeps (10, 5), so it does not jump to the pointer when the drag begins.
    /// </summary>
    Vector2 _localOffset;

    bool IsHeld => _isPointerDown && _pointerDownTimer >= _requiredHoldTime;

    Vector2? PointerInParent => _moveTransform.Parent?.ToLocal(Cursor.Position);

    public void OnPointerDown(PointerEvent pointer)
    {
        _isPointerDown = true;
        if (PointerInParent is { } point)
            _localOffset = _moveTransform.LocalPosition - point;
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        // IsHeld reads the two fields that are cleared below, so the test has to come first; a
        // short tap stores nothing.
        if (IsHeld)
            SerializePosition();
        (_isPointerDown, _pointerDownTimer) = (false, 0);
    }

    public void FrameStep()
    {
        if (_isPointerDown)
            _pointerDownTimer += Time.Delta;
        if (IsHeld)
            Drag();
    }

    public void Drag()
    {
        if (PointerInParent is { } point)
            _moveTransform.LocalPosition = point + _localOffset;
    }

    public void SerializePosition()
    {
        var position = _moveTransform.LocalPosition;
        Preferences.Set(VitalsAndWeaponPositionKey, Json.Write(new StoredPosition(position.X, position.Y, 0)));
        Preferences.Flush();
    }

    /// <summary>A stored place that is unreadable, or off a screen of this shape, leaves the panel where it is.</summary>
    public void TryApplySerializedPosition()
    {
        if (!Preferences.Has(VitalsAndWeaponPositionKey))
            return;

        try
        {
            var stored = Json.Read<StoredPosition>(Preferences.Get(VitalsAndWeaponPositionKey, ""));
            var position = new Vector2(stored.x, stored.y);
            // Without a parent the left side is null, which does not equal true, so the panel
            // stays put then too.
            if (_moveTransform.Parent?.Rect.Contains(position) == true)
                _moveTransform.LocalPosition = position;
        }
        catch (JsonException error)
        {
            Log.Warning($"The stored place of the vitals panel is unreadable: {error.Message}", this);
        }
    }

    protected override void OnEnabled() => TryApplySerializedPosition();

    sealed record StoredPosition(float x, float y, float z);
}
