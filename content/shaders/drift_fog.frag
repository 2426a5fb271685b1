// Banks of fog lie on the ground and drift, the thicker the farther away: the lowest third of the picture stays clear, and
// so does the ground around the keeper. What stands far off is a silhouette in them.
uniform float amount;
uniform float wind;
uniform vec4 ambient;
uniform vec4 afterglow;
uniform vec2 sightAt;
uniform vec2 keeper;
uniform sampler2D standings;

void main()
{
    vec3 seen = texture(picture, spriteUv).rgb;
    vec4 noted = texelFetch(standings, ivec2(gl_FragCoord.xy), 0);
    vec2 at = floor(gl_FragCoord.xy) * artPixel + sightAt;
    float foot = footOf(noted, at.y);
    float high = max(at.y - foot, 0.0);

    vec2 drift = vec2(time * (9.0 + wind * 50.0), time * 2.0);
    vec2 ground = vec2(at.x, foot * 1.6);
    float banks = hills((ground + drift) / 330.0);
    if (EFFECTS.z > 0.5) banks = 0.55 * banks + 0.3 * hills((ground + drift * 1.7) / 140.0) + 0.15 * hills((ground - drift) / 61.0);
    float away = smoothstep(0.34, 0.9, (foot - sightAt.y) / artPixel / float(textureSize(picture, 0).y));
    float around = smoothstep(110.0, 360.0, length((at - keeper) * vec2(1.0, 1.3)));
    float thick = amount * away * around * (0.85 + 1.1 * smoothstep(0.28, 0.78, banks)) * (0.7 + 0.3 * exp(-high / 170.0));
    thick = floor(clamp(thick, 0.0, 0.84) * 24.0 + chance(gl_FragCoord.xy) * 0.6) / 24.0;

    // It takes the light of the hour; lamps shine through and colour it.
    vec3 light = mix(afterglow.rgb, ambient.rgb, spriteUv.x);
    float lit = smoothstep(0.22, 0.75, seen.r - seen.b) * smoothstep(0.4, 0.8, seen.r) * (1.0 - dot(light, vec3(0.3)));
    vec3 mist = vec3(0.86, 0.93, 1.02) * mix(light, vec3(dot(light, vec3(0.3, 0.5, 0.2))), 0.5);
    vec3 veil = noted.b < 0.25 ? mist : mist * mix(vec3(0.46, 0.55, 0.64), vec3(1.0), thick * 0.35);
    color = vec4(mix(seen, mix(veil, seen * 1.15 + 0.04, lit), thick), 1.0);
}
