namespace Zarvel.Content;

/// <summary>The model of a loot box that throws its lid open, in a glow of its rarity's colour.</summary>
sealed class OpeningBox : Component, ILateStep
{
    const float LidSeconds = 0.45f;
    const float SwayDegrees = 14;

    public required ModelView _view;
    public required Graphic _glow;

    /// <summary>While this is shown, the box is not.</summary>
    public required Widget _givesWayTo;

    public void Open(LootBoxRarity rarity)
    {
        var box = _view.Show(new Template("Box", () => Models.Thing($"Box{rarity}", Detail.Close)))!.Need<ShapeModel>();
        (_view.DegreesASecond, _view.Zoom) = (0, 0.78f);
        _glow.Colour = rarity switch { LootBoxRarity.Bronze => Theme.Bronze, LootBoxRarity.Silver => Theme.BlueHi, _ => Theme.Gold };
        _view.Punch(0.15f, LidSeconds);
        Tween.Progress(share => box.Move(MoveVerb.Open, share), LidSeconds, box).With(Ease.OutBack);
        Sounds.Cue("LootBoxOpened");
    }

    public void LateStep()
    {
        _view.Active = !_givesWayTo.Active;
        _view.Yaw = SwayDegrees * MathF.Sin((float)Time.RealNow);
    }
}
