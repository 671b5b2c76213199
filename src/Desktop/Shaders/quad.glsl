// The interface. The inputs are the fields of Quad; the output is premultiplied.
// Between the stages all lengths are pixels, and the slope is already taken out of the point.
noperspective between vec4 pointUv;
noperspective between vec4 fill;
flat between vec4 outer, edge, glow, corner, halfEdgeGlow, cut, kindCutEitherGrey, clip;

#ifdef VERTEX
layout(location = 0) in vec4 centreHalf;
layout(location = 1) in vec4 axes;
layout(location = 2) in vec4 uvBox;
layout(location = 3) in vec4 colourA;
layout(location = 4) in vec4 colourB;
layout(location = 5) in vec4 edgeColour;
layout(location = 6) in vec4 glowColour;
layout(location = 7) in vec4 corners;
layout(location = 8) in vec4 edgeGlowSlopeGrey;
layout(location = 9) in vec4 cuts;
layout(location = 10) in vec4 kindShadingCutEither;
layout(location = 11) in vec4 clipBox;
uniform vec4 screen;

// The least and the greatest corner of what a narrow slice of a pie covers, so that the arc of a wide ring costs few pixels.
vec4 sliceBox(float radius)
{
    vec2 first = vec2(cuts.y, -cuts.x), last = vec2(-cuts.w, cuts.z);
    vec2 least = min(min(min(first, last), 0.), -step(0., min(cuts.xy, cuts.zw)));
    vec2 most = max(max(max(first, last), 0.), step(max(cuts.xy, cuts.zw), vec2(0.)));
    return vec4(least * radius - 1., most * radius + 1.);
}

void main()
{
    vec2 side = vec2((0x16 >> gl_VertexID) & 1, (0x34 >> gl_VertexID) & 1) * 2. - 1.;
    vec2 scales = max(vec2(length(axes.xy), length(axes.zw)), 1e-4);
    float scale = min(scales.x, scales.y), kind = kindShadingCutEither.x, shading = kindShadingCutEither.y;
    vec2 halfSize = max(centreHalf.zw, 1e-4);
    vec2 margin = kind == 1. ? vec2(0.) : 1. / scales + (glowColour.a > 0. ? edgeGlowSlopeGrey.y : 0.);
    vec2 local = side * (halfSize + margin);
    float slope = edgeGlowSlopeGrey.z;
    if (cuts.xy != cuts.zw && kindShadingCutEither.w == 0. && slope == 0.)
    {
        vec4 slice = sliceBox(length(local * scales));
        local = clamp(local, slice.xy / scales, slice.zw / scales);
    }

    vec2 place = centreHalf.xy + local.x * axes.xy + local.y * axes.zw;
    gl_Position = vec4(place / screen.xy * 2. - 1., 0., 1.);

    vec2 share = local / halfSize * .5 + .5;
    pointUv = vec4(vec2(local.x - slope * local.y, local.y) * scales, mix(uvBox.xy, uvBox.zw, share) - vec2(0., floor(uvBox.y)));
    fill = mix(colourA, colourB, shading == 0. ? 1. - share.y : shading == 1. ? share.x : 0.);
    outer = shading == 2. ? colourB - colourA : vec4(0.);
    edge = edgeColour;
    glow = glowColour;
    corner = corners * scale;
    halfEdgeGlow = vec4(vec2(halfSize.x - abs(slope) * halfSize.y, halfSize.y) * scales,
        edgeGlowSlopeGrey.x * scale, 1. / max(edgeGlowSlopeGrey.y * scale, 1e-3));
    cut = cuts;
    kindCutEitherGrey = vec4(kind, kindShadingCutEither.z * dot(abs(cuts.xy), scales), kindShadingCutEither.w, edgeGlowSlopeGrey.w);
    if (cuts.xy == vec2(0.)) kindCutEitherGrey.y = 1.;
    clip = clipBox;
}
#elif defined(WASH) || defined(ROUND_WASH)
// Bare rectangles. Scrims and grounds cover the screen, and software rendering pays for every line at every pixel.
void main()
{
    vec4 colour = fill;
#ifdef ROUND_WASH
    colour += outer * smoothstep(.55, 1.35, length(pointUv.xy / halfEdgeGlow.xy));
#endif
    pixel = vec4(colour.rgb * colour.a, colour.a);
}
#else
// Plates, letters and icons alike, so that they share a batch.
uniform sampler2D atlas;

float plate(vec2 p)
{
    vec2 pair = p.y > 0. ? corner.xy : corner.wz;
    float c = p.x > 0. ? pair.y : pair.x, r = max(c, 0.);
    vec2 q = abs(p) - halfEdgeGlow.xy + r;
    float box = min(max(q.x, q.y), 0.) + length(max(q, 0.)) - r;
    return c < 0. ? max(box, (q.x + q.y - c) * .7071) : box;
}

void main()
{
    vec2 p = pointUv.xy;
    float kind = kindCutEitherGrey.x;
    vec4 colour = clamp(fill + outer * smoothstep(.55, 1.35, length(p / halfEdgeGlow.xy)), 0., 1.);
    colour.rgb *= colour.a;

    // Pixels to the outline, negative inside.
    float px;
#ifdef PICTURES
    px = plate(p);
    colour *= texture(atlas, pointUv.zw);
#else
    px = kind == 1. ? (1. - 2. * textureLod(atlas, pointUv.zw, 0.).r) * corner.x : plate(p);
#endif
    colour.rgb = mix(colour.rgb, vec3(dot(colour.rgb, vec3(.3, .59, .11))), kindCutEitherGrey.w);

    // Small letters stay crisp with a steeper rim.
    float body = clamp(.5 - px * (kind == 1. && corner.x < 3. ? 1.3 : 1.), 0., 1.);
    float rim = edge.a * (body - clamp(.5 - px - halfEdgeGlow.z, 0., body));
    colour = colour * (body - rim) + vec4(edge.rgb, 1.) * rim;

    float near = clamp(1. - px * halfEdgeGlow.w, 0., 1.);
    float shine = glow.a * (kind == 1. ? near * near * (3. - 2. * near) : near * near * (1. - body)) * (1. - colour.a);
    colour += vec4(glow.rgb, 1.) * shine;

    vec2 sides = clamp(.5 + kindCutEitherGrey.y - vec2(dot(p, cut.xy), dot(p, cut.zw)), 0., 1.);
    float filled = kindCutEitherGrey.z > 0. ? min(sides.x + sides.y, 1.) : min(sides.x, sides.y);
    vec2 inside = clamp(min(gl_FragCoord.xy - clip.xy, clip.zw - gl_FragCoord.xy) + .5, 0., 1.);
    pixel = colour * (filled * inside.x * inside.y);
}
#endif
