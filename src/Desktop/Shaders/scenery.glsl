// All light is worked out at the vertices, once for the sun and once for the shade; a pixel only picks between the two.
between vec4 inSun;
#ifndef NO_SHADOWS
between vec3 inShade;
between vec3 shadowSpot;
#endif

#ifdef VERTEX
uniform vec4 lights[18];

void main()
{
    mat3x4 place = placement();
    vec3 point = vec4(position, 1.0) * place;
    vec3 normal = vec4(normalAndWeight.xyz, 0.0) * place;
    vec3 albedo = toLight(colourAndOpenness.rgb);
#ifdef CROWD
    float phase = glowSlotGlossBone.w * 40.0;
    point.y += 0.16 * max(sin(seconds * 7.0 + phase), 0.0) * step(0.3, sin(seconds * 0.6 + phase * 3.0));
    float glow = 0.0;
    vec3 own = vec3(0.0);
    vec3 lamps = vec3(0.0);
#else
    float glow = glowSlotGlossBone.x;
    vec3 own = slot() >= 4 ? lights[slot() - 4].rgb : albedo;
    vec3 lamps = outwardAndBone.xyz * outwardAndBone.xyz * 4.0;
#endif

    float open = colourAndOpenness.a;
    float fog = fogAt(point);
    vec3 ambient = mix(mix(albedo * (ambientOn(normal) * open + lamps), shining(own), glow), fogColour, fog);
    vec3 sun = albedo * sunAt(point) * max(dot(normal, towardsSun), 0.0) * (0.5 + 0.5 * open) * (1.0 - glow) * (1.0 - fog);
    inSun = vec4(tone(ambient + sun), glow * glow * (1.0 - fog));
#ifndef NO_SHADOWS
    inShade = tone(ambient);
    shadowSpot = inShadowMap(point + normal * 0.05);
#endif
    prepareCut(point, normal);
    gl_Position = viewProjection * vec4(point, 1.0);
}
#else
void main()
{
#ifdef NO_SHADOWS
    pixel = inSun;
#else
    float lit = sunlit(shadowSpot);
    pixel = vec4(mix(inShade, inSun.rgb, lit * (2.0 - lit)), inSun.a);
#endif
#ifdef CUT
    cutAway();
#endif
}
#endif
