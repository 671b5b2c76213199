/*
 * Queues what Point reports and works it off once a step in the input stage. Step first clears the
 * movement of the held fingers, then replays the reports in order through Take, which calls Press
 * or Lift when the down state changes, and last lets Follow send what goes on while nothing
 * changes. Each index has one Contact for good, which ties its PointerTracker to its latest
 * Finger. _fingers holds only those that are down, while a contact keeps a lifted finger a little
 * longer so that taps can add up.
 */
namespace Zarvel.Engine;

/// <summary>Turns the places that mouse and fingers report into pointer events for the interface and finger notices for the game.</summary>
sealed class Touches
{
    const float TapSeconds = 0.2f;
    const float SwipeInches = 0.5f;

    readonly Queue<(int Index, Vector2 Pixel, bool Down)> _reports = [];
    readonly List<Contact> _contacts = [];
    readonly List<Finger> _fingers = [];

    public Action<Finger>? Down, Update, Up, Tap, Swipe, Click, Expired;

    public Touches() => App.Current.On(Stage.Input, Step);

    public bool CursorLocked { get; set; }

    public bool FingersEnabled { get; set; } = true;

    public bool PointerEnabled { get; set; } = true;

    public bool PointerForced { get; set; }

    public float PendingWheel { get; set; }

    public Vector2 MousePosition { get; private set; }

    public IReadOnlyList<Finger> Fingers => _fingers;

    bool PointerWorks => (PointerEnabled || PointerForced) && !CursorLocked;

    bool FingersWork => FingersEnabled && !CursorLocked;

    public void Point(int index, Vector2 pixel, bool down) => _reports.Enqueue((index, pixel, down));

    void Step()
    {
        foreach (var finger in _fingers)
        {
            finger.Delta = default;
            finger.Age += Time.RealDelta;
        }

        // Replaying each report, not just the latest, keeps a press and lift that both arrive
        // within one step.
        while (_reports.TryDequeue(out var report))
            Take(ContactOf(report.Index), report.Pixel, report.Down);

        foreach (var contact in _contacts)
            Follow(contact);

        // Cleared only after Follow has handed the wheel to the mouse pointer, so one turn is not
        // sent twice.
        PendingWheel = 0;
    }

    void Take(Contact contact, Vector2 pixel, bool down)
    {
        if (contact.Index == 0)
            MousePosition = pixel;

        // Several reports may come in one step, so Delta adds up. This runs before the change of
        // state is looked at, so the way to the place of lifting still counts for swipes and
        // Strayed.
        if (contact.Finger is { IsDown: true } finger)
        {
            finger.Delta += pixel - finger.Position;
            finger.Position = pixel;
            contact.Strayed |= Vector2.Distance(finger.Start, pixel) >= PointerTracker.DragPixels;
        }

        contact.Pixel = pixel;
        if (down == contact.Down)
            return;

        contact.Down = down;
        if (down)
            Press(contact);
        else
            Lift(contact);
    }

    void Press(Contact contact)
    {
        if (PointerWorks)
            contact.Pointer.Press(contact.Pixel);

        if (!FingersWork)
            return;

        // The contact still has the lifted finger if the new press comes soon enough, and its
        // count goes on; once Follow has dropped it, counting starts at 0.
        var taps = contact.Finger?.TapCount ?? 0;
        contact.Finger = new Finger
        {
            Index = contact.Index, Position = contact.Pixel, Start = contact.Pixel, TapCount = taps, IsDown = true,
        };
        contact.Strayed = false;
        _fingers.Add(contact.Finger);
        Raise(Down, contact.Finger);
    }

    void Lift(Contact contact)
    {
        if (PointerWorks)
            contact.Pointer.Lift(contact.Pixel);

        if (contact.Finger is not { IsDown: true } finger)
            return;

        // At a density of 150 a swipe needs 75 pixels from start to end. Lifted within 0.2
        // seconds, a finger gives Swipe, or else Tap and then Click. Held longer, it gives only
        // Click, and that only if it never strayed; its tap count falls to 0.
        var quick = finger.Age <= TapSeconds;
        var far = Vector2.Distance(finger.Start, finger.Position) >= SwipeInches * Screen.Density;
        finger.TapCount = quick && !far ? finger.TapCount + 1 : 0;
        if (quick)
            Raise(far ? Swipe : Tap, finger);
        if (quick ? !far : !contact.Strayed)
            Raise(Click, finger);

        End(contact, finger);
    }

    void Follow(Contact contact)
    {
        // Index 0 is followed even when it is not down, as a mouse hovers; any other index leaves
        // as soon as it is lifted.
        var hovers = contact.Down || contact.Index == 0;
        if (PointerWorks && hovers)
            contact.Pointer.Move(contact.Pixel, contact.Index == 0 ? PendingWheel : 0);
        else
            contact.Pointer.Leave();

        if (contact.Finger is not { } finger)
            return;

        if (finger.IsDown && FingersWork)
        {
            Raise(Update, finger);
        }
        else if (finger.IsDown)
        {
            // Fingers were switched off or the cursor locked during the touch, so it ends with Up
            // but without a tap, swipe or click.
            End(contact, finger);
        }
        else if (Time.RealNow - contact.LiftedAt > TapSeconds)
        {
            contact.Finger = null;
            Raise(Expired, finger);
        }
    }

    /// <summary>
    /// The finger is already up and out of Fingers when Up is raised. It stays on the contact, and
    /// LiftedAt starts the wait for Expired.
    /// </summary>
    void End(Contact contact, Finger finger)
    {
        finger.IsDown = false;
        contact.LiftedAt = Time.RealNow;
        _fingers.Remove(finger);
        Raise(Up, finger);
    }

    static void Raise(Action<Finger>? notice, Finger finger)
    {
        // A notice without listeners yields nothing here. Each listener has its own try, so one
        // that throws is logged and the others still hear of it.
        foreach (var listener in Delegate.EnumerateInvocationList(notice))
        {
            try
            {
                listener(finger);
            }
            catch (Exception error)
            {
                Log.Exception(error);
            }
        }
    }

    Contact ContactOf(int index)
    {
        foreach (var contact in _contacts)
        {
            if (contact.Index == index)
                return contact;
        }

        _contacts.Add(new Contact(index));
        return _contacts[^1];
    }

    sealed class Contact(int index)
    {
        public readonly int Index = index;
        public readonly PointerTracker Pointer = new(index);
        public Vector2 Pixel;
        public bool Down;
        public bool Strayed;
        public Finger? Finger;
        public double LiftedAt;
    }
}
