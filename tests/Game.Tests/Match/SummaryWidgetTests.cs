namespace Zarvel.Game.Tests;

/// <summary>Widgets for a summary that is laid out otherwise than ours, whose header shows the same.</summary>
public sealed class SummaryWidgetTests : TestGame
{
    [Fact]
    public void Portraits_and_the_difference_follow_the_selected_player()
    {
        this.ShowSummary(localTeam: 1, winner: 1);
        Scenes.Active.Context.Inject(Scenes.Active.Add(new Canvas("Spare")
        {
            new Picture(null).As(out var own),
            new Picture(null).As(out var other),
            new Label(Theme.Body).As(out var difference),
            new Widget().As(out var up),
            new Widget().As(out var down),
            new UIStatsAvatars { _localPlayerAvatar = own, _otherPlayerAvatar = other },
            new UIAchievement
            {
                _differenceText = difference, _positiveArrow = up, _negativeArrow = down, _selectedDataObjects = [difference],
            }.As(out var achievement),
        }).SceneObject);
        var rival = Scenes.FindAll<SummaryPosition>().First(place => place.User is { AvatarId: > 0 });

        Post(new SummaryPlayerSelectedEvent { SelectedPosition = rival });
        achievement.SetPercent(6, 4);

        Assert.Equal(Get<AvatarListSO>().GetSprite(rival.User!.AvatarId), other.Sprite);
        Assert.NotEqual(own.Sprite, other.Sprite);
        Assert.Equal(("50.0%", true, true, false), (difference.Text, difference.Active, up.Active, down.Active));
    }
}
