using static Zarvel.Game.Progression.UILootBoxCardView;

namespace Zarvel.Content;

/// <summary>The reveal of blueprint cards: one card in the middle of a screen that can be tapped anywhere.</summary>
static class BlueprintsScreen
{
    public static Widget Create(ScreenTexts texts) => new Overlay(closeOnBack: false)
    {
        new Panel(Theme.Scrim, At.Fill()),
        new Label(Theme.H1, texts["Title"], At.Top(120)),
        new Widget(At.Centre()).As(out var cards),
        new Button(ButtonStyle.Bare, at: At.Fill()).As(out var tapArea),
        new UILootBox { _cardTemplate = new("Card", () => Card(texts)), _cardParent = cards }.As(out var lootBox),
        new BlueprintsActivity { _uiLootBox = lootBox, _tapArea = tapArea },
    };

    static Widget Card(ScreenTexts texts) => new(At.Centre())
    {
        new Panel(Prizes.CardLook(Theme.Blue), At.Centre(420, 480), Flow.Column, gap: 20, pad: 30, main: Side.Centre, cross: Side.Centre)
        {
            new Picture(null, At.Sized(340, 160)).As(out var picture),
            new Label(Theme.H1).As(out var name),
            Kit.SizedBar(Theme.Blue, 340, out var bar),
            new Label(Theme.Score.Sized(34)).As(out var points),
            Kit.Caption(texts["Unlocked"]).As(out var unlocked),
            Kit.Caption(texts["Owned"]).As(out var owned),
        }.As(out var content),
        new Animator { Enabled = false }.As(out var animator),
        new CardMotion(animator, content),
        new UILootBoxCardView
        {
            _content = content, _mainImage = picture, _nameText = name, _pointsText = points, _progressBar = bar,
            _unlockedMarker = unlocked, _ownedMarker = owned, _animator = animator,
        },
    };

    /// <summary>Moves a card as the parameters of its animator say.</summary>
    sealed class CardMotion(Animator animator, Widget card) : Component, ILateStep
    {
        const float UnitsASecond = 5000, OutOfSight = 2000;

        public void LateStep()
        {
            var time = animator.GetFloat(AnimationTime);
            var swell = animator.GetBool(Unlocked) ? 1 + 0.2f * float.SinPi(time) : 1;
            card.Scale = new(animator.GetBool(BounceIn) ? Ease.OutBounce.At(time) : swell);

            var goal = animator.GetBool(SlideLeft) ? -OutOfSight : animator.GetBool(SlideRight) ? OutOfSight : 0;
            card.Position = new(Maths.MoveTowards(card.Position.X, goal, UnitsASecond * Time.Delta), 0);
        }
    }
}
