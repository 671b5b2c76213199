namespace Zarvel.Game.Input;

/// <summary>A gesture detector that hears every finger from its making until it is destroyed.</summary>
public abstract class FingerListener
{
    protected FingerListener()
    {
        Controls.FingerDown += OnFingerDown;
        Controls.FingerUpdate += OnFingerUpdate;
        Controls.FingerUp += OnFingerUp;
    }

    public virtual void Destroy()
    {
        Controls.FingerDown -= OnFingerDown;
        Controls.FingerUpdate -= OnFingerUpdate;
        Controls.FingerUp -= OnFingerUp;
    }

    protected abstract void OnFingerDown(Finger finger);

    protected virtual void OnFingerUpdate(Finger finger)
    {
    }

    protected abstract void OnFingerUp(Finger finger);
}
