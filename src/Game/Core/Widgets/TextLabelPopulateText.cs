namespace Zarvel.Game.Core;

/// <summary>Keeps other labels showing the text of the label on its own object.</summary>
public sealed class TextLabelPopulateText : Component
{
    public required IReadOnlyList<Label> _populateTo;
    Label _textLabel = null!;

    protected override void OnEnabled()
    {
        _textLabel = SceneObject.Need<Label>();
        _textLabel.TextChanged += Populate;
        Populate();
    }

    protected override void OnDisabled() => _textLabel.TextChanged -= Populate;

    void Populate()
    {
        foreach (var label in _populateTo)
            label.Text = _textLabel.Text;
    }
}
