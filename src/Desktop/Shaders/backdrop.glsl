// The background of a portrait, from one colour at the bottom to another at the top.
between vec4 colour;

#ifdef VERTEX
uniform vec4 ends[2];

void main() { colour = mix(ends[0], ends[1], fillViewport().y); }
#else
void main() { pixel = colour; }
#endif
