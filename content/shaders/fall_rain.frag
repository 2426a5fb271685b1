// Rain in whole pixels. The drops belong to the world, so they stay behind when the camera moves.
uniform float amount;
uniform float wind;
uniform vec4 ambient;
uniform vec2 sightAt;
uniform sampler2D standings;

// One sheet of drops: each column of pixels has its own pace.
float drops(vec2 at, float speed, float apart, float length)
{
    at.x += at.y * (0.12 + wind * 0.45);
    float column = floor(at.x);
    float lane = chance(vec2(column, apart));
    float high = at.y + time * speed * (0.85 + 0.3 * lane) + lane * 977.0;
    float row = floor(high / apart);
    float falls = step(chance(vec2(column * 3.0 + 7.0, row)), amount * 0.16);
    return falls * step(mod(high, apart), length);
}

// What lies flat gets darker, and where it is hollow the sky stands in it. Water shows none.
vec3 puddled(vec3 seen, vec2 at, vec3 sky)
{
    vec3 own = seen / max(ambient.rgb, 0.1);
    float soaked = smoothstep(0.08, 0.4, amount);
    if (own.b > own.r * 1.9) return seen;
    float hollow = 0.7 * hills(at / vec2(46.0, 17.0)) + 0.3 * hills(at / vec2(13.0, 5.0)) - mix(1.0, 0.7, soaked);
    vec3 damp = seen * (1.0 - 0.12 * soaked);
    if (hollow < 0.0) return damp;
    return hollow < 0.012 ? damp * 0.8 : mix(damp * 0.86, sky, 0.2 + 0.1 * step(0.62, hills(at / vec2(9.0, 2.0))));
}

void main()
{
    vec3 seen = texture(picture, spriteUv).rgb;
    vec2 at = floor(gl_FragCoord.xy) + floor(sightAt / artPixel);
    float light = dot(ambient.rgb, vec3(0.33));
    vec3 drop = mix(vec3(0.55, 0.62, 0.80), vec3(0.82, 0.88, 0.96), light) * (0.35 + 0.65 * light);

    float near = drops(at, 330.0, 74.0, 9.0), far = drops(at + 31.0, 230.0, 46.0, 5.0);
    bool lies = texelFetch(standings, ivec2(gl_FragCoord.xy), 0).b < 0.25;
    vec3 wet = lies && EFFECTS.y > 0.0 ? puddled(seen, at, drop) : seen;
    wet = mix(wet, drop, near * 0.42 + far * (1.0 - near) * 0.24);

    // Rings on the ground: born somewhere in each cell, three steps long.
    if (lies && EFFECTS.y > 0.5)
    {
        vec2 cell = floor(at / vec2(17.0, 11.0));
        float beat = time * 2.2 + chance(cell) * 9.0;
        float born = floor(beat), age = fract(beat);
        vec2 middle = (cell + 0.25 + 0.5 * vec2(chance(cell + born), chance(cell - born))) * vec2(17.0, 11.0);
        vec2 away = abs(at - floor(middle)) * vec2(1.0, 2.0);
        float ring = max(away.x, away.y * 1.0), wide = floor(age * 8.0);
        if (age < 0.45 && chance(cell * 5.0 + born) < amount * 0.8 && abs(ring - wide) < 0.6 && away.x + away.y < wide * 1.6 + 1.0)
            wet = mix(wet, drop, 0.32 * (1.0 - age * 2.0));
    }
    color = vec4(wet, 1.0);
}
