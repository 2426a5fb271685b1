// One lamp, added to the picture that the day has lit. Half of its light shows the colours, half washes them in its own,
// so lit grass turns to honey and not to lime. Edges that face the lamp catch it.
uniform sampler2D standings;
uniform sampler2D shade;
uniform sampler2D scene;

float fade(float far)
{
    float near = max(1.0 - far, 0.0);
    return near * near;
}

void main()
{
    ivec2 at = ivec2(gl_FragCoord.xy);
    vec4 noted = texelFetch(standings, at, 0);
    vec2 lamp = spriteFacts.xy;
    float high = spriteFacts.z, range = spriteValues.w;
    float foot = footOf(noted, place.y);
    bool stands = noted.b > 0.25;

    // The ground is seen aslant, so ways up and down the screen are longer than they look.
    vec3 way = vec3(place.x - lamp.x, (foot - lamp.y) * 1.35, (place.y - foot - high) * 0.8);
    float strength = fade(dot(way, way) / (range * range)) * spriteStanding.x;

    // What stands before the lamp shows its dark side, and hides the glowing air.
    float before = stands ? smoothstep(0.0, 60.0, lamp.y - foot) : 0.0;
    vec2 aside = place - lamp - vec2(0.0, high);
    float glow = fade(dot(aside, aside) / (range * range)) * (1.0 - before) * spriteStanding.x * spriteStanding.y;
    if (strength + glow < 0.01 || noted.b > 0.75) discard;

    float light = min(strength * mix(1.0, 0.45, before), 1.1);

    float edge = 0.0;
    if (stands && EFFECTS.w > 0.0)
    {
        vec2 there = -aside;
        ivec2 side = at + ivec2(int(sign(there.x)), 0), above = at + ivec2(0, int(sign(there.y)));
        float step = place.y + artPixel * sign(there.y);
        if (abs(there.x) > 8.0 && footOf(texelFetch(standings, side, 0), place.y) > foot + 3.0) edge = 1.0;
        else if (there.y > 8.0 && footOf(texelFetch(standings, above, 0), step) > foot + 3.0) edge = 0.7;
    }

    vec3 seen = texelFetch(scene, at, 0).rgb;
    if (!stands) seen *= 1.0 - 0.6 * texelFetch(shade, at, 0).r;         // lamps throw the harder shadows
    float grey = dot(seen, vec3(0.3, 0.6, 0.1));
    vec3 washed = (2.0 * seen + grey) / 3.0 * (1.0 - 0.45 * grey * grey);      // bright faces keep their features
    color = vec4(spriteTint.rgb * (washed * light + edge * strength * 0.5 + glow * 0.24), 1.0);
}
