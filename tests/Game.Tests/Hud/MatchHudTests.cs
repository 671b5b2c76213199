namespace Zarvel.Game.Tests;

public class MatchHudTests
{
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Every_state_tells_the_player_what_he_needs_and_fits_every_screen(int team)
    {
        using var tour = new HudTour(team);

        foreach (var station in tour.Stations())
        {
            var vitals = tour.Player.Vitals;
            string[] wanted = station switch
            {
                "introduction" => ["Points to win", $"{tour.Mode.GameModeSettings.MaxScore}"],
                "shop" or "warm-up" => ["Get ready"],
                "fight" =>
                    ["Push the line", $"{MathF.Ceiling(vitals.CurrentHealth)}", $"{tour.Player.WeaponController.CurrentWeapon!.Bullets}"],
                "feed" or "screen" => ["Knockout", "Double knockout"],
                "round-end" => ["Time is up"],
                "replay" or "replay-point" or "replay-end" => ["Blue scores", station == "replay" ? "0" : "1"],
                "reload" => ["Reloading"],
                "death" or "watching" => ["Back in"],
                _ => [$"{tour.Mode.Team1Points}", $"{tour.Mode.Team2Points}"],
            };
            Assert.Empty(wanted.Except(Shown<Label>().Select(label => label.Text)).Select(text => $"{station} lacks \"{text}\""));
            Assert.Empty(LayoutFaults.Find());
        }

        Assert.Empty(tour.Errors);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void The_own_side_is_blue_and_on_the_left(int team)
    {
        using var tour = new HudTour(team);
        tour.EnterTheYard();
        tour.JoinTheFight();

        Post(team == 1 ? new YardPointsUpdatedEvent(2, 1) : new YardPointsUpdatedEvent(1, 2));
        tour.Hurt(1);

        var points = Scenes.Find<UIYardModePoints>()!;
        Assert.Equal(("2", "1"), (points._playerTeamScore.Text, points._enemyTeamScore.Text));
        IEnumerable<YardZone> zones = team == 1
            ? tour.Mode.ZonesFromTeam1Side(includeBase: false)
            : tour.Mode.ZonesFromTeam2Side(includeBase: false);
        IEnumerable<Panel> tiles = Scenes.FindAll<UiPillartItem>()
            .Where(tile => tile.SceneObject.Active)
            .Select(tile => tile._progressImage)
            .OrderBy(tile => tile.ScreenPosition.X);
        Assert.Equal(
            zones.Select(zone => (int)zone.Ownership == team ? Theme.Blue : zone.Ownership == 0 ? default : Theme.Red),
            tiles.Select(tile => tile.Fill > 0 ? tile.Colour : default));
        Assert.Contains(tiles, tile => tile.Fill > 0);

        tour.Step(2);
        var tip = Scenes.Find<UIHitDisplayItem>()!._triangleImage.ScreenRect.Centre - Screen.Size / 2;
        Assert.True(tip.X > 3 * Math.Abs(tip.Y), $"A hit from the right is shown at {tip}");
    }

    [Fact]
    public void A_shot_that_hits_leaves_a_marker_on_the_victim_which_goes_back_to_its_pool()
    {
        using var range = new FiringRange();
        var victim = range.Dummy(new Vector3(0, 0, 10));
        range.Run(0.5f);
        range.AimAt(victim.At(BodyPart.BodyPartType.Chest));

        range.Tap("MouseLeft");
        range.Run(0.2f);

        Panel mark = Shown<Icon>().First(icon => icon.Sprite == Icons.HitMarker);
        Assert.InRange(Vector2.Distance(mark.ScreenRect.Centre, Camera.Main!.ToScreen(victim.At(BodyPart.BodyPartType.Chest)).XY), 0, 60);
        range.Run(2.6f);
        Assert.DoesNotContain(Shown<Icon>(), icon => icon.Sprite == Icons.HitMarker);
        Assert.Empty(range.Errors);
    }

    [Fact]
    public void Tags_of_fighters_in_one_line_of_sight_stand_above_each_other()
    {
        using var range = new FiringRange();
        for (var i = 0; i < 3; i++)
            range.Dummy(new Vector3(0.1f * i, 0, 10 + i), team: 1);
        range.Run(1);

        Area[] tags = [.. Scenes.FindAll<UINickItem>().Where(tag => tag.IsShown).Select(tag => tag._parent.ScreenRect.Grown(-0.5f))];
        Assert.Equal(3, tags.Length);
        Assert.All(tags, tag => Assert.Single(tags, tag.Overlaps));
    }

    [Fact]
    public void Signs_that_hang_high_keep_off_the_top_of_the_display_and_off_each_other()
    {
        using var range = new FiringRange();
        for (var line = 0; line < 4; line++)
            Post(new AchivementMessege(range.Player, null, Achievements.DoubleKill));
        range.RunUntil(() => Scenes.FindAll<UIMessegeItem>(inactive: false).Count > 1);
        var picture = new InterfaceDrawList();
        picture.Update();

        // Two signs want to stand in the middle of each part.
        SignBarrier[] parts =
        [
            .. Scenes.FindAll<SignBarrier>(inactive: false).Where(part => part.Stands && part.Place.Centre.Y > Screen.Height / 2),
        ];
        var hud = range.Get<CanvasManager>().MainCanvas;
        List<Panel> signs = [];
        foreach (var part in parts)
        {
            var (lens, direction) = Camera.Main!.Ray(part.Place.Centre);
            signs.Add(new Panel(Theme.Glass, At.Centre(90, 40)) { new UIWorldSign(lens + direction * 5, within: 9) });
            signs.Add(new Panel(Theme.Glass, At.Centre(40, 40)) { new UIWorldSign(lens + direction * 6, within: 9) });
        }

        signs.ForEach(hud.Add);
        for (var frame = 0; frame < 60; frame++)
        {
            range.Step();
            picture.Update();
        }

        Area[] places = [.. signs.Select(sign => sign.ScreenRect), .. parts.Select(part => part.Place)];
        Assert.True(parts.Length >= 3);
        Assert.All(places, place => Assert.Single(places, place.Grown(-0.5f).Overlaps));
    }

    [Fact]
    public void Who_joins_a_running_match_sees_everybody_and_the_line_and_loses_the_tag_of_who_leaves()
    {
        using var network = new RemoteMatch();
        var host = network.Host();
        host.RunUntil(() => host.Mode.TeamPlayers.Count == 7 && host.Mode.GetTeamZonesCount(Ownership.Team1) > 0);
        var client = network.Join(RemoteMatch.PortOf(host));
        (int Faces, int Tags) Seen() => client.Do(() =>
            (Shown<Button>().Count(face => face.Get<UIAvatar>() is not null),
                Scenes.FindAll<UINickItem>().Count(tag => tag.Player.Exists())));

        network.RunUntil(() => Seen() == (8, 7));
        Assert.Contains(client.Do(() => Scenes.FindAll<UiPillartItem>()), tile => tile._progressImage.Fill > 0);
        host.Do(() => NetworkManager.Despawn(host.Mode.TeamPlayers.First(player => player.IsBot).SceneObject));

        network.RunUntil(() => Seen() == (7, 6));
        Assert.Empty(client.Errors);
    }

    [Fact]
    public void A_thousand_frames_of_changing_numbers_allocate_nothing()
    {
        using var tour = new HudTour();
        tour.EnterTheYard();
        tour.JoinTheFight();
        var drawList = new InterfaceDrawList();
        var money = Scenes.Find<UIHajsDisplay>()!;
        var ammo = Scenes.Find<UIAmmoPanel>()!;
        var clock = Scenes.Find<UIRoundTimer>()!;
        IFrameStep[] polling = [.. tour.Get<CanvasManager>().SceneObject.GetAll<IFrameStep>(In.Children)];

        void AThousandFrames()
        {
            for (var frame = 0; frame < 1000; frame++)
            {
                money.PreviousHajs = frame * 7;
                ammo.OnWeaponStatus(new WeaponStatusEvent { Bullets = frame % 30, AvailableBullets = frame });
                clock.OnRoundTimerUpdated(new RoundTimerUpdatedEvent { TimeLeft = frame * 0.6f });
                foreach (var widget in polling)
                    widget.FrameStep();
                Assert.True(drawList.Update());
            }
        }

        Assert.Equal(0, Garbage.BytesOf(AThousandFrames));
    }

    static IEnumerable<T> Shown<T>() => Canvases.BackToFront().ToList().SelectMany(canvas => canvas.BackToFront).OfType<T>();
}
