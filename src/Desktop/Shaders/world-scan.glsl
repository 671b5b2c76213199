// The wave of a scan: a bright front, and behind it a fading grid on all that it has passed.
between vec2 spot;

#ifdef VERTEX
void main() { spot = fillViewport(); }
#else
uniform sampler2D _MainTex, _CameraDepthNormalsTexture;
uniform vec4 _ScanOrigin, _ScanDist, _ScanWidth, _OverlayColor;
uniform vec4 _OverlayRampTex[9];

void main()
{
    vec4 texel = texture(_CameraDepthNormalsTexture, spot);
    vec2 aside = (spot * 2.0 - 1.0) * halfView;
    vec3 point = eye + (viewAhead + viewRight * aside.x + viewUp * aside.y) * depthIn(texel);
    float share = 1.0 - (_ScanDist.x - distance(point, _ScanOrigin.xyz)) / _ScanWidth.x;

    vec4 ramp = _OverlayRampTex[0];
    for (int i = 1; i < 9; i++)
        ramp = mix(ramp, _OverlayRampTex[i], clamp(share * 8.0 - float(i - 1), 0.0, 1.0));

    // A surface gets no lines from the grid's planes that it lies along.
    vec3 seen = normalIn(texel);
    vec3 facing = abs(viewRight * seen.x + viewUp * seen.y + viewAhead * seen.z);
    vec3 lines = smoothstep(0.44, 0.48, abs(fract(point) - 0.5)) * step(facing, vec3(0.7));
    float cover = min(ramp.a * (1.0 + 2.5 * max(lines.x, max(lines.y, lines.z))), 1.0) * step(share, 1.0) * _OverlayColor.a;
    pixel = mix(texture(_MainTex, spot), vec4(ramp.rgb * _OverlayColor.rgb, 0.5), cover);
}
#endif
