using System.Reflection;
using Autofac;
using Autofac.Builder;
using Autofac.Core;

namespace Zarvel.Engine;

/// <summary>
/// The services of an app, a scene or an object. A child answers first and asks its parent for the rest.
/// All bindings are made before the first request. A service's constructor only stores: its work begins in its hooks.
/// </summary>
public sealed class Context : IDisposable
{
    readonly Context? _parent;
    readonly SceneObject? _owner;
    readonly List<Binding> _bindings = [];
    readonly List<Context> _children = [];
    readonly List<ITick> _ticking = [];
    ILifetimeScope? _scope;
    bool _initialized;
    bool _disposed;

    Context(Context? parent, Scene scene, SceneObject? owner)
    {
        _parent = parent;
        _owner = owner;
        Scene = scene;
        parent?._children.Add(this);
    }

    /// <summary>Where the objects go that this context's bindings make.</summary>
    public Scene Scene { get; }

    public IReadOnlyList<Binding> Bindings => _bindings;

    internal SceneObject Owner =>
        _owner ?? throw new InvalidOperationException("Only an object's context can bind what is on that object.");

    ILifetimeScope Scope => _scope ??= OpenScope();

    public Binding<T> Bind<T>(string? id = null) where T : class
    {
        if (_scope is not null)
            throw new InvalidOperationException($"{typeof(T).Name} is bound too late: bind before the first request.");

        var binding = new Binding<T>(id) { Place = _bindings.Count };
        _bindings.Add(binding);
        return binding;
    }

    public T Get<T>(string? id = null) where T : class => Find<T>(id) ?? throw Unbound(typeof(T), id, "a request");

    public T? Find<T>(string? id = null) where T : class => (T?)Find(typeof(T), id);

    public object? Find(Type contract, string? id = null) =>
        contract == typeof(Context) ? this : Scope.ResolveOptionalService(ServiceFor(contract, id));

    /// <summary>A new, injected object. Its constructor gets the given arguments where they fit, and bound services for the rest.</summary>
    public T Make<T>(params object[] arguments) where T : class
    {
        List<object> unused = [.. arguments];
        var constructor = typeof(T).GetConstructors().MaxBy(candidate => candidate.GetParameters().Length)!;
        object?[] values = [.. constructor.GetParameters().Select(ArgumentFor)];
        var made = (T)constructor.Invoke(BindingFlags.DoNotWrapExceptions, null, values, null);
        Inject(made);
        return made;

        object ArgumentFor(ParameterInfo parameter)
        {
            if (unused.Find(parameter.ParameterType.IsInstanceOfType) is { } given && unused.Remove(given))
                return given;
            return Find(parameter.ParameterType) ?? throw Unbound(parameter.ParameterType, null, typeof(T).Name);
        }
    }

    /// <summary>A copy of a template, injected before its first callback. Without a parent it goes into this context's scene.</summary>
    public SceneObject Create(Template template, SceneObject? parent = null, Pose? at = null, bool active = true) =>
        Template.Place(template.Make(), parent, Scene, at, active, this);

    public T Create<T>(Template<T> template, SceneObject? parent = null, Pose? at = null, bool active = true) where T : class =>
        Create((Template)template, parent, at, active).Need<T>(In.Children);

    /// <summary>Fills the marked members of one object.</summary>
    public void Inject(object target) => Injector.Fill(target, this);

    /// <summary>Injects every component of a tree. Installers on its root give it a context of its own.</summary>
    public void Inject(SceneObject tree)
    {
        var components = tree.GetAll<Component>(In.Children, inactive: true);
        var installers = tree.GetAll<Installer>();
        if (installers.Count > 0 && tree.OwnContext is null)
        {
            tree.OwnContext = new Context(this, Scene, tree);
            tree.OwnContext.Install(installers);
        }

        (tree.OwnContext ?? this).InjectAll(components);
        if (tree.ActiveInScene)
            tree.OwnContext?.Initialize();
    }

    /// <summary>A started context with some more bindings. It ends when disposed, or with this one.</summary>
    public Context Child(Action<Context> bindings)
    {
        var child = new Context(this, Scene, _owner);
        bindings(child);
        child.MakeServicesDueAtStart();
        child.Initialize();
        return child;
    }

    /// <summary>Builds and starts the app's context from its installer.</summary>
    public void Start(Installer installer)
    {
        Install([installer]);
        Initialize();
    }

    public void Dispose()
    {
        if (_disposed)
            return;
        _disposed = true;
        foreach (var child in _children.ToArray())
            child.Dispose();
        _parent?._children.Remove(this);
        _ticking.Clear();

        if (_initialized)
        {
            foreach (var service in Hooked<IDisposable>().Reverse())
                Log.Guard(service.Dispose, service);
            foreach (var service in Hooked<ILateDispose>().Reverse())
                Log.Guard(service.LateDispose, service);
        }

        // The scope holds nothing that needs releasing, and stays open for whoever still asks while being destroyed.
    }

    internal static Context ForApp(Scene kept) => new(null, kept, null);

    internal static InvalidOperationException Unbound(Type contract, string? id, string asker) =>
        new($"Nothing is bound to {contract.Name}{(id is null ? "" : $" \"{id}\"")}, which {asker} needs: bind it in an installer.");

    /// <summary>Gives a scene that still sleeps its context, and injects it.</summary>
    internal void Compose(Scene scene, Action<Context>? bindings)
    {
        List<Component> components = [];
        scene.FindAll(components);
        scene.Context = new Context(this, scene, null);
        bindings?.Invoke(scene.Context);
        scene.Context.Install([.. components.OfType<Installer>()]);
        scene.Context.InjectAll(components);
    }

    /// <summary>Fills what the components of a tree ask for only where it is owned.</summary>
    internal void InjectForOwner(SceneObject tree) => InjectAll(tree.GetAll<Component>(In.Children, inactive: true), forOwner: true);

    internal void Initialize()
    {
        if (_initialized)
            return;
        _initialized = true;
        foreach (var service in Hooked<IInitialize>())
            Log.Guard(service.Initialize, service);
        _ticking.AddRange(Hooked<ITick>());
    }

    internal void Tick()
    {
        for (var i = 0; i < _ticking.Count; i++)
        {
            try
            {
                _ticking[i].Tick();
            }
            catch (Exception error)
            {
                Log.Exception(error, _ticking[i]);
            }
        }
        for (var i = 0; i < _children.Count; i++)
            _children[i].Tick();
    }

    void Install(List<Installer> installers)
    {
        foreach (var installer in installers)
        {
            _parent?.Inject(installer);
            installer.Context = this;
            installer.InstallBindings();
        }
        MakeServicesDueAtStart();
    }

    void MakeServicesDueAtStart()
    {
        _bindings.ForEach(binding => binding.CheckHooks());
        foreach (var binding in _bindings)
        {
            var due = binding.MadeAtStart || binding.Hooks<IInitialize>() || binding.Hooks<ITick>() ||
                binding.Hooks<IDisposable>() || binding.Hooks<ILateDispose>();
            if (due)
                InstanceOf(binding);
        }
    }

    void InjectAll(List<Component> components, bool forOwner = false)
    {
        foreach (var component in components)
        {
            try
            {
                if (component is not Installer)
                    Injector.Fill(component, this, forOwner);
            }
            catch (Exception error)
            {
                // The container wraps the message that says what to do. Without its services the component would only go on failing.
                Log.Exception(error.GetBaseException(), component);
                component.Enabled = false;
            }
        }
    }

    IEnumerable<THook> Hooked<THook>() => [.. _bindings.Where(binding => binding.Hooks<THook>()).Select(InstanceOf).OfType<THook>()];

    /// <summary>A service that cannot be made is logged, and the others go on without it.</summary>
    object? InstanceOf(Binding binding)
    {
        object? instance = null;
        Log.Guard(() => instance = Scope.ResolveService(ServiceFor(binding)), binding.Class.Name);
        return instance;
    }

    ILifetimeScope OpenScope()
    {
        if (_parent is not null)
            return _parent.Scope.BeginLifetimeScope(Register);

        var builder = new ContainerBuilder();
        Register(builder);
        return builder.Build(ContainerBuildOptions.ExcludeDefaultModules);
    }

    void Register(ContainerBuilder builder)
    {
        builder.RegisterInstance(this).ExternallyOwned();
        foreach (var binding in _bindings)
        {
            var registration = binding.Source is { } source
                ? RegisterSource(builder, binding.Class, source)
                : builder.RegisterType(binding.Class);

            // Filling members only once the instance is shared lets services refer to each other in circles.
            var contracts = binding.AllContracts.Select(type => ServiceFor(type, binding.Id));
            registration.As([ServiceFor(binding), .. contracts])
                .ExternallyOwned()
                .OnActivated(made => Complete(binding, made.Instance));
            if (!binding.Transient)
                registration.SingleInstance();
        }
    }

    IRegistrationBuilder<object, IConcreteActivatorData, SingleRegistrationStyle> RegisterSource(
        ContainerBuilder builder, Type type, Func<Context, object> source)
    {
        var registration = RegistrationBuilder.ForDelegate(type, (_, _) => source(this));
        registration.RegistrationData.DeferredCallback =
            builder.RegisterCallback(registry => RegistrationBuilder.RegisterSingleComponent(registry, registration));
        return registration;
    }

    void Complete(Binding binding, object instance)
    {
        if (binding.MakesObject)
            Template.Place(((Component)instance).SceneObject.Root, _owner, Scene, null, true, this);
        else if (!binding.FindsComponent)
            Inject(instance);
    }

    /// <summary>
    /// By its place: the parents' containers keep every key that they were ever asked for, and with a binding all that it holds.
    /// </summary>
    static KeyedService ServiceFor(Binding binding) => new(binding.Place, typeof(object));

    static Service ServiceFor(Type contract, string? id) => id is null ? new TypedService(contract) : new KeyedService(id, contract);
}
