// A grid over the whole picture, just before its far end.
between vec3 colour;

#ifdef VERTEX
void main()
{
    vec3 way = normalize(viewAhead + viewRight * position.x * halfView.x + viewUp * position.y * halfView.y);
    float near = max(dot(way, towardsSun), 0.0);
    vec3 halo = sunLight * sunInSky * (0.08 * pow(near, 8.0) + pow(near, 160.0));
    colour = tone(mix(horizon, zenith, 1.0 - exp(-4.4 * max(way.y, 0.0))) + halo);
    gl_Position = vec4(position.xy, 1.0, 1.0);
}
#else
void main() { pixel = vec4(colour, 0.0); }
#endif
