/*
 * Turns a replay's snapshots into marker positions, zone bars and score lines. A player has one
 * avatar, made in AddPlayer and kept both in a dictionary for lookup and in a list for drawing
 * order, so the two must change together. ResetState comes before a playback; each Write then
 * moves the markers and refreshes whatever depends on them. World places become map places through
 * bounds that are measured once, and sides are turned so that the local one is on the left.
 * Afterwards the avatars can be emphasised or sent to their spawn points.
 */
namespace Zarvel.Game.Hud;

/// <summary>The arena from above, the local side's base on the left, with the markers that a replay's snapshots move.</summary>
public sealed class ReplayMap : Component, IReplayStream
{
    /// <summary>Who gets further from one snapshot to the next was put there.</summary>
    const float LongestStride = 3;
    /// <summary>
    /// Used only in a scene without bot waypoints, where a cube of this size around each zone's
    /// position stands for its ground.
    /// </summary>
    const float ZoneCubeSide = 25;
    const float SecondsBetweenReturns = 0.15f;

    public required Template<ReplayAvatar> _replayAvatarTemplate;
    /// <summary>The rectangle that the arena's walkable ground fills.</summary>
    public required Widget _replayAvatarContainer;
    public required ReplayBall _replayBall;
    /// <summary>The local side's, and the other's.</summary>
    public required Widget[] _team1SpawnPoints, _team2SpawnPoints;
    /// <summary>At the local side's base, and at the other's.</summary>
    public required ReplayScoreLine _team1ScoreLine, _team2ScoreLine;
    public required Widget _parentRectTransform, _blueTeamProgressRectTransform, _redTeamProgressRectTransform;
    /// <summary>With the bases, and without.</summary>
    public int _yardZonesCount = 9, _yardPointCount = 7;
    [Inject] YardModeManager _yardModeManager = null!;
    [Inject] Context _instantiator = null!;
    [Inject] AvatarListSO _avatarList = null!;
    /// <summary>
    /// Keeps the order of joining, from which SendHome hands out the spawn points; the list below
    /// is sorted anew with the snapshots and can't serve for that.
    /// </summary>
    readonly OrderedDictionary<uint, ReplayAvatar> _replayAvatarList = [];
    readonly List<ReplayAvatar> _backToFront = [];
    Box? _worldBounds;
    /// <summary>
    /// What the bars last went to. They start at 0, as OnCreated sets the bars.
    /// </summary>
    int _blueTeamZoneCount, _redTeamZoneCount;

    public static Vector2 WorldToLocalRectPosition(Vector3 worldPosition, Box worldBounds, Widget targetRect)
    {
        // For the other team the corners change places, which turns the map by half a circle.
        var (from, to) = LocalSide.Sort(worldBounds.Min, worldBounds.Max);
        var (u, v) = (Maths.InverseLerp(from.X, to.X, worldPosition.X), Maths.InverseLerp(from.Z, to.Z, worldPosition.Z));
        // World Z runs across the map and world X down it, measured from the centre. On a map of
        // 200 by 100, the corner at from has u = v = 0 and lands at (-100, 50).
        return new Vector2(v - 0.5f, 0.5f - u) * targetRect.Size;
    }

    /// <summary>Those in the opponent's base lie on top, then the local player, then the living.</summary>
    public static int SortAvatars(ReplayAvatar x, ReplayAvatar y) =>
        (x.IsInOpponentBase, x.IsLocalPlayer, x.IsAlive, x.NetId).CompareTo((y.IsInOpponentBase, y.IsLocalPlayer, y.IsAlive, y.NetId));

    public void AddPlayer(PlayerTeamController player)
    {
        // The same player may be announced more than once, so a known id is passed over, as is a
        // player who has not joined a team yet.
        if (!player.JoinedTeam || _replayAvatarList.ContainsKey(player.NetId))
            return;

        var avatar = _instantiator.Create(_replayAvatarTemplate, _replayAvatarContainer.SceneObject);
        (avatar.NetId, avatar.PlayerTeamController) = (player.NetId, player);
        _replayAvatarList.Add(player.NetId, avatar);
        _backToFront.Add(avatar);
        Dress(avatar);
        RefreshOrder();
    }

    /// <summary>His snapshots stay in the record, and are passed over.</summary>
    public void RemovePlayer(uint playerNetId)
    {
        if (!_replayAvatarList.Remove(playerNetId, out var avatar))
            return;

        // Leaves both collections before it is destroyed, since the sorting and the score lines go
        // through this list.
        _backToFront.Remove(avatar);
        avatar.SceneObject.Destroy();
    }

    /// <summary>Until the playback begins, the markers would stand where the last one left them.</summary>
    public void Hide() => _replayAvatarContainer.Alpha = 0;

    public void ResetState()
    {
        foreach (var avatar in _backToFront)
        {
            // Dressed again before the reset, because the team set here decides in Show which base
            // is the opponent's.
            Dress(avatar);
            avatar.ResetState();
        }
        _replayBall.ResetState();
    }

    public void Write(PlayerSnapshot snapshot)
    {
        _replayAvatarContainer.Alpha = 1;
        // A snapshot of someone who has no avatar moves nobody, but the lines and the order are
        // still refreshed. They come after Show, which updates the base flag that both read.
        if (_replayAvatarList.TryGetValue(snapshot.NetId, out var avatar))
            Show(avatar, snapshot);
        RefreshScoreLines();
        RefreshOrder();
    }

    public void Write(GameplaySnapshot snapshot)
    {
        var (blue, red) = LocalSide.Sort(snapshot.BlueZoneCount, snapshot.RedZoneCount);
        ShowZones(blue, red);
        // Set before the ball is moved, so that in other modes its snapshot is not looked at.
        _replayBall.SceneObject.Active = _yardModeManager.GameModeType == GameModeType.YardModeBall;
        if (_replayBall.SceneObject.Active)
            Write(snapshot.BallModeSnapshot with { BallTeam = LocalSide.Pick((Ownership)snapshot.BallModeSnapshot.BallTeam, 1, 2, 0) });
    }

    /// <summary>
    /// Takes BallTeam as SetTeam does: 1 for the local side, 2 for the other. The overload above
    /// converts it before it calls this one.
    /// </summary>
    public void Write(BallModeSnapshot snapshot)
    {
        _replayBall.MoveTo(OnMap(snapshot.BallPosition));
        _replayBall.SetTeam(snapshot.BallTeam);
    }

    public void AnimateAvatarsInScoreZones(int scoredTeamId)
    {
        // Takes the match's own team id, not the local view, because the zones in snapshots are
        // not turned either. With 9 zones, team 1 scores in zone 7 and any other id means zone 1.
        var scoreZone = scoredTeamId == 1 ? _yardZonesCount - 2 : 1;
        foreach (var avatar in _backToFront)
            avatar.Emphasise(avatar.LastSnapshot is { IsAlive: true } last && last.Zone == scoreZone);
    }

    public void AnimateAliveAvatars() => _backToFront.ForEach(avatar => avatar.Emphasise(avatar.LastSnapshot is { IsAlive: true }));

    public void MoveAvatarsToSpawnPoints()
    {
        SendHome(own: true, _team1SpawnPoints);
        SendHome(own: false, _team2SpawnPoints);
        ShowZones(0, 0);
        RefreshScoreLines();
    }

    public Box CalculateMapBounds()
    {
        if (Scenes.Find<YardModeBotWaypoints>() is not { } places)
            return Around(_yardModeManager.YardZones.Select(zone => zone.SceneObject.Position), ZoneCubeSide);

        // Only a server has made them by itself, and a guest's map must have the same scale.
        if (places.ZoneWaypoints.Count == 0)
            places.GenerateWaypoints();
        // The waypoints themselves mark the edge, so each counts as a box without size. At least
        // one is needed, as Aggregate has no seed and throws on an empty sequence.
        return Around(places.ZoneWaypoints.SelectMany(zone => zone.Waypoints).Select(waypoint => waypoint.Position), side: 0);

        static Box Around(IEnumerable<Vector3> points, float side) =>
            points.Select(point => new Box(point, new(side / 2))).Aggregate((all, one) => all.Including(one));
    }

    protected override void OnCreated()
    {
        // ShowZones skips a count that has not changed, so the bars must really be empty while the
        // counts are 0.
        ZoneBars.SetHorizontalSizePercentage(_blueTeamProgressRectTransform, _parentRectTransform, 0, animate: false);
        ZoneBars.SetHorizontalSizePercentage(_redTeamProgressRectTransform, _parentRectTransform, 0, animate: false);
    }

    /// <summary>Also before each playback: a guest may learn who a player is only after that one has joined.</summary>
    void Dress(ReplayAvatar avatar)
    {
        var player = avatar.PlayerTeamController;
        // A player whose identity is not known yet gets the sprite for id 0.
        avatar._avatarImage.Sprite = _avatarList.GetSprite(player.Identity.UserIdentity?.AvatarId ?? 0);
        avatar.SetTeamColor(player.Team);
        avatar.SetLocalPlayer(player == LocalSide.Player);
    }

    void Show(ReplayAvatar avatar, in PlayerSnapshot snapshot)
    {
        avatar.SetVitals(snapshot.PlayerState, snapshot.Hp, snapshot.MaxHp, snapshot.Armor, snapshot.MaxArmor);
        // Zones are counted from team 1's end. Of 9, team 2 is in the opponent's base in zones 0
        // and 1, team 1 in zones 7 and 8.
        avatar.SetIsInOpponentBase(avatar.Team == Ownership.Team2 ? snapshot.Zone < 2 : snapshot.Zone >= _yardZonesCount - 2);
        // The stride is measured in the world, not on the map. A fresh marker skips the test, so a
        // snapshot from before the reset can't turn its first placement into a teleport.
        if (!avatar.FreshPosition && avatar.LastSnapshot is { } last && Vector3.Distance(last.Position, snapshot.Position) > LongestStride)
            avatar.Teleport(OnMap(snapshot.Position), delay: 0);
        else
            avatar.MoveTo(OnMap(snapshot.Position));
        // Stored last, since the test above needs the previous snapshot.
        avatar.LastSnapshot = snapshot;
    }

    /// <summary>
    /// The bounds are worked out when the first marker is placed and kept from then on, so later
    /// changes to the zones or waypoints don't alter the scale.
    /// </summary>
    Vector2 OnMap(Vector3 position) => WorldToLocalRectPosition(position, _worldBounds ??= CalculateMapBounds(), _replayAvatarContainer);

    void ShowZones(int blue, int red)
    {
        // Setting a size kills the bar's running tween, so repeating an unchanged count with each
        // snapshot would keep restarting its growth.
        if (blue != _blueTeamZoneCount)
            Grow(_blueTeamProgressRectTransform, _blueTeamZoneCount = blue);
        if (red != _redTeamZoneCount)
            Grow(_redTeamProgressRectTransform, _redTeamZoneCount = red);

        // The float parameter keeps the division from being cut to a whole number: 3 of 7 zones
        // fill about 0.43 of the width.
        void Grow(Widget bar, float zones) =>
            ZoneBars.SetHorizontalSizePercentage(bar, _parentRectTransform, zones / _yardPointCount, animate: true);
    }

    void RefreshScoreLines()
    {
        // An avatar in its opponent's base has crossed the line of the side it doesn't belong to,
        // so the local line looks for the others' avatars and the far line for our own.
        _team1ScoreLine.SetHighlight(_backToFront.Exists(static avatar => avatar.IsInOpponentBase && !LocalSide.IsOwn(avatar.Team)));
        _team2ScoreLine.SetHighlight(_backToFront.Exists(static avatar => avatar.IsInOpponentBase && LocalSide.IsOwn(avatar.Team)));
    }

    void RefreshOrder()
    {
        // Sort is not stable; the NetId at the end of the comparison keeps equal avatars from
        // swapping places.
        _backToFront.Sort(SortAvatars);
        for (var i = 0; i < _backToFront.Count; i++)
            _backToFront[i].SceneObject.SiblingIndex = i;
        _replayBall.SceneObject.SiblingIndex = int.MaxValue;
    }

    void SendHome(bool own, Widget[] slots)
    {
        foreach (var (i, avatar) in _replayAvatarList.Values.Where(avatar => LocalSide.IsOwn(avatar.Team) == own).Index())
        {
            // More avatars than slots start over: with 3 slots the fourth has i = 3, takes slot 0
            // and leaves after 0.45 seconds. A side with players needs at least one slot.
            var slot = slots[i % slots.Length];
            avatar.ResetState();
            avatar.Teleport(_replayAvatarContainer.ToLocal(slot.ScreenPosition) ?? slot.Position, SecondsBetweenReturns * i);
        }
    }
}
