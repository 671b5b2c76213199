namespace Zarvel.Engine.Tests;

public sealed class ContextTests : IDisposable
{
    readonly TestApp _test = new();

    public interface IService;

    public void Dispose() => _test.Dispose();

    [Fact]
    public void Only_services_bound_with_their_interfaces_get_their_hooks()
    {
        (Hooked alone, Hooked whole) = (new(), new());
        var child = _test.App.Context.Child(context =>
        {
            context.Bind<Hooked>("alone").To(alone).AtStart().WithoutHooks();
            context.Bind<Hooked>().To(whole).WithInterfaces();
        });
        _test.Step(2);
        Assert.Same(whole, child.Get<IService>());

        child.Dispose();
        _test.Step();
        Assert.Equal(("", "initialize tick tick dispose "), (alone.Calls, whole.Calls));
    }

    [Fact]
    public void A_service_that_would_never_begin_is_refused_with_the_remedy()
    {
        Action<Context>[] slips = [context => context.Bind<Hooked>(), context => context.Bind<IService>().To<Ticking>().AtStart()];
        Assert.All(slips, slip =>
        {
            var refusal = Assert.Throws<InvalidOperationException>(() => _test.App.Context.Child(slip));
            Assert.EndsWith("add .WithInterfaces().", refusal.Message);
        });
    }

    [Fact]
    public void A_child_answers_first_but_its_parents_services_never_see_it()
    {
        var parent = _test.App.Context.Child(context =>
        {
            context.Bind<Left>();
            context.Bind<Right>();
            context.Bind<IService>().To<Hooked>().EachTime();
        });
        var child = parent.Child(context => context.Bind<Right>());

        var left = child.Get<Left>();
        Assert.Same(parent.Get<Right>(), left.Right);
        Assert.NotSame(child.Get<Right>(), left.Right);
        Assert.Same(left, left.Right.Left);
        Assert.Null(left.Optional);
        Assert.NotSame(child.Get<IService>(), child.Get<IService>());
    }

    [Fact]
    public void A_scene_is_injected_before_it_is_created_and_only_what_is_asked_for_must_be_there()
    {
        var user = new User();
        var special = new SpecialMode();
        Scenes.Register("Scene", scene =>
        {
            scene.Add(user);
            scene.Add(new SceneObject { Active = false }).Add(special);
        });
        Scenes.Load("Scene", bindings: context =>
        {
            context.Bind<Mode>().ToScene();
            context.Bind<Camera>().ToScene();
        });
        _test.Step();

        Assert.Same(special, user.ModeAtCreation);
        Assert.Empty(_test.Errors);
    }

    [Fact]
    public void A_missing_binding_names_who_needs_it()
    {
        var error = Assert.Throws<InvalidOperationException>(() => _test.App.Context.Make<Left>());
        Assert.Equal("Nothing is bound to Right, which Left.Right needs: bind it in an installer.", error.Message);
    }

    public sealed class Left
    {
        [Inject] public Right Right { get; init; } = null!;

        [Inject] public Mode? Optional { get; init; }
    }

    public sealed class Right(Left left)
    {
        public Left Left => left;
    }

    public class Mode : Component;

    sealed class SpecialMode : Mode;

    sealed class User : Component
    {
        [Inject] readonly Mode _mode = null!;

        public Mode? ModeAtCreation { get; private set; }

        protected override void OnCreated() => ModeAtCreation = _mode;
    }

    public sealed class Ticking : IService, ITick
    {
        public void Tick()
        {
        }
    }

    public sealed class Hooked : IService, IInitialize, ITick, IDisposable
    {
        public string Calls { get; private set; } = "";

        public void Initialize() => Calls += "initialize ";

        public void Tick() => Calls += "tick ";

        public void Dispose() => Calls += "dispose ";
    }
}
