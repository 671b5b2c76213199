// An arena's floor. Its map tells how far a spot is from the edge of the paint, so lines stay sharp at any distance.
between vec2 mapSpot;
between vec3 shadowSpot;
between vec4 hazeAndClearness;

#ifdef VERTEX
uniform vec4 lights[18];
uniform vec4 cornerAndSize;

void main()
{
    vec3 point = vec4(position, 1.0) * placement();
    float fog = fogAt(point);
    vec3 spill = shining(lights[slot() - 4].rgb) * glowSlotGlossBone.x;
    hazeAndClearness = vec4(mix(spill, fogColour, fog), 1.0 - fog);
    mapSpot = (position.xz - cornerAndSize.xy) / cornerAndSize.zw;
    shadowSpot = inShadowMap(point + vec3(0.0, 0.03, 0.0));
    gl_Position = viewProjection * vec4(point, 1.0);
}
#else
uniform sampler2D map;
uniform vec4 paints[4]; // dark, light, line, accent

void main()
{
    vec4 texel = texture(map, mapSpot);
    vec2 paint = clamp((texel.gb - 0.5) / (fwidth(texel.gb) * 1.2 + 0.002) + 0.5, 0.0, 1.0);
    vec3 albedo = mix(mix(mix(paints[0].rgb, paints[1].rgb, texel.a), paints[2].rgb, paint.x), paints[3].rgb, paint.y);
    vec3 light = skyLight * texel.r + sunLight * (towardsSun.y * sunlit(shadowSpot) * (0.4 + 0.6 * texel.r));
    pixel = vec4(tone(albedo * light * hazeAndClearness.a + hazeAndClearness.rgb), 0.0);
}
#endif
