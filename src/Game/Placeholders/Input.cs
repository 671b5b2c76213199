namespace Zarvel.Game.Input;

// SHELL(lead): keeps the namespace alive until its first type lands.
public static class InputPlaceholder;
