// Stands before every shader. The values of one picture, in the order of FrameValues.
uniform vec4 frame[22];
#define viewProjection mat4(frame[0], frame[1], frame[2], frame[3])
#define shadowProjection mat4(frame[4], frame[5], frame[6], frame[7])
#define eye frame[8].xyz
#define seconds frame[8].w
#define viewRight frame[9].xyz
#define viewUp frame[10].xyz
#define viewAhead frame[11].xyz
#define halfView frame[12].xy
#define pixelSize frame[12].zw
#define towardsSun frame[13].xyz
#define sunOutsidePool frame[13].w
#define sunLight frame[14].rgb
#define sunInSky frame[14].w
#define skyLight frame[15].rgb
#define groundLight frame[16].rgb
#define fogColour frame[17].rgb
#define fogFrom frame[18].x
#define fogDensity frame[18].y
#define fogMost frame[18].z
#define leastAlpha frame[18].w
#define pool frame[19]
#define zenith frame[20].rgb
#define horizon frame[21].rgb

// The tone curve bleaches what is bright, so a light is made purer first: red must not come out as peach.
vec3 shining(vec3 c) { return c * 2.2 * (0.45 + 0.55 * c / max(max(c.r, c.g), max(c.b, 0.001))); }

vec3 toLight(vec3 c) { return c * (c * (c * 0.3053 + 0.6822) + 0.0125); }

// A film's curve with the display's gamma built in.
vec3 tone(vec3 c)
{
    c = max(vec3(0.0), 1.15 * c - 0.003);
    return (c * (6.2 * c + 0.5)) / (c * (6.2 * c + 1.7) + 0.06);
}

// Depth and normal in one colour: x and y of the normal, then 16 bits of nearness. Opaque black is as far as can be.
const float farthestDepth = 128.0;
vec4 packDepthNormal(float depth, vec3 normal)
{
    float nearness = clamp(1.0 - depth / farthestDepth, 0.0, 1.0) * 255.0;
    return vec4(normal.xy * 0.5 + 0.5, floor(nearness) / 255.0, 1.0 - fract(nearness));
}
float depthIn(vec4 texel) { return (1.0 - texel.b - (1.0 - texel.a) / 255.0) * farthestDepth; }
vec3 normalIn(vec4 texel)
{
    vec2 across = texel.rg * 2.0 - 1.0;
    return vec3(across, -sqrt(max(1.0 - dot(across, across), 0.0)));
}

#ifdef VERTEX
#define between out
#else
#define between in
out vec4 pixel;
#endif

#ifdef CUT
between vec2 fadedAndHeight;
#endif

#if defined(VERTEX) && !defined(NO_MESH)
layout(location = 0) in vec3 position;
layout(location = 1) in vec4 normalAndWeight;
layout(location = 2) in vec4 colourAndOpenness;
layout(location = 3) in vec4 glowSlotGlossBone;
layout(location = 4) in vec4 outwardAndBone;

// Three rows a bone; one bone for what does not bend.
#ifdef SKINNED
uniform vec4 bones[72];
mat3x4 bone(int i) { return mat3x4(bones[3 * i], bones[3 * i + 1], bones[3 * i + 2]); }
mat3x4 placement()
{
    float weight = normalAndWeight.w;
    return bone(int(glowSlotGlossBone.w * 255.0 + 0.5)) * (1.0 - weight) + bone(int(outwardAndBone.w * 127.0 + 0.5)) * weight;
}
#else
uniform vec4 bones[3];
mat3x4 placement() { return mat3x4(bones[0], bones[1], bones[2]); }
#endif

int slot() { return int(glowSlotGlossBone.y * 255.0 + 0.5); }

vec3 ambientOn(vec3 normal) { return mix(groundLight, skyLight, normal.y * 0.5 + 0.5); }

vec3 sunAt(vec3 point) { return sunLight * mix(1.0, sunOutsidePool, smoothstep(pool.z, pool.w, distance(point.xz, pool.xy))); }

float fogAt(vec3 point) { return fogMost * (1.0 - exp(-fogDensity * max(distance(point, eye) - fogFrom, 0.0))); }

vec3 inShadowMap(vec3 point) { return (shadowProjection * vec4(point, 1.0)).xyz * 0.5 + 0.5; }

#ifdef CUT
uniform vec4 cuts[8]; // two a wall: its middle and its way; half its length and depth, how far it has faded, its inset
#endif

// Along a wall, a spot below the surface tells whose surface it is where two walls meet.
// An outer wall, whose inset is long, takes its posts along, but no cover that ends at it.
void prepareCut(vec3 point, vec3 normal)
{
#ifdef CUT
    float faded = 0.0;
    float longestInset = glowSlotGlossBone.w > 0.0 ? 1.0 : 2.0;
    for (int i = 0; i < 8; i += 2)
    {
        vec2 way = point.xz - cuts[i].xy;
        vec2 onWall = vec2(dot(way - normal.xz * cuts[i + 1].w, cuts[i].zw), way.y * cuts[i].z - way.x * cuts[i].w);
        bool isOnIt = all(lessThan(vec3(abs(onWall), cuts[i + 1].w), vec3(cuts[i + 1].xy, longestInset)));
        faded = max(faded, isOnIt ? cuts[i + 1].z : 0.0);
    }

    // One that has gone costs no pixels.
    gl_ClipDistance[0] = faded < 1.0 ? 1.0 : 0.12 - point.y;
    fadedAndHeight = vec2(fract(faded), point.y);
#endif
}

// Makes the vertex a corner of a triangle that covers the viewport, and tells where that is if the viewport reaches from 0 to 1.
vec2 fillViewport()
{
    vec2 corner = vec2((gl_VertexID & 1) * 2, gl_VertexID & 2);
    gl_Position = vec4(corner * 2.0 - 1.0, 0.0, 1.0);
    return corner;
}

#elif !defined(VERTEX)
#if defined(ONE_TAP) || defined(FOUR_TAPS)
uniform sampler2DShadow shadowMap;
#endif

// Leaves out pixels in an even pattern, so that a solid is seen through without being sorted.
void thinTo(float share)
{
    ivec2 cell = ivec2(gl_FragCoord.xy);
    int mixed = cell.x ^ cell.y;
    int rank = (mixed & 1) * 8 + (cell.y & 1) * 4 + (mixed & 2) + (cell.y & 2) / 2;
    if (share * 16.0 < float(rank) + 0.5) discard;
}

#ifdef CUT
// Leaves a faded wall the line of its foot, which tells that it is there.
void cutAway() { thinTo(1.0 - fadedAndHeight.x * smoothstep(0.0, 0.1, fadedAndHeight.y)); }
#endif

float sunlit(vec3 spot)
{
#if defined(FOUR_TAPS)
    vec3 d = vec3(vec2(0.7, 0.7) / vec2(textureSize(shadowMap, 0)), 0.0);
    vec3 e = vec3(d.x, -d.y, 0.0);
    return (texture(shadowMap, spot + d) + texture(shadowMap, spot - d)
        + texture(shadowMap, spot + e) + texture(shadowMap, spot - e)) * 0.25;
#elif defined(ONE_TAP)
    return texture(shadowMap, spot);
#else
    return 1.0;
#endif
}
#endif
