namespace Zarvel.Engine;

// SHELL(lead)
public sealed class App;
