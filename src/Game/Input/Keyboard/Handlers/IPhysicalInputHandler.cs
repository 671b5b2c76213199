namespace Zarvel.Game.Input;

/// <summary>Turns the keys of one concern into requests on the bus.</summary>
public interface IPhysicalInputHandler
{
    void Initialize()
    {
    }

    void Dispose()
    {
    }

    void Update(bool enabled);
}
