// Fighters and things: lit like the scenery, with a rim, a highlight and the nearest lamps.
between vec4 inSun;
between vec3 inShade;
between vec3 shadowSpot;

#ifdef VERTEX
uniform vec4 paints[4]; // by slot; the first is white
uniform vec4 finish; // tint, strength of the glow, dulled, number of lamps
uniform vec4 lamps[12]; // place and 1 / reach squared; colour and cosine of the cone; direction and cosine of its core

vec3 lampLight(vec3 point, vec3 normal)
{
    vec3 sum = vec3(0.0);
#ifndef NO_LAMPS // A software renderer runs a loop's body at least once.
    for (int i = 0; i < 3 * int(finish.w); i += 3)
    {
        vec3 way = lamps[i].xyz - point;
        float left = max(1.0 - dot(way, way) * lamps[i].w, 0.0);
        way = normalize(way);
        float inside = smoothstep(lamps[i + 1].w, lamps[i + 2].w, -dot(way, lamps[i + 2].xyz));
        sum += lamps[i + 1].rgb * left * left * inside * max((dot(normal, way) + 0.35) / 1.35, 0.0);
    }
#endif
    return sum;
}

void main()
{
    mat3x4 place = placement();
    vec3 point = vec4(position, 1.0) * place;
    vec3 normal = normalize(vec4(normalAndWeight.xyz, 0.0) * place);
    vec3 albedo = toLight(colourAndOpenness.rgb * paints[min(slot(), 3)].rgb) * finish.x;
    albedo = mix(albedo, vec3(0.042, 0.061, 0.138) * (0.35 + 0.65 * min(length(albedo), 1.0)), finish.z);
    float glow = glowSlotGlossBone.x * finish.y * (1.0 - finish.z);
    float gloss = mix(glowSlotGlossBone.z, 0.25, finish.z);

    vec3 towardsEye = normalize(eye - point);
    float rim = 1.0 - max(dot(normal, towardsEye), 0.0);
    float facing = max(dot(normal, towardsSun), 0.0);
    float highlight = pow(max(dot(normal, normalize(towardsEye + towardsSun)), 0.0), 24.0) * gloss * 0.5 * step(0.001, facing);
    vec3 ambient = albedo * (ambientOn(normal) + lampLight(point, normal)) + skyLight * rim * rim * rim * (0.06 + 0.5 * albedo);
    float fog = fogAt(point) * 0.6;
    ambient = mix(mix(ambient, shining(albedo), glow), fogColour, fog);
    vec3 sun = sunAt(point) * (albedo * facing + highlight * (0.14 + 0.8 * albedo)) * (1.0 - glow) * (1.0 - fog);

    inSun = vec4(tone(ambient + sun), max(glow * glow, leastAlpha));
    inShade = tone(ambient + sun * 0.12);

    // The shadow comes from a plainer mesh, which must not spot this one.
    shadowSpot = inShadowMap(point + normal * 0.04 + towardsSun * 0.28);
    prepareCut(point, normal);
    gl_Position = viewProjection * vec4(point, 1.0);
}
#else
uniform vec4 opacity;

void main()
{
    float lit = sunlit(shadowSpot);
    pixel = vec4(mix(inShade, inSun.rgb, lit * (2.0 - lit)), inSun.a);
#if defined(CUT)
    cutAway();
#elif defined(THIN)
    thinTo(opacity.x);
#endif
}
#endif
