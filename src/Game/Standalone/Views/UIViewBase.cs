namespace Zarvel.Game.Standalone.Views;

/// <summary>The record that a view shows.</summary>
public interface IViewData;

/// <summary>A piece of interface that is shown and hidden by its type, and told when it joins and leaves the register.</summary>
public interface IView
{
    void Intialize(IViewData? data = null);

    void Show();

    void Hide();

    void Added();

    void Removed();
}

/// <summary>A view of one kind of data. What showing and hiding do is left to its hooks.</summary>
public abstract class UIViewBase<T> : Component, IView where T : IViewData
{
    public T? ViewData { get; private set; }

    /// <summary>Without data the view keeps what it had.</summary>
    public void Intialize(IViewData? data = null)
    {
        if (data is null)
            return;

        try
        {
            ViewData = (T)data;
        }
        catch (InvalidCastException error)
        {
            Log.Error($"Invalid data type, expected: '{typeof(T).FullName}', got: '{data.GetType().FullName}'");
            Console.WriteLine(error);
            throw;
        }
    }

    public void Show() => OnShow();

    public void Hide() => OnHide();

    public void Added() => OnAdded();

    public void Removed() => OnRemoved();

    protected virtual void OnShow() { }

    protected virtual void OnHide() { }

    protected virtual void OnAdded() { }

    protected virtual void OnRemoved() { }
}
