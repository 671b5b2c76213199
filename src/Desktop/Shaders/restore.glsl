// Puts back a piece of the scenery's shadows where something that moves has left its own.
#ifdef VERTEX
void main() { fillViewport(); }
#else
uniform sampler2D still;

void main() { gl_FragDepth = texelFetch(still, ivec2(gl_FragCoord.xy), 0).r; }
#endif
