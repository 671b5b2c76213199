using static Zarvel.Engine.Maths;

namespace Zarvel.Content;

/// <summary>The kick of a shot, the second hand's work on pump and magazine, and the gun's parts that move with them.</summary>
sealed class GunHandling
{
    const float KickSeconds = 0.06f;
    const float RaisedSeconds = 0.45f;
    const float SpinsOnSeconds = 0.3f;
    const float SettledSeconds = 1;
    const float MagazineTaken = 0.21f;
    const float MagazineBack = 0.60f;

    float _sinceShot = SettledSeconds;
    float _kick;
    float _pump;
    float _spin;
    float? _reload;
    Matrix4x4? _magazineInHand;

    public bool JustFired => _sinceShot < RaisedSeconds;

    /// <summary>How far the magazine is out of the gun.</summary>
    float MagazineOut => _reload is { } share ? SmoothStep(0.14f, MagazineTaken, share) * (1 - SmoothStep(MagazineBack, 0.67f, share)) : 0;

    /// <summary>Adds the kick to the pose and returns where the second hand holds.</summary>
    public HandHold Handle(ref BodyPose pose, ShapeModel? gun, bool shot, float? reloadShare, float seconds)
    {
        _sinceShot = shot ? 0 : MathF.Min(SettledSeconds, _sinceShot + seconds);
        _kick = _sinceShot < 6 * KickSeconds ? MathF.Exp(-_sinceShot / KickSeconds) : 0;
        _pump = SmoothStep(0.12f, 0.28f, _sinceShot) * (1 - SmoothStep(0.29f, 0.45f, _sinceShot));
        _spin += _sinceShot < SpinsOnSeconds ? seconds : 0;
        _reload = reloadShare;

        pose.Grip.Z -= 0.06f * _kick;
        pose.GripTurn.X -= 7 * _kick;
        pose.Chest.X -= 5 * _kick;
        pose.Head.X -= 2 * _kick;
        if (gun is null)
            return default;

        var hold = gun.Shape.SecondHand;
        if (gun.Pump is { } pump)
            hold = hold with { Point = hold.Point + (pump.Shift * _pump) };
        return _reload is { } share && gun.Reload is { } move ? Reload(ref pose, hold, gun.Shape.Magazine, move, share) : hold;
    }

    /// <summary>To be called with the finished bones, since the magazine lies in the hand.</summary>
    public void MoveParts(ShapeModel? gun, ReadOnlySpan<Matrix4x4> bones)
    {
        if (gun is null)
            return;

        gun.Move(MoveVerb.Shot, _kick);
        gun.Move(MoveVerb.Pump, _pump);
        gun.Move(MoveVerb.Spin, _spin);
        gun.Move(MoveVerb.Break, _reload is { } share ? SmoothStep(0.04f, 0.13f, share) * (1 - SmoothStep(0.68f, 0.76f, share)) : 0);
        if (_reload is not (> MagazineTaken and < MagazineBack) || gun.Reload is not { } move)
        {
            _magazineInHand = null;
            gun.Move(MoveVerb.Reload, MagazineOut);
            return;
        }

        Matrix4x4.Invert(bones[(int)HumanBone.Grip], out var intoGun);
        var hand = bones[(int)HumanBone.HandL] * intoGun;
        if (_magazineInHand is null && Matrix4x4.Invert(hand, out var intoHand))
            _magazineInHand = Matrix4x4.CreateTranslation(move.Shift) * intoHand;
        gun.CarryMagazine(_magazineInHand.GetValueOrDefault() * hand);
    }

    /// <summary>The hand goes to the magazine, lets go of the gun to fetch a new one from the belt, and once more for the bolt.</summary>
    HandHold Reload(ref BodyPose pose, HandHold usual, HandHold magazine, GroupMove move, float share)
    {
        var atWork = SmoothStep(0, 0.12f, share) * (1 - SmoothStep(0.8f, 1, share));
        var atBelt = SmoothStep(MagazineTaken, 0.34f, share) * (1 - SmoothStep(0.42f, 0.58f, share));
        var atBolt = SmoothStep(0.68f, 0.78f, share) * (1 - SmoothStep(0.88f, 1, share));
        var reloading = SmoothStep(0, 0.03f, share) * (1 - SmoothStep(0.95f, 1, share));
        pose.BothHands = float.Lerp(pose.BothHands, 1 - MathF.Max(atBelt, atBolt), reloading);
        return HandHold.Lerp(usual, magazine with { Point = magazine.Point + (move.Shift * MagazineOut) }, atWork);
    }
}
