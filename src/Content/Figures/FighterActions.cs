using static Zarvel.Game.Player.PlayerAnimationController;

namespace Zarvel.Content;

/// <summary>Starts and stops a fighter's clips: reload, swap and throw in the upper body; roll, slide and dodge in all.</summary>
sealed class FighterActions(Animator animator)
{
    /// <summary>A roll cannot break off upside down: when the move ends early, the rest plays this much faster.</summary>
    const float RollHurry = 2.2f;

    /// <summary>From this share of a throw on, the arm is on its way back with the gun.</summary>
    const float ThrowDone = 0.7f;

    readonly ClipPlayer _upper = new(BodySlice.Upper);
    readonly ClipPlayer _body = new(BodySlice.All);
    BodyMove _move;
    bool _reloading;
    bool _swapping;

    /// <summary>How far the reload has come; none outside one.</summary>
    public float? ReloadShare { get; private set; }

    public bool Throwing => PlaysThrow && _upper.Share < ThrowDone;

    public bool OffFeet => _body.Playing is not null;

    /// <summary>1 while no clip has a say over the arms.</summary>
    public float HandsFree => (1 - _upper.Weight) * (1 - _body.Weight);

    /// <summary>Of the upper body's clips only throws have events.</summary>
    bool PlaysThrow => _upper.Playing is { Events.Length: > 0 };

    /// <param name="velocity">In the body's frame. It, not the key, decides a move's direction: the body may have turned.</param>
    /// <param name="hidden">How much the trunk must stay down behind a cover.</param>
    public void Apply(ref BodyPose pose, FighterPoses poses, Vector2 velocity, float hidden, float seconds)
    {
        ChooseUpperClip(poses);
        var before = pose;
        _upper.Apply(ref pose, seconds, animator);
        ReloadShare = _upper.Playing == poses.Reload ? _upper.Share : null;
        if (hidden > 0 && _upper.Weight > 0)
            StayDown(ref pose, before, hidden, keepsGun: !PlaysThrow);

        ChooseBodyClip(poses, velocity);
        var hurries = _move != BodyMove.Roll && _body.Playing is { Held: false } clip && Array.IndexOf(poses.Rolls, clip) >= 0;
        _body.Apply(ref pose, hurries ? seconds * RollHurry : seconds, animator);
    }

    void ChooseUpperClip(FighterPoses poses)
    {
        var reloading = animator.GetBool(Param.Reloading);
        var swapping = animator.GetBool(Param.ChangingWeapon);
        if (animator.TakeTrigger(Param.Throw))
            _upper.Play(animator.GetBool(Param.GrenadeLowThrow) ? poses.LowThrow : poses.Throw);

        // A throw always plays to its end: its last event gives the gun back.
        if (PlaysThrow)
            return;

        if (swapping && !_swapping)
            _upper.Play(poses.Swap, poses.Swap.Seconds - poses.Swap.FadeOut);
        else if (reloading && !_reloading)
            _upper.Play(poses.Reload, MathF.Max(0.3f, animator.GetFloat(Param.ReloadTime)));
        else if (!reloading && _upper.Playing == poses.Reload)
            _upper.Stop();
        (_reloading, _swapping) = (reloading, swapping);
    }

    void ChooseBodyClip(FighterPoses poses, Vector2 velocity)
    {
        var move = (BodyMove)animator.GetInteger(Param.Move);
        if (move == BodyMove.None || move != _move)
        {
            if (_body.Playing is { Held: true })
                _body.Stop();
            _move = BodyMove.None;
        }

        // The move may be announced a frame before the fighter gets going.
        if (move == BodyMove.None || velocity.LengthSquared() < 1)
            return;

        var clips = move == BodyMove.Roll ? poses.Rolls : move == BodyMove.Slide ? poses.Slides : poses.Dodges;
        var way = Vector2.Abs(velocity);
        var clip = clips[way.Y >= way.X ? (velocity.Y > 0 ? 0 : 1) : (velocity.X < 0 ? 2 : 3)];
        var clearlyTurned = move == BodyMove.Slide && clip != _body.Playing && MathF.Max(way.X, way.Y) > 2 * MathF.Min(way.X, way.Y);
        if (move != _move || clearlyTurned)
            _body.Play(clip);
        _move = move;
    }

    static void StayDown(ref BodyPose pose, in BodyPose crouched, float hidden, bool keepsGun)
    {
        pose.Chest = Vector3.Lerp(pose.Chest, crouched.Chest, hidden);
        pose.Head = Vector3.Lerp(pose.Head, crouched.Head, hidden);
        if (!keepsGun)
            return;

        pose.Grip = Vector3.Lerp(pose.Grip, crouched.Grip, hidden);
        pose.GripTurn = Vector3.Lerp(pose.GripTurn, crouched.GripTurn, 0.8f * hidden);
    }
}
