// One sheet of the smoke around the eye: slow billows over the whole picture, which stay in their place while the view turns.
between vec4 colour;

#ifdef VERTEX
uniform vec4 smoke; // colour and thickness
uniform vec4 reach; // the sheet's distance from the eye, four times

void main()
{
    vec3 way = normalize(viewAhead + viewRight * position.x * halfView.x + viewUp * position.y * halfView.y);
    vec3 at = way * 5.0 + eye * 0.8;
    vec3 waves = sin(at + 1.3 * sin(at.yzx * 1.7 + seconds * 0.5) + seconds * 0.3);
    float billow = (waves.x + waves.y + waves.z) / 3.0;
    float cover = clamp(smoke.a + billow * smoke.a * (1.0 - smoke.a), 0.0, 1.0);
    colour = vec4(smoke.rgb * (0.92 + 0.08 * billow + 0.16 * way.y), 1.0) * cover;
    gl_Position = viewProjection * vec4(eye + way * reach.x * (1.0 + 0.15 * billow), 1.0);
    gl_Position.xy = position.xy * gl_Position.w;
}
#else
void main() { pixel = colour; }
#endif
