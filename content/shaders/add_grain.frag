// Grain as large as the art's own pixels, new twelve times a second; it shows most in the middle tones.
uniform float intensity;

void main()
{
    vec3 seen = texture(picture, spriteUv).rgb;
    float moment = floor(time * 12.0);
    vec2 from = floor(vec2(chance(vec2(moment, 1.0)), chance(vec2(moment, 2.0))) * 4096.0);
    float grain = chance(gl_FragCoord.xy + from) - 0.5;
    float grey = dot(seen, vec3(0.3, 0.6, 0.1));
    color = vec4(seen + grain * intensity * (0.4 + 2.4 * grey * (1.0 - grey)), 1.0);
}
