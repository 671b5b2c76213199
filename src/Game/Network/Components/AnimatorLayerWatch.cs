namespace Zarvel.Game.Network;

/// <summary>Notices when one layer of an animator has something new to tell the other peers.</summary>
sealed class AnimatorLayerWatch
{
    int _animationHash;
    int _transitionHash;

    /// <summary>The weight as last sent.</summary>
    public float LayerWeight { get; private set; }

    /// <param name="stateHash">The state to play; 0 where the receivers get there through their own transition.</param>
    public bool CheckAnimStateChanged(AnimatorLayer layer, out int stateHash, out float normalizedTime)
    {
        (stateHash, normalizedTime) = (0, 0);
        var weightChanged = MathF.Abs(layer.Weight - LayerWeight) > AnimatorParameterBlock.Tolerance;
        if (weightChanged)
            LayerWeight = layer.Weight;

        if (layer.InTransition ? layer.Transition == _transitionHash : layer.State == _animationHash)
            return weightChanged;

        if (!layer.InTransition && _animationHash != 0)
            (stateHash, normalizedTime) = (layer.State, layer.Phase);
        (_animationHash, _transitionHash) = layer.InTransition ? (0, layer.Transition) : (layer.State, 0);
        return true;
    }
}
