// Every particle, decal and stretch of a line is one square. Shapes and stances are numbered as in ParticleShape and Stance.
between vec2 spot;
between vec4 tint;
between float height;
flat between vec3 look; // shape, chance, share that adds light

#ifdef VERTEX
layout(location = 5) in vec4 middleAndSize;
layout(location = 6) in vec4 axisAndStance;
layout(location = 7) in vec4 colour;
layout(location = 8) in vec4 shapeChanceGlow;

void main()
{
    spot = vec2((0x16 >> gl_VertexID & 1) * 2 - 1, (0x34 >> gl_VertexID & 1) * 2 - 1);
    tint = colour;
    look = shapeChanceGlow.xyz;

    vec3 axis = axisAndStance.xyz;
    float stance = axisAndStance.w;
    vec3 across = viewRight * middleAndSize.w;
    vec3 along = viewUp * middleAndSize.w;
    if (stance == 1.0)
    {
        across = normalize(cross(axis, abs(axis.y) > 0.9 ? vec3(0.0, 0.0, 1.0) : vec3(0.0, 1.0, 0.0))) * middleAndSize.w;
        along = cross(across, axis);
    }
    else if (stance >= 2.0)
    {
        // Thinner than a pixel it would flicker: it stays that wide, and grows fainter.
        vec3 end = middleAndSize.xyz + axis * spot.y - eye;
        float width = max(middleAndSize.w, length(end) * halfView.y * pixelSize.y * 0.9);
        if (look.x == 8.0) width = dot(end, viewAhead) * halfView.y * 2.0 * middleAndSize.w;
        else tint.a *= sqrt(middleAndSize.w / width);
        across = normalize(cross(axis, end) + 0.00001) * width * (stance == 3.0 ? 0.52 + 0.48 * spot.y : 1.0);
        along = axis;
        if (stance == 3.0) tint.a *= 0.5 - 0.5 * spot.y;
    }

    vec3 point = middleAndSize.xyz + across * spot.x + along * spot.y;
    height = point.y;
    gl_Position = viewProjection * vec4(point, 1.0);
}
#else
// The distance from the middle at which a lumpy shape ends: 0.88 + 0.07 sin(3a + r) + 0.05 sin(5a - 2r), without angles.
vec2 times(vec2 a, vec2 b) { return vec2(a.x * b.x - a.y * b.y, a.x * b.y + a.y * b.x); }
float lumpyEdge(vec2 way)
{
    vec2 turn = normalize(vec2(look.y - 0.5, fract(look.y * 7.0) - 0.5) + 0.001);
    vec2 twice = times(way, way);
    vec2 thrice = times(twice, way);
    return 0.88 + 0.07 * times(thrice, turn).y + 0.05 * times(times(thrice, twice), times(turn.yx, turn.yx)).y;
}

void main()
{
    float radius = length(spot) + 0.0001;
    float lumpy = radius / lumpyEdge(spot / radius);
    float puffLight = mix(0.74, 1.12, spot.y * 0.5 + 0.5) - 0.06 * lumpy * lumpy * lumpy;
    // Smoke is lit by its height in the world more than by its place in the puff, so that the puffs run into each other.
    vec3 smoke = tint.rgb * (0.84 + 0.05 * min(height, 4.0) + 0.045 * spot.y);
#if defined(SMOKE_CORE)
    if (lumpy > 0.55) discard;
    pixel = vec4(smoke, 0.0);
#elif defined(SMOKE_RIM)
    pixel = vec4(smoke, 1.0) * (1.0 - smoothstep(0.55, 1.0, lumpy)) * smoothstep(0.0, 0.3, height);
#else
    float inside = max(1.0 - radius, 0.0);
    float sides = 1.0 - spot.x * spot.x;
    float cover = look.x == 0.0 ? inside * inside * (3.0 - 2.0 * inside)
        : look.x == 1.0 ? min(inside * 16.0, 1.0)
        : look.x == 2.0 ? min(inside * 24.0, 1.0) * smoothstep(0.7, 0.95, radius)
        : look.x == 3.0 ? clamp((1.0 - lumpy) * 14.0, 0.0, 1.0)
        : look.x == 4.0 ? clamp((1.0 - lumpy) * 3.0, 0.0, 1.0)
        : look.x == 5.0 ? min(sides * (1.0 - spot.y * spot.y) * 2.0, 1.0)
        : look.x == 6.0 ? sides
        : look.x == 8.0 ? min(sides * 3.0, 1.0)
        : 1.0;
    float light = look.x == 3.0 ? puffLight : look.x == 8.0 ? mix(0.08, 1.0, smoothstep(0.6, 0.8, sides)) : 1.0;
    pixel = vec4(tint.rgb * light, 1.0 - look.z) * (cover * tint.a);
#endif
}
#endif
