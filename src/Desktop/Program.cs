namespace Zarvel.Desktop;

// SHELL(draw)
static class Program
{
    static int Main() => 0;
}
