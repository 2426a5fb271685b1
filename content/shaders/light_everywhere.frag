// The day's own light: the last of it lingers at the left edge. Shadows fall on what lies flat, those of clouds on everything.
uniform vec4 ambient;
uniform vec4 afterglow;
uniform vec4 shadowColor;
uniform float lightning;
uniform float clouds;
uniform vec2 sightAt;
uniform sampler2D standings;
uniform sampler2D shade;

vec3 cloudLight(vec4 noted)
{
    vec2 at = floor(gl_FragCoord.xy) * artPixel + sightAt;
    vec2 sky = vec2(at.x, footOf(noted, at.y) * 1.5) + time * vec2(26.0, 7.0);
    float shaded = smoothstep(0.5, 0.66, 0.7 * hills(sky / 1000.0) + 0.3 * hills(sky / 330.0));
    shaded = floor(shaded * 8.0 + chance(gl_FragCoord.xy) * 0.5) / 8.0;
    return mix(vec3(1.0), mix(vec3(1.05, 1.03, 0.97), vec3(0.78, 0.83, 0.93), shaded), clouds);
}

void main()
{
    vec3 seen = texture(picture, spriteUv).rgb;
    vec4 noted = texture(standings, spriteUv);
    vec3 light = mix(afterglow.rgb, ambient.rgb, spriteUv.x);
    if (noted.b < 0.25) light *= mix(vec3(1.0), shadowColor.rgb, texture(shade, spriteUv).r);
#ifdef CLOUDS
    if (EFFECTS.w > 0.0) light *= cloudLight(noted);
#endif
    light = max(light, vec3(0.82, 0.9, 1.1) * lightning);
    color = vec4(noted.b > 0.75 ? seen : seen * light, 1.0);
}
