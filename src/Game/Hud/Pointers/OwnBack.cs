namespace Zarvel.Game.Hud;

/// <summary>Keeps a sign that hangs low beside the player's own fighter: on his back it would seem to be his.</summary>
sealed class OwnBack
{
    /// <summary>Per second, of the way that is left. A sign that passes him while he turns goes its way: only one that stays steps aside.</summary>
    const float Speed = 5;

    /// <summary>World units from the middle of his head and hips to the outline of his back.</summary>
    const float Reach = 0.25f;

    float _aside;
    bool _isOnRight;

    /// <summary>Returns how far to the right of its place the sign is to stand by now, in pixels.</summary>
    /// <param name="wanted">What it covers in its place.</param>
    public float Glide(Area wanted, Camera camera)
    {
        var (back, aside) = (Seen(camera), 0f);
        if (wanted.Centre.X < back.Min.X || wanted.Centre.X > back.Max.X)
            _isOnRight = wanted.Centre.X > back.Centre.X;
        if (wanted.Overlaps(back))
            aside = _isOnRight ? back.Max.X - wanted.Min.X : back.Min.X - wanted.Max.X;

        return _aside = Maths.Lerp(_aside, aside, Time.RealDelta * Speed);
    }

    static Area Seen(Camera camera)
    {
        if (LocalSide.Player is not { Vitals.IsAlive: true } fighter
            || fighter.Get<PlayerCollidersController>() is not { } body
            || body.FindCachedBodyPart(BodyPart.BodyPartType.Head) is not { } head
            || body.FindCachedBodyPart(BodyPart.BodyPartType.Hips) is not { } hips)
        {
            return default;
        }

        var reach = (camera.SceneObject.Right + camera.SceneObject.Up) * Reach;
        return Outline(head).Around(Outline(hips));

        Area Outline(BodyPart part)
        {
            var middle = part.SceneObject.Position;
            return new(camera.ToScreen(middle - reach).XY, camera.ToScreen(middle + reach).XY);
        }
    }
}
