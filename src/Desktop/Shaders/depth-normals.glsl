// A surface's depth and its normal as the camera sees it, in one colour.
between vec3 normal;
between float depth;

#ifdef VERTEX
void main()
{
    mat3x4 place = placement();
    vec3 inWorld = vec4(normalAndWeight.xyz, 0.0) * place;
    normal = vec3(dot(inWorld, viewRight), dot(inWorld, viewUp), dot(inWorld, viewAhead));
    vec3 point = vec4(position, 1.0) * place;
    prepareCut(point, inWorld);
    gl_Position = viewProjection * vec4(point, 1.0);
    depth = gl_Position.w;
}
#else
void main()
{
#ifdef CUT
    cutAway();
#endif
    pixel = packDepthNormal(depth, normalize(normal));
}
#endif
