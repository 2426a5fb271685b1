// Looks colours up in a table of 16 squares, one for each step of blue.
uniform sampler2D mood;
uniform float grain;

void main()
{
    vec3 seen = texture(picture, spriteUv).rgb;
    float blue = seen.b * 15.0, low = floor(blue);
    vec2 at = vec2((seen.r * 15.0 + 0.5) / 256.0, (seen.g * 15.0 + 0.5) / 16.0);
    vec3 below = texture(mood, at + vec2(low / 16.0, 0.0)).rgb, above = texture(mood, at + vec2(min(low + 1.0, 15.0) / 16.0, 0.0)).rgb;
    vec3 changed = mix(below, above, blue - low);
    color = vec4(grain > 0.0 ? grained(changed, grain) : changed, 1.0);
}
