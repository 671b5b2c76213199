// Brings the scene into the window. Smoothing takes two passes, since a software renderer runs both ways of every branch:
// the first copies the scene and marks its edges in the depth buffer, and the depth test lets the second work on those alone.
between vec2 spot;

#ifdef VERTEX
void main() { spot = fillViewport(); }
#else
uniform sampler2D scene;
uniform sampler2D bloom;
uniform vec4 settings; // size of a texel, blur towards the middle
uniform vec4 finish; // strength of the bloom, of the grade

vec3 at(vec2 where) { return texture(scene, where).rgb; }

float brightness(vec3 colour) { return dot(colour, vec3(0.3, 0.55, 0.15)); }

#if defined(MARK_EDGES)
// Derivatives compare the pixels of a block of two by two; the diagonal neighbour outside it finds the edges between blocks.
vec3 sceneColour()
{
    ivec2 place = ivec2(spot / settings.xy);
    vec3 own = texelFetch(scene, place, 0).rgb;
    ivec2 diagonal = clamp(place + (place & 1) * 2 - 1, ivec2(0), textureSize(scene, 0) - 1);
    float outside = brightness(texelFetch(scene, diagonal, 0).rgb);
    gl_FragDepth = step(0.06, fwidth(brightness(own)) + abs(outside - brightness(own)));
    return own;
}
#elif defined(SMOOTH_EDGES)
// Finds the way in which an edge runs from the pixel's four corners, and takes the mean of two spots along it.
// The flatter the edge, the longer its steps, and the further apart the spots.
vec3 sceneColour()
{
    vec3 corner = vec3(settings.xy, -settings.y) * 0.5;
    vec3 a = at(spot + corner.xy);
    vec3 b = at(spot - corner.xy);
    vec3 c = at(spot + corner.xz);
    vec3 d = at(spot - corner.xz);
    float rising = brightness(a - b);
    float falling = brightness(c - d);
    vec2 slope = vec2(rising + falling, rising - falling);
    float contrast = max(abs(slope.x), abs(slope.y));
    vec2 along = vec2(-slope.y, slope.x) / (contrast + 0.001);
    float reach = min(0.5 / (min(abs(along.x), abs(along.y)) + 0.01), 1.6) * clamp(contrast * 16.0 - 0.4, 0.0, 1.0);
    vec2 step = along * reach * settings.xy;
    vec3 found = (at(spot + step) + at(spot - step)) * 0.5;

    // In small writing, spots so far away are already another letter's.
    vec3 near = (a + b + c + d) * 0.25;
    return abs(brightness(found - near)) > contrast * 0.5 ? near : found;
}
#elif defined(BLURRED)
vec3 sceneColour()
{
    vec2 step = (0.5 - spot) * settings.z * min(length(spot - 0.5) * 2.5, 1.0) / 3.0;
    return (at(spot) + at(spot + step) + at(spot + 2.0 * step) + at(spot + 3.0 * step)) * 0.25;
}
#else
vec3 sceneColour() { return at(spot); }
#endif

void main()
{
    vec3 colour = sceneColour();
#ifdef BLOOM
    colour = 1.0 - (1.0 - colour) * (1.0 - min(texture(bloom, spot).rgb * finish.x, 1.0));
#endif
#if defined(BLOOM) || defined(GRADE)
    vec3 graded = mix(vec3(dot(colour, vec3(0.3, 0.59, 0.11))), colour, 1.1);
    graded = mix(graded, graded * graded * (3.0 - 2.0 * graded), 0.15) * (1.0 - 0.42 * dot(spot - 0.5, spot - 0.5));
    colour = mix(colour, graded, finish.y);
#endif
    pixel = vec4(colour, 1.0);
}
#endif
