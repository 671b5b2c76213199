namespace Zarvel.Testing;

// SHELL(lead)
public sealed class TestApp;
