namespace Zarvel.Engine;

// SHELL(figures)
public class Animator;
