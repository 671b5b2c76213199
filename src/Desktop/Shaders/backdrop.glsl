// The background of a portrait, from one colour at the bottom to another at the top.
between vec4 colour;

#ifdef VERTEX
uniform vec4 ends[2];

void main()
{
    colour = mix(ends[0], ends[1], screenCorner().y * 0.5 + 0.5);
    gl_Position = vec4(screenCorner(), 0.0, 1.0);
}
#else
void main() { pixel = colour; }
#endif
