namespace Zarvel.Engine;

// SHELL(draw)
public class VirtualCamera;
