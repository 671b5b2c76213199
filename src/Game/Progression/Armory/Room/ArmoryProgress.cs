namespace Zarvel.Game.Progression;

/// <summary>One circle that fills with an item's points.</summary>
public sealed class ArmoryProgressView : Component
{
    public required Panel _progressImage;

    public void SetFill(float fill) => _progressImage.Fill = fill;
}

/// <summary>The circles of an item's two modes. Each comes small, and big for the claim that is next.</summary>
public sealed class ArmoryProgress : Component
{
    public required ArmoryProgressView _primarySmall;
    public required ArmoryProgressView _primaryBig;
    public required ArmoryProgressView _secondarySmall;
    public required ArmoryProgressView _secondaryBig;

    public enum ProgressView { None, Small, Big }

    /// <summary>What asks for nothing is complete.</summary>
    public static float Share(int current, int required) => required <= 0 ? 1 : Maths.Clamp01((float)current / required);

    public void SetProgress(int current, int requiredPrimary, int requiredSecondary)
    {
        _primarySmall.SetFill(Share(current, requiredPrimary));
        _primaryBig.SetFill(Share(current, requiredPrimary));
        _secondarySmall.SetFill(Share(current, requiredSecondary));
        _secondaryBig.SetFill(Share(current, requiredSecondary));
    }

    public void SetProgressStatus(ProgressView primary, ProgressView secondary)
    {
        _primarySmall.SceneObject.Active = primary == ProgressView.Small;
        _primaryBig.SceneObject.Active = primary == ProgressView.Big;
        _secondarySmall.SceneObject.Active = secondary == ProgressView.Small;
        _secondaryBig.SceneObject.Active = secondary == ProgressView.Big;
    }
}
