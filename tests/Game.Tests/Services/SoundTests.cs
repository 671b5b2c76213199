namespace Zarvel.Game.Tests;

public class SoundTests
{
    static readonly SoundLibrary Library = GameSounds.Library;
    static readonly Lazy<ClipBank> Bank = new(() => new ClipBank(Library));

    [Fact]
    public void Every_name_that_the_game_asks_for_is_a_sound()
    {
        var guns = Values.Get<WeaponsListSO>().Weapons.Where(gun => gun.Weapon != WeaponSettingsSO.WeaponType.NoWeapon);
        IEnumerable<string> asked =
        [
            .. Library.Emitters.Values.Where(name => !name.Contains('{')),
            .. guns.SelectMany(gun => new[] { gun.ShootSound!, $"Reload.{gun.Weapon}" }),
            .. Library.Cues.Values.SelectMany(cue => new[] { cue.Good, cue.Otherwise }),
            .. Library.Events.Values.SelectMany(chooser => chooser.Play.Concat(chooser.Blend.Keys)),
        ];
        Assert.Empty(asked.Where(name => !Library.Has(name)).ToList());
    }

    [Fact]
    public void Every_clip_is_as_loud_as_its_class_and_loops_have_no_seam()
    {
        List<string> faults = [];
        foreach (var (name, recipe) in Library.Clips)
        {
            var clip = Synthesiser.Render(Library, name);
            float[] left = [.. clip.Left.Select(sample => sample / 32767f)];
            float[] right = [.. clip.Right.Select(sample => sample / 32767f)];
            var off = Synthesiser.Loudness([left, right], clip.Rate, clip.Loops) - Library.Classes[recipe.Class].Loud - recipe.Trim;
            if (!(MathF.Abs(off) < 0.5f))
                faults.Add($"{name} is {off:0.0} dB off");

            var largestStep = left.Zip(left.Skip(1), (a, b) => MathF.Abs(a - b)).Max();
            if (MathF.Abs(left[^1] - (clip.Loops ? left[0] : 0)) > (clip.Loops ? largestStep : 0.01f))
                faults.Add($"{name} clicks at its end");
        }
        Assert.Empty(faults);
    }

    [Theory]
    [InlineData("MenuMusic", -34, -20)]
    [InlineData("MatchMusic", -42, -26)]
    [InlineData("Crowd", -46, -34)]
    public void What_played_before_the_device_was_ready_is_heard_until_its_object_goes(string sound, float softest, float loudest)
    {
        using var game = new TestGame();
        var emitter = Scenes.Active.Add(new Emitter(sound));
        emitter.Play();
        Sounds.Current.Mixer = new Mixer(Bank.Value);

        Assert.InRange(Synthesiser.Loudness(Listen(game, 170), Mixer.Rate, whole: true), softest, loudest);

        emitter.SceneObject.Destroy();
        Listen(game, 3);
        Assert.True(Synthesiser.Loudness(Listen(game, 1), Mixer.Rate, whole: true) < -80);
    }

    [Theory]
    [InlineData("MenuMusic", false)]
    [InlineData("MatchMusic", false)]
    [InlineData("Crowd", true)]
    public void The_music_switch_silences_the_music_and_nothing_else(string sound, bool heardWithoutMusic)
    {
        using var game = new TestGame();
        Scenes.Active.Add(new Emitter(sound)).Play();
        Sounds.Current.Mixer = new Mixer(Bank.Value);

        Assert.Equal((heardWithoutMusic, true), (IsHeard(musicOn: false), IsHeard(musicOn: true)));

        bool IsHeard(bool musicOn)
        {
            SettingsManager.SetValue(nameof(Setting.MusicEnabled), musicOn);
            return Synthesiser.Loudness(Listen(game, 3), Mixer.Rate, whole: true) > -80;
        }
    }

    [Fact]
    public void A_shot_comes_from_its_side_and_a_hundred_do_not_clip()
    {
        using var game = new TestGame();
        Scenes.Active.Add(new Camera());
        Sounds.Current.Mixer = new Mixer(Bank.Value);

        Sounds.Play("Shot.M4", new Vector3(8, 0, 1));
        var one = Listen(game, 0.2f);
        for (var i = 0; i < 100; i++)
            Sounds.Play(i % 2 == 0 ? "Explosion.Explosion" : "Shot.Sniper", Vector3.UnitZ);

        Assert.True(one[1].Max() > 2 * one[0].Max() && one[0].Max() > 0);
        Assert.InRange(Listen(game, 1).SelectMany(side => side).Max(MathF.Abs), 0.8f, 0.971f);
    }

    [Theory]
    [InlineData("Territory")]
    [InlineData("LimitedZone")]
    [InlineData("Domination")]
    public void A_pillar_that_is_taken_is_heard_and_not_that_the_next_round_gives_it_back(string mode)
    {
        using var match = new TestMatch(MatchPlan.Of(mode) with { Bots = false });
        List<string> heard = [];
        match.RunUntil(() => match.Rules is { RoundInProgress: true, CurrentPhase: GamePhase.Attack });
        match.Run(1);
        Sounds.Current.Mixer = new Mixer(Bank.Value);
        Sounds.Current.ClipStarted += clip => heard.Add(clip);

        match.Player.Respawn(new(0, 0, -2), default);
        match.Run(11);
        Assert.Single(heard, "Zone.Captured");

        match.Rules.AddTeam1Score(1000);
        match.Run(10);
        Assert.DoesNotContain("Zone.Lost", heard);
    }

    [Fact]
    public void What_happens_in_a_match_is_heard()
    {
        using var match = new HudTour();
        HashSet<string> heard = [];
        Sounds.Current.Mixer = new Mixer(Bank.Value);
        Sounds.Current.ClipStarted += clip => heard.Add(clip);

        match.EnterTheYard();
        match.JoinTheFight();
        foreach (var key in "MouseLeft R Three MouseLeft".Split(' '))
        {
            match.Tap(key);
            match.Run(key == "R" ? 3 : 0.6f);
        }

        // Whether a bot slides within earshot is luck.
        Navigation.Nearest(match.Player.SceneObject.Position + 4 * Vector3.Right, 3, out var aside);
        Post(new RequestSlideEvent(new(aside, CoverMoveType.SlideRight)));
        match.Run(1);
        match.Hurt(1);
        match.Player.Vitals.ServerSetInvicibility(true);

        // Waiting for a fallen one in between would end the streak, and so would the player's own fall.
        var enemies = match.Mode.TeamPlayers.Where(match.Player.IsEnemy).Take(3).ToList();
        match.RunUntil(() => enemies.TrueForAll(enemy => enemy.Vitals.IsAlive));
        enemies.ForEach(enemy => enemy.Vitals.ServerSetInvicibility(true));
        foreach (var enemy in enemies)
        {
            enemy.Vitals.ServerSetInvicibility(false);
            enemy.TakeHit(1000, DamageSource.Weapon, from: match.Player);
            match.Run(1);
        }

        Post(new ServerRevengeResolvedEvent(Issuer: 0, match.Player.NetId, RevengeResult.Prevented));
        var mate = match.Mode.TeamPlayers.First(fighter => fighter.IsBot && !match.Player.IsEnemy(fighter));
        var chest = match.Player.At(BodyPart.BodyPartType.Chest);
        mate.SceneObject.Need<PlayerShootingController>().ServerShoot(chest + Vector3.Up, chest, default, playAnimation: true);
        match.Run(10);

        var gun = match.Player.WeaponController.CurrentSettings!.Weapon.ToString();
        string[] wanted =
        [
            "RoomTone", "Crowd.Calm", "Round.Start", "Count.Low", "Count.Go", "Step.", "Slide", $"Shot.{gun}", $"Reload.{gun}", "Far.",
            "Hit.Wall", "Hit.Fighter", "Hurt", "Fall", "Grenade.Ready", "Grenade.Throw", "Tick.", "Explosion.", "Zone.", "Cheer.",
            "Streak.", "Call.Kill", "Call.DoubleKill", "Call.TripleKill", "Call.RevengeDenied",
        ];
        Assert.Empty(wanted.Where(name => !heard.Any(clip => name.EndsWith('.') ? clip.StartsWith(name) : clip == name)).ToList());
    }

    [Theory]
    [InlineData(1, false)]
    [InlineData(2, true)]
    public void The_announcer_praises_whoever_fells_an_enemy(int victimsTeam, bool praises)
    {
        using var match = new TestMatch(new MatchPlan { Bots = false, Settings = TestMatch.Quick });
        var victim = match.SpawnIdleBot(victimsTeam);
        match.RunUntil(GamePhase.Attack);
        match.Run(1);
        List<string> heard = [];
        Sounds.Current.Mixer = new Mixer(Bank.Value);
        Sounds.Current.ClipStarted += clip => heard.Add(clip);

        victim.TakeHit(1000, DamageSource.Weapon, from: match.Player);
        match.Run(1);

        Assert.Equal((false, praises, praises), (victim.Vitals.IsAlive, heard.Contains("Call.Kill"), heard.Contains("Streak.0")));
    }

    [Fact]
    public void Starting_and_mixing_sounds_makes_no_garbage()
    {
        using var game = new TestGame();
        Scenes.Active.Add(new Camera());
        Sounds.Current.Mixer = new Mixer(Bank.Value);
        string[] sounds = ["MatchMusic", "Crowd", "Shot.M4", "CrowdCheer", "GrenadeCountdown"];
        Emitter[] emitters = [.. sounds.Select(sound => Scenes.Active.Add(new Emitter(sound)))];
        Array.ForEach(emitters, emitter => emitter.Play());
        var frames = new Vector2[Mixer.Rate / 45];

        Assert.Equal(0, Garbage.BytesOf(TenSeconds));

        void TenSeconds()
        {
            for (var frame = 0; frame < 450; frame++)
            {
                emitters[2 + frame % 3].Play();
                emitters[2].Set("HitCheck", "HIT");
                Sounds.Cue(nameof(BulletHitRegisteredEvent), Vector3.One);
                game.Step();
                Sounds.Current.Mixer!.Fill(frames);
            }
        }
    }

    [Theory]
    [InlineData(5, 0, 5, 0)]
    [InlineData(0, 5, 5, 10)]
    [InlineData(1, 1, 3, 6)]
    [InlineData(0, 3, 5, 9)]
    public void The_crowd_follows_the_line(int neutral, int lead, int zones, int hype) =>
        Assert.Equal(hype, GameplayAudioManager.CrowdHype(neutral, lead, zones));

    static float[][] Listen(TestGame game, float seconds)
    {
        const int Frames = Mixer.Rate / 45;
        var heard = new Vector2[(int)(seconds * 45) * Frames];
        for (var at = 0; at < heard.Length; at += Frames)
        {
            game.Step();
            Sounds.Current.Mixer!.Fill(heard.AsSpan(at, Frames));
        }
        return [[.. heard.Select(frame => frame.X)], [.. heard.Select(frame => frame.Y)]];
    }
}
