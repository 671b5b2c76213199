namespace Zarvel.Game.Input;

/// <summary>The screen on which the player moves, resizes and fades the on-screen controls.</summary>
public sealed class CustomizeInputActivity : Component, IFrameStep
{
    public const string Path = "UI/Activities/CustomizeInputActivity";

    public required Button _saveButton, _resetButton, _exitButton;
    public required UILayoutSelectableGroup _selectableGroup;
    public required UILayoutRoot _layoutRoot;
    public required Slider _scaleSlider, _opacitySlider;
    public required UIPointerButton _leftButton, _rightButton, _upButton, _downButton, _centerButton;

    public required string _savedText;

    /// <summary>Canvas units a second.</summary>
    public float _moveSpeed = 20;

    [Inject] Activity _activity = null!;
    [Inject] UIToastMessage _toastMessage = null!;
    [Inject] InputLayoutSaveSystem _saveSystem = null!;

    UILayoutItem? _selectedItem;
    ILayoutElementFilter? _filter;

    /// <summary>Counts if it is set in the frame in which the screen is made.</summary>
    public void SetFilter(ILayoutElementFilter filter) => _filter = filter;

    protected override void OnStarted()
    {
        _saveButton.Clicked += Save;
        _resetButton.Clicked += Reset;
        _exitButton.Clicked += _activity.Finish;
        _saveSystem.ApplyTo(_layoutRoot);
        if (_filter != null)
            _layoutRoot.FilterElements(_filter);

        _scaleSlider.Normalised = _opacitySlider.Normalised = 0;
        _scaleSlider.Changed += scale => _selectedItem?.Scale = scale;
        _opacitySlider.Changed += opacity => _selectedItem?.Opacity = opacity;
        _selectableGroup.OnSelectionChanged += selected => Show(selected._layoutItem);
    }

    // In real time: a match stands still behind this screen.
    public void FrameStep()
    {
        var direction = new Vector2(Axis(_leftButton, _rightButton), Axis(_downButton, _upButton));
        if (_centerButton.IsPressed)
            _selectedItem?.Widget.LocalPosition = Vector2.Zero;
        else if (direction != Vector2.Zero)
            _selectedItem?.Widget.LocalPosition += direction * _moveSpeed * Time.RealDelta;
    }

    void Show(UILayoutItem item) => (_selectedItem, _scaleSlider.Value, _opacitySlider.Value) = (item, item.Scale, item.Opacity);

    void Save()
    {
        _layoutRoot.RecalculateAnchors();
        _saveSystem.SaveCustomPreset(_layoutRoot.ReadLayoutPreset());
        _toastMessage.Show(_savedText);
    }

    void Reset()
    {
        _saveSystem.ClearCustomLayout();
        _layoutRoot.ApplyLayout(_saveSystem.GetDefaultLayout());
        if (_selectedItem != null)
            Show(_selectedItem);
    }

    static float Axis(UIPointerButton less, UIPointerButton more) => (more.IsPressed ? 1 : 0) - (less.IsPressed ? 1 : 0);
}
