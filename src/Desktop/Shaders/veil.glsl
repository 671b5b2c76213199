// Unlit, see-through surfaces: plain, as a curtain of light, as a frame, as a display, or as chevrons that run along the floor.
between vec3 local;
between vec3 point;

#ifdef VERTEX
void main()
{
    local = position;
    point = vec4(position, 1.0) * placement();
    gl_Position = viewProjection * vec4(point, 1.0);
}
#else
uniform sampler2D picture;
uniform vec4 colour;
uniform vec4 player; // position and radius
uniform vec4 bounds[2]; // middle and half size of the mesh
uniform vec4 shape; // height of the mesh, 1 if the chevrons are turned round

void main()
{
    float cover = colour.a;
#if defined(CURTAIN)
    float left = 1.0 - local.y / shape.x;
    float stripe = clamp(abs(fract((local.y - abs(local.x) * 0.25) * 1.6 - seconds * 0.5) - 0.5) * 24.0 - 8.0, 0.0, 1.0);
    cover *= left * (0.3 + 0.45 * left * left + 0.35 * stripe) * clamp(distance(point, eye) - 0.4, 0.0, 1.0);
#elif defined(FRAME)
    vec3 aside = abs(local - bounds[0].xyz);
    float inside = min(length(bounds[1].xz) - length(aside.xz), bounds[1].y - aside.y);
    float away = distance(point, eye);
    float rim = 1.0 - smoothstep(0.0, 0.002 * away, inside - 0.025 - 0.003 * away);
    cover *= max(rim, 0.06 + 0.3 * (1.0 - smoothstep(0.0, 0.45, inside))) * smoothstep(1.5, 5.5, away);
#elif defined(CHEVRONS)
    float along = local.z * (1.0 - 2.0 * shape.y) + abs(local.x) * 0.75;
    float chevron = clamp(abs(fract(along * 1.8 - seconds * 1.2) - 0.5) * 20.0 - 5.5, 0.0, 1.0);
    cover *= chevron * (1.0 - smoothstep(0.5 * player.w, player.w + 0.001, distance(point.xz, player.xz)));
    cover *= smoothstep(0.0, 0.4, bounds[1].z - abs(local.z - bounds[0].z));
#endif
#ifdef DISPLAY
    pixel = vec4(texture(picture, (local.xy - bounds[0].xy) / bounds[1].xy * 0.5 + 0.5, -1.0).rgb, 1.0);
#else
    pixel = vec4(colour.rgb, 0.8) * cover;
#endif
}
#endif
