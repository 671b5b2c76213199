// One direction of a blur. The first one takes only what glows, which the scene's alpha tells.
between vec2 spot;

#ifdef VERTEX
void main() { spot = fillViewport(); }
#else
uniform sampler2D source;
uniform vec4 direction;

vec3 at(float steps)
{
    vec4 texel = texture(source, spot + direction.xy * steps);
    return texel.rgb * texel.rgb * texel.a;
}

void main()
{
    pixel = vec4(sqrt(at(0.0) * 0.24 + (at(1.0) + at(-1.0)) * 0.2 + (at(2.0) + at(-2.0)) * 0.12 + (at(3.0) + at(-3.0)) * 0.06), 1.0);
}
#endif
