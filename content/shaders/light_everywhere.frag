// The day's own light: the last of it lingers at the left edge. Shadows fall on what lies flat.
uniform vec4 ambient;
uniform vec4 afterglow;
uniform vec4 shadowColor;
uniform float lightning;
uniform sampler2D standings;
uniform sampler2D shade;

void main()
{
    vec3 seen = texture(picture, spriteUv).rgb;
    float kind = texture(standings, spriteUv).b;
    vec3 light = mix(afterglow.rgb, ambient.rgb, spriteUv.x);
    if (kind < 0.25) light *= mix(vec3(1.0), shadowColor.rgb, texture(shade, spriteUv).r);
    light = max(light, vec3(0.82, 0.9, 1.1) * lightning);
    color = vec4(kind > 0.75 ? seen : seen * light, 1.0);
}
