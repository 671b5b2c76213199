namespace Zarvel.Engine;

// SHELL(lead)
public class SceneObject;
