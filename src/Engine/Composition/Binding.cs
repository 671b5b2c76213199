namespace Zarvel.Engine;

/// <summary>What a context answers to requests for a type, and how it comes by the answer.</summary>
public abstract class Binding
{
    private protected Binding(Type contract, string? id)
    {
        Contract = contract;
        Class = contract;
        Id = id;
    }

    public Type Contract { get; }

    public string? Id { get; }

    /// <summary>Among the bindings of its context.</summary>
    internal int Place { get; init; }

    internal Type Class { get; private protected set; }

    /// <summary>Without one, the class's constructor is called with what it asks for.</summary>
    internal Func<Context, object>? Source { get; private protected set; }

    /// <summary>Whether the source gives a component on a sleeping tree, which is to be injected and put into the scene.</summary>
    internal bool MakesObject { get; private protected set; }

    /// <summary>Whether the source gives a component that is injected with the tree it stands in.</summary>
    internal bool FindsComponent { get; private protected set; }

    internal bool AllInterfaces { get; private protected set; }

    internal bool HooksUnused { get; private protected set; }

    internal bool MadeAtStart { get; private protected set; }

    internal bool Transient { get; private protected set; }

    internal IEnumerable<Type> AllContracts => AllInterfaces ? [Contract, Class, .. Class.GetInterfaces()] : [Contract];

    internal bool Hooks<THook>() => AllContracts.Contains(typeof(THook));

    /// <summary>A service that waits for a call that never comes does nothing, and nobody would learn why.</summary>
    internal void CheckHooks()
    {
        if (Forgets<IInitialize>() || Forgets<ITick>())
            throw new InvalidOperationException($"{Class.Name} is bound without its hooks and would never begin: add .WithInterfaces().");
    }

    bool Forgets<THook>() => Class.IsAssignableTo(typeof(THook)) && !Hooks<THook>() && !HooksUnused && !Transient;
}

/// <summary>By itself: one instance in the context, constructed when first asked for, without hooks.</summary>
public sealed class Binding<T> : Binding where T : class
{
    internal Binding(string? id) : base(typeof(T), id)
    {
    }

    /// <summary>Answers with another class. Forms such as <see cref="ToNewObject"/> may follow.</summary>
    public Binding<T> To<TClass>() where TClass : class, T
    {
        Class = typeof(TClass);
        return this;
    }

    /// <summary>Answers with the given object, which is injected too unless it is a component.</summary>
    public Binding<T> To(T instance)
    {
        Class = instance.GetType();
        return instance is Component ? Finding(_ => instance) : ToMethod(_ => instance);
    }

    /// <summary>Answers with what a function gives when first asked; that is injected too.</summary>
    public Binding<T> ToMethod(Func<Context, T> make)
    {
        Source = make;
        return this;
    }

    public Binding<T> ToNewObject() => Making(() => new SceneObject(Class.Name) { NewComponent() });

    public Binding<T> ToTemplate(Template template) => Making(template.Make);

    public Binding<T> ToResource(string path) => Making(() => Resources.Need<Template>(path).Make());

    public Binding<T> ToNewOnRoot() => Finding(context =>
    {
        var component = NewComponent();
        context.Inject(component);
        return context.Owner.Add(component);
    });

    public Binding<T> ToScene() => Finding(context => context.Scene.Find<T>() ?? throw new InvalidOperationException(
        $"{typeof(T).Name} is bound to the scene, but '{context.Scene.Path}' holds none: add one to it."));

    public Binding<T> ToChildren() => Finding(context => context.Owner.Need<T>(In.Children));

    public Binding<T> ToRoot() => Finding(context => context.Owner.Need<T>());

    /// <summary>Also answers for the class's interfaces and gets its hooks called; with any hook it is made at start.</summary>
    public Binding<T> WithInterfaces()
    {
        AllInterfaces = true;
        return this;
    }

    /// <summary>For a class with hooks that are not to be called.</summary>
    public Binding<T> WithoutHooks()
    {
        HooksUnused = true;
        return this;
    }

    public Binding<T> AtStart()
    {
        MadeAtStart = true;
        return this;
    }

    public Binding<T> EachTime()
    {
        Transient = true;
        return this;
    }

    Binding<T> Making(Func<SceneObject> tree)
    {
        Source = _ => tree().Need<T>(In.Children);
        MakesObject = true;
        return this;
    }

    Binding<T> Finding(Func<Context, object> find)
    {
        Source = find;
        FindsComponent = true;
        return this;
    }

    Component NewComponent() => (Component)Activator.CreateInstance(Class)!;
}
