namespace Zarvel.Engine;

/// <summary>A service that is told once that its context has started and the objects around it are created.</summary>
public interface IInitialize
{
    void Initialize();
}

/// <summary>A service with work in every frame.</summary>
public interface ITick
{
    void Tick();
}

/// <summary>A service that is told of its context's end after all of them have been disposed.</summary>
public interface ILateDispose
{
    void LateDispose();
}
