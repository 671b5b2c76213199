namespace Zarvel.Engine;

/// <summary>A button that a click switches on or off.</summary>
public sealed class Toggle(ButtonStyle style, At? at = null) : Button(style, at: at)
{
    /// <summary>Raised when the player switches it, never when code does.</summary>
    public event Action<bool>? Changed;

    public bool On
    {
        get => Selected;
        set
        {
            Selected = value;
            WhenOn?.Active = value;
            WhenOff?.Active = !value;
        }
    }

    /// <summary>A child that is shown only while it is on.</summary>
    public Widget? WhenOn { get; set; }

    public Widget? WhenOff { get; set; }

    public override void Click()
    {
        if (!Enabled || !CanBePressed)
            return;

        On = !On;
        Changed?.Invoke(On);
        base.Click();
    }
}
