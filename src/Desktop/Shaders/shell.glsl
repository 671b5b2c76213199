// A skin of light a little outside a mesh, bright at its rim and along the edge up to which it reaches.
between float height;
between float rim;

#ifdef VERTEX
void main()
{
    mat3x4 place = placement();
    vec3 outward = normalize(vec4(outwardAndBone.xyz, 0.0) * place);
    vec3 point = vec4(position, 1.0) * place + outward * 0.025;
    height = position.y;
    rim = 1.0 - abs(dot(outward, normalize(eye - point)));
    gl_Position = viewProjection * vec4(point, 1.0);
}
#else
uniform vec4 colour;
uniform vec4 sweep; // height of the edge, strength

void main()
{
    float below = sweep.x - height;
    float stripe = smoothstep(0.35, 0.5, abs(fract(height * 9.0 - seconds) - 0.5));
    float cover = step(0.0, below) * sweep.y * min(0.16 + 0.6 * rim * rim + 0.2 * stripe + 1.0 - smoothstep(0.0, 0.08, below), 1.0);
    pixel = vec4(colour.rgb, 0.6) * cover;
}
#endif
