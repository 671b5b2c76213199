namespace Zarvel.Game.Tests;

public sealed class ReplayTests
{
    [Fact]
    public void The_record_keeps_its_newest_snapshots_and_is_cut_by_the_newest_players_time()
    {
        var recorder = new ReplayRecorder();
        recorder.Write(new GameplaySnapshot { Time = 295 });
        Assert.Empty(recorder.GetLastRecorderSeconds(4).GameplaySnapshots);

        for (var time = 0; time <= ReplayRecorder.MaxElements; time++)
            recorder.Write(new PlayerSnapshot { Time = time });
        Assert.Equal(1, recorder.GetLastRecorderSeconds(1000).Snapshots[0].Time);
        Assert.Equal([296, 297, 298, 299, 300], recorder.GetLastRecorderSeconds(4).Snapshots.Select(snapshot => snapshot.Time));
        Assert.Empty(recorder.GetLastRecorderSeconds(4).GameplaySnapshots);
    }

    [Fact]
    public void A_replay_keeps_its_pace_in_a_window_that_has_been_open_for_days()
    {
        using var test = new TestApp();
        var playback = Scenes.Active.Add(new SceneObject()).Add(new ReplayStreamPlayback());
        playback.Play(new([new() { Time = 200_000 }, new() { Time = 200_002 }], []), new ReplayRecorder());
        test.Run(1.9f);
        Assert.True(playback.IsPlaying);
        test.Run(0.2f);
        Assert.False(playback.IsPlaying);
    }

    [Fact]
    public void A_late_guest_of_team_2_sees_his_point_from_his_own_side_also_when_somebody_has_left()
    {
        using var network = new RemoteMatch();
        var (host, guest, own) = Meet(network);
        var leaver = host.Do(() => host.SpawnDummy(Arena.MiddleOf(0), yaw: 0, team: 1));
        network.Run(4);
        host.Do(() => NetworkManager.Despawn(leaver.SceneObject));
        guest.Do(() => own.Respawn(NavMeshPathfinding.SamplePosition(Arena.MiddleOf(1)), default));
        var replay = guest.Do(() => Scenes.Find<ScoreReplayCanvas>()!);
        var (header, map) = (replay._scoreReplayHeader, replay._replayMap);

        network.RunUntil(() => replay.IsLive);
        Assert.Equal((true, "0", "0"), (header._blueTeamWon.Active, header._blueTeamScore.Text, header._redTeamScore.Text));

        network.Run(6.5f);
        var avatars = map._replayAvatarContainer.SceneObject.GetAll<ReplayAvatar>(In.Children);
        Assert.Equal(("1", 2, true), (header._blueTeamScore.Text, avatars.Count, avatars[^1].IsLocalPlayer));
        guest.Do(() =>
        {
            var lastZone = map._team2ScoreLine._lineImage.ScreenPosition.X;
            Assert.InRange(avatars[^1].Get<Widget>()!.ScreenPosition.X, lastZone, map._parentRectTransform.ScreenRect.Max.X);
            Assert.Equal(map._parentRectTransform.Extent.X, map._blueTeamProgressRectTransform.Extent.X, 1f);
        });

        network.RunUntil(() => host.Mode.Phase == GamePhase.Warmup);
        Assert.All(avatars, avatar => Assert.InRange(Math.Abs(avatar.Get<Widget>()!.Position.X), 700, 820));
    }

    [Fact]
    public void The_point_that_ends_the_match_is_counted_at_once()
    {
        using var network = new RemoteMatch();
        var (host, guest, _) = Meet(network);
        var replay = guest.Do(() => Scenes.Find<ScoreReplayCanvas>()!);
        host.Do(() => host.Mode.DebugWin(1));
        network.RunUntil(() => replay.IsLive);
        Assert.Equal(("0", "1"), (replay._scoreReplayHeader._blueTeamScore.Text, replay._scoreReplayHeader._redTeamScore.Text));
    }

    [Fact]
    public void In_a_break_a_guest_sees_both_sides_reach_their_fronts()
    {
        using var network = new RemoteMatch();
        var (host, guest, own) = Meet(network);
        guest.Do(() => own.Respawn(NavMeshPathfinding.SamplePosition(Arena.MiddleOf(5)), default));
        host.Do(() => host.Player.Respawn(NavMeshPathfinding.SamplePosition(Arena.MiddleOf(2)), default));
        network.Run(1);
        host.Do(host.Mode.SkipRoundTime);
        var panel = guest.Do(() => Scenes.Find<RoundSummaryPanel>()!);

        network.RunUntil(() => panel.IsLive);
        network.Run(0.5f);
        Assert.Equal((0, 0, true), (FrontOf(panel._avatarGroupsBlue), FrontOf(panel._avatarGroupsRed), panel._breakText.Active));

        network.Run(4);
        Assert.Equal((3, 2), (FrontOf(panel._avatarGroupsBlue), FrontOf(panel._avatarGroupsRed)));
        Assert.Equal(3 / 2f, panel._blueTeamProgressRectTransform.Size.X / panel._redTeamProgressRectTransform.Size.X, 0.01f);

        static int FrontOf(RoundSummaryAvatarGroup[] groups) => groups.Index().Single(group => group.Item.UserItems.Count == 1).Index;
    }

    static (TestMatch Host, TestGame Guest, PlayerTeamController Own) Meet(RemoteMatch network)
    {
        var host = network.Add(new TestMatch(new MatchPlan { Bots = false, Settings = TestMatch.Quick }));
        host.RunUntil(GamePhase.Attack);
        var guest = network.Join(RemoteMatch.PortOf(host));
        return (host, guest, network.EnterPlay(guest));
    }
}
