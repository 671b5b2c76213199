// A mesh in one colour, inflated by some pixels.
uniform vec4 colour;
uniform vec4 style; // pixels, units by which it comes towards the eye, pixels of a stripe

#ifdef VERTEX
void main()
{
    mat3x4 place = placement();
    vec3 point = vec4(position, 1.0) * place;
    vec4 clip = viewProjection * vec4(point + normalize(eye - point) * style.y, 1.0);
    vec2 outward = (viewProjection * vec4(vec4(outwardAndBone.xyz, 0.0) * place, 0.0)).xy / pixelSize;
    clip.xy += outward / (length(outward) + 0.0001) * pixelSize * style.x * clip.w;
    gl_Position = clip;
}
#else
void main()
{
#ifdef INTERLACED
    if (mod(gl_FragCoord.y, 2.0 * style.z) < style.z) discard;
#endif
    pixel = vec4(colour.rgb, leastAlpha);
}
#endif
