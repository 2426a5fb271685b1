// How another time looks: a frame around the picture, blur towards its edges, the flaws of a worn tape.
uniform vec2 mask;                  // how round (1) or straight (0) the frame is, and how much it leaves; 0 is none
uniform float softness;
uniform float blur;                 // art pixels at the edge
uniform float hole;                 // what stays clear in the middle
uniform float flaws;

void main()
{
    vec2 size = vec2(textureSize(picture, 0));
    vec2 at = spriteUv;
    if (flaws > 0.0)
    {
        float moment = floor(time * 12.0), row = floor(at.y * 90.0);
        float torn = step(0.965, chance(vec2(row, moment)));
        at.x += flaws * (torn * (chance(vec2(row, moment + 3.0)) - 0.5) * 0.05 + (chance(vec2(floor(at.y * size.y), moment)) - 0.5) * 0.0015);
    }
    vec2 off = abs(at - 0.5) * 2.0;
    float edge = length(at - 0.5) * 1.42;
    float wide = blur * smoothstep(hole * 0.6, 1.0, edge);
    vec3 seen = texture(picture, at).rgb;
    if (wide > 0.3)
    {
        vec2 step1 = wide / size;
        seen = seen * 2.0 + texture(picture, at + vec2(step1.x, 0.0)).rgb + texture(picture, at - vec2(step1.x, 0.0)).rgb
            + texture(picture, at + vec2(0.0, step1.y)).rgb + texture(picture, at - vec2(0.0, step1.y)).rgb
            + texture(picture, at + step1 * 0.7).rgb + texture(picture, at - step1 * 0.7).rgb;
        seen /= 8.0;
    }
    if (flaws > 0.0)
    {
        float shift = 1.5 * flaws / size.x;
        seen = vec3(texture(picture, at + vec2(shift, 0.0)).r, seen.g, texture(picture, at - vec2(shift, 0.0)).b);
        seen *= 1.0 - 0.10 * flaws * step(0.5, fract(gl_FragCoord.y * 0.5));
        seen += flaws * 0.07 * (chance(gl_FragCoord.xy + floor(time * 24.0) * 7.0) - 0.5);
    }
    if (mask.y > 0.0)
    {
        float out1 = mix(off.y * 1.25, edge, mask.x);
        seen *= 1.0 - smoothstep(mask.y, mask.y + softness, out1);
    }
    color = vec4(seen, 1.0);
}
