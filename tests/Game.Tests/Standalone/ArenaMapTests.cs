/*
 * Runs the arena map's obstacles, markers, map screen, area costs and path chunks through small
 * scenes built in code. The obstacle test needs a host and a guest, each a TestApp within one
 * TestNetwork; it changes the host's copy and reads both. The tests of scene parts without a
 * network make do with a single TestApp. Looks are compared through LookOf with the materials in
 * the static fields, which both peers share.
 */
using Zarvel.Game.Standalone.ArenaMap;

namespace Zarvel.Game.Tests;

public class ArenaMapTests
{
    static readonly Material Whole = new("whole"), Medium = new("medium"), Low = new("low");
    static readonly Mesh Crate = new(mesh => mesh.Box(new(2, 1, 1)));

    /// <summary>
    /// Each call builds a new object around the same mesh and materials. The two life starts are
    /// shares of the full health of 100: at 50 the look turns to Medium, at 25 to Low.
    /// </summary>
    static readonly Template Obstacle = new("Obstacle", () => new SceneObject("Obstacle")
    {
        new Renderer { Mesh = Crate, Material = Whole },
        Numeral.Create(Vector3.Up, 1, Colour.White),
        new MapObstacle
        {
            MediumLifeMaterial = Medium, LowLifeMaterial = Low, SpawnMaterial = Low, MediumLifeStart = 0.5f, LowLifeStart = 0.25f,
        },
    });

    [Fact]
    public void An_obstacle_that_nobody_initialised_wears_down_and_falls_once_on_every_peer()
    {
        using var network = new TestNetwork();
        var (host, hosting, hostFalls) = AddPeer(network);
        hosting.StartHost();
        network.Step(2);
        var (guest, joining, guestFalls) = AddPeer(network);
        // The port is read in the host's app after StartHost and must reach the guest's transport
        // before StartClient.
        joining.SceneObject.Need<UdpTransport>().Port = (ushort)host.Do(() => hosting.ListeningPort!.Value);
        guest.Do(joining.StartClient);
        var obstacle = host.Do(() => NetworkManager.Spawn(Obstacle).Need<MapObstacle>());
        network.RunUntil(() => guest.Do(() => Scenes.Find<MapObstacle>()) is not null);
        MapObstacle[] both = [obstacle, guest.Do(() => Scenes.Find<MapObstacle>()!)];

        // From 100, a hit of 49.5 leaves 50.5, just above half, so the look stays Whole; the next
        // 0.5 reaches 50 and Medium. ResetData brings the fallen obstacle back to 100 and Whole.
        After(() => obstacle.DealDamage(49.5f), 50.5f, Whole);
        After(() => obstacle.DealDamage(0.5f), 50, Medium);
        After(() => obstacle.DealDamage(25), 25, Low);
        After(() => obstacle.DealDamage(25), 0, Low);
        After(obstacle.ResetData, 100, Whole);
        // One event per peer belongs to the fall at 0, so neither the earlier hits nor the reset
        // may post another.
        Assert.Equal((1, 1), (hostFalls.Count, guestFalls.Count));

        void After(Action change, float health, Material look)
        {
            host.Do(change);
            // The guest's health is the one awaited, since the change starts on the host. Exact
            // comparison works because 50.5, 50, 25, 0 and 100 have exact float values.
            network.RunUntil(() => both[1].Network_currentHealth == health);
            Assert.All(both, each => Assert.Equal(
                (look, $"{health}", health > 0, health > 0),
                (LookOf(each), each.SceneObject.Need<Numeral>(In.Children).Text, each.IsAlive, each.SceneObject.Active)));
        }
    }

    [Fact]
    public void An_obstacle_knows_the_cells_under_it_and_the_points_around_it()
    {
        using var test = new TestApp();
        var obstacle = Obstacle.Create(at: new Pose(new(2, 0.5f, 3))).Need<MapObstacle>();
        obstacle.InitPos();
        obstacle.UpdateGroup([obstacle, Obstacle.Create().Need<MapObstacle>()]);
        obstacle.DealDamage(10);

        Assert.Equal(((2, 1, 3), 2, 100), (obstacle.GridPosition, obstacle.Height, obstacle.Network_currentHealth));
        Assert.Equal([(2, 0, 3), (3, 0, 3)], obstacle.LoadOccupiedPositions());
        // The box is 2 long and centred on x 2, so its halves have their centres at 1.5 and 2.5,
        // each with a point 1 to either side in z; the end points lie 1.5 from the centre, at 0.5
        // and 3.5.
        Assert.Equal(
            [new(1.5f, 0, 4), new(1.5f, 0, 2), new(2.5f, 0, 4), new(2.5f, 0, 2), new(0.5f, 0, 3), new(3.5f, 0, 3)],
            obstacle.GetAvailblePositions());
    }

    [Fact]
    public void A_marker_returns_from_the_destination_s_look_to_its_earlier_one()
    {
        using var test = new TestApp();
        var marker = new AvailablePosition { DestinantionMaterial = Low, AvailblePositionMaterial = Medium };
        Scenes.Active.Add(new SceneObject { new Renderer { Mesh = Crate, Material = Whole }, marker });
        marker.SetAsAvailable(true);
        marker.SetAsDestination(true);
        // The repeated call must not make Low the remembered look, or going back would give Low
        // instead of Medium.
        marker.SetAsDestination(true);
        marker.SetPreviousMaterial();
        Assert.Same(Medium, LookOf(marker));
        marker.SetAsDefault(false);
        Assert.Same(Whole, LookOf(marker));
    }

    [Fact]
    public void The_map_screen_listens_only_while_it_is_enabled_and_its_entries_glide_home()
    {
        using var test = new TestApp();
        Label money = new(Theme.Body), name = new(Theme.Body), cost = new(Theme.Body);
        var picture = new Picture();
        var entry = picture.SceneObject.Add(new MapViewItem { Image = picture, Name = name, Cost = cost });
        var content = new Column(8) { name, cost };
        var view = new MapView { Content = content.SceneObject, Monies = money };
        Scenes.Active.Add(new Canvas("Map") { money, content, picture, view });
        var map = Scenes.Active.Add(new Map { MapDimensions = (10, 8) });
        // With 10 by 8 cells, x 9 and z 7 are still inside while x 9.01 is out; the height of 5
        // plays no part.
        Assert.Equal((true, false), (map.IsPointInMapBounds(new(9, 5, 7)), map.IsPointInMapBounds(new(9.01f, 0, 0))));

        Controls.Point(1, new(10, 10), down: true);
        Controls.Point(2, new(20, 20), down: true);
        test.Step();
        Assert.Equal((1, false), (view.Finger?.Index, content.Active));
        Post(new MoneyUpdatedEvent(350));
        view.Enabled = false;
        // Posted after disabling, so a text of "1" would betray a view that still listens.
        Post(new MoneyUpdatedEvent(1));
        Assert.Equal("350", money.Text);

        picture.Position += new Vector2(200, 50);
        entry.MoveToOriginalposition();
        test.Run(0.6f);
        Assert.Equal(entry.OriginalPositon, picture.Position);
    }

    [Fact]
    public void Random_costs_give_way_to_those_of_the_beginning()
    {
        using var test = new TestApp();
        var walker = new Walker();
        // The names 1 to 19 leave out area 0, which keeps its 2 beside the random 1s and 5s.
        var dice = new RandomWalkCost(walker, [.. Enumerable.Range(1, 19).Select(area => $"{area}")]);
        dice.RandomizeAreaCosts(5, 1);
        Assert.Equal([1, 2, 5], walker.Costs.Distinct().Order());
        dice.RestoreDefaultCosts();
        Assert.Equal([2], walker.Costs.Distinct());
    }

    /// <summary>
    /// 0.5 becomes cell 1 and 2.2 becomes cell 2; the cell where the chunks meet stays in the path
    /// twice.
    /// </summary>
    [Fact]
    public void Chunks_join_into_one_path_of_cells() => Assert.Equal(
        [new(0, 0, 0), new(1, 0, 0), new(1, 0, 0), new(2, 0, 0)],
        PathfChunk.GetFullPath([new([(0, 0, 0), (1, 0, 0)]), new([new Vector3(0.5f, 0, 0), new Vector3(2.2f, 0, 0)])]));

    static Material LookOf(Component thing) => thing.SceneObject.Need<Renderer>().SharedMaterials[0];

    static (TestApp App, NetworkManager Manager, Falls Falls) AddPeer(TestNetwork network)
    {
        var app = network.Add(new TestApp());
        var (manager, falls) = (new NetworkManager { SpawnableTemplates = [Obstacle] }, new Falls());
        Scenes.Active.Add(new SceneObject("Network") { new UdpTransport(), manager, falls });
        return (app, manager, falls);
    }

    sealed class Falls : BusComponent
    {
        public int Count { get; private set; }

        [Subscribe]
        public void OnDestroyed(ObstacleDestroyedEvent e) => Count++;
    }

    sealed class Walker : IAreaWalker
    {
        public float[] Costs { get; } = [.. Enumerable.Repeat(2f, 20)];

        public int AreaIndex(string name) => int.Parse(name);
        public float GetAreaCost(int area) => Costs[area];
        public void SetAreaCost(int area, float cost) => Costs[area] = cost;
    }
}
