// Looks colours up in tables of 16 squares, one for each step of blue.
uniform sampler2D from;
uniform sampler2D to;
uniform float grain;
uniform vec2 shares;                // of the two tables; the rest stays as it is

vec3 find(sampler2D table, vec3 seen)
{
    float blue = seen.b * 15.0, low = floor(blue);
    vec2 at = vec2((seen.r * 15.0 + 0.5) / 256.0, (seen.g * 15.0 + 0.5) / 16.0);
    vec3 below = texture(table, at + vec2(low / 16.0, 0.0)).rgb, above = texture(table, at + vec2(min(low + 1.0, 15.0) / 16.0, 0.0)).rgb;
    return mix(below, above, blue - low);
}

void main()
{
    vec3 seen = texture(picture, spriteUv).rgb;
    vec3 changed = seen * (1.0 - shares.x - shares.y);
    if (shares.x > 0.0) changed += find(from, seen) * shares.x;
    if (shares.y > 0.0) changed += find(to, seen) * shares.y;
    color = vec4(grain > 0.0 ? grained(changed, grain) : changed, 1.0);
}
