// Brings the scene into the window.
between vec2 spot;

#ifdef VERTEX
void main()
{
    spot = screenCorner() * 0.5 + 0.5;
    gl_Position = vec4(screenCorner(), 0.0, 1.0);
}
#else
uniform sampler2D scene;
uniform sampler2D bloom;
uniform vec4 settings; // size of a texel, blur towards the middle
uniform vec4 finish; // strength of the bloom, of the grade

vec3 at(vec2 where) { return texture(scene, where).rgb; }

#if defined(SMOOTH_EDGES)
// Finds the way in which an edge runs from three neighbours, and takes the mean of two spots along it.
vec3 sceneColour()
{
    ivec2 here = ivec2(gl_FragCoord.xy);
    vec3 own = texelFetch(scene, here, 0).rgb;
    float brightness = own.r + 2.0 * own.g;
    vec2 slope = vec2(dFdx(brightness), dFdy(brightness));
    vec2 along = vec2(-slope.y, slope.x) / (max(abs(slope.x), abs(slope.y)) + 0.001);
    vec2 step = (along * 0.9 + along.yx * vec2(0.3, -0.3)) * settings.xy;
    return mix(own, (at(spot + step) + at(spot - step)) * 0.5, clamp(length(slope) * 5.0 - 0.3, 0.0, 0.8));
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
#ifdef FINISHED
    colour = 1.0 - (1.0 - colour) * (1.0 - min(texture(bloom, spot).rgb * finish.x, 1.0));
    vec3 graded = mix(vec3(dot(colour, vec3(0.3, 0.59, 0.11))), colour, 1.1);
    graded = mix(graded, graded * graded * (3.0 - 2.0 * graded), 0.15) * (1.0 - 0.42 * dot(spot - 0.5, spot - 0.5));
    colour = mix(colour, graded, finish.y);
#endif
    pixel = vec4(colour, 1.0);
}
#endif
