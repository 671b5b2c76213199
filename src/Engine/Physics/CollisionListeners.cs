namespace Zarvel.Engine;

// Trigger notices reach the components on the volume's own object and on the visitor's, each with the other side's collider.

/// <summary>Hears when a collider and a trigger volume begin to touch.</summary>
public interface ITriggerEnter
{
    void TriggerEnter(Collider other);
}

/// <summary>Hears of every further physics step in which a collider and a trigger volume touch.</summary>
public interface ITriggerStay
{
    void TriggerStay(Collider other);
}

/// <summary>Hears when a collider has left a trigger volume, or was switched off, put on another layer or destroyed inside it.</summary>
public interface ITriggerExit
{
    void TriggerExit(Collider other);
}

/// <summary>Hears what the rigid body on its object begins and ceases to touch.</summary>
public interface IContactListener
{
    void ContactBegan(Collider other);

    void ContactEnded(Collider other);
}
