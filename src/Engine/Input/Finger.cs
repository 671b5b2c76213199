namespace Zarvel.Engine;

// SHELL(ui)
public class Finger;
