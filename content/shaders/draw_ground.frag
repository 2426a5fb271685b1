// Ground tiles. A material with free edges shows only where it is deep enough; grass from below reaches up over its rim,
// and its verge is darker here and there.
uniform sampler2D depths;

const float reach = 48.0;                                   // art pixels at the texture's full depth

// How many art pixels the place lies within the material.
float depth(vec2 pixel, float up)
{
    float clean = texture(depths, spriteValues.xy + vec2(0.0, up / 12.0 / float(textureSize(depths, 0).y))).r;
    float wild = hills(vec2(pixel.x, pixel.y + up) / 11.0) * 7.0 + hills(vec2(pixel.x, (pixel.y + up) * 1.4) / 3.0) * 4.0 + hills(vec2(pixel.x, pixel.y + up) / 47.0) * 12.0 - 11.5;
    if (spriteValues.w > 0.5)                               // turf meets turf in wide bays, and in tufts that have strayed
    {
        vec2 at = vec2(pixel.x, pixel.y + up);
        wild += hills(at / vec2(64.0, 40.0)) * 26.0 - 13.0 + (hills(at / vec2(10.0, 3.0)) + hills(at / vec2(5.0, 2.0)) - 1.0) * 20.0;
    }
    return (clean * 255.0 - 128.0) / 127.0 * reach + wild;
}

void main()
{
    vec4 seen = texture(picture, spriteUv) * spriteTint;
    if (spriteValues.z > 0.5)
    {
        vec2 pixel = floor(spriteValues.xy * vec2(textureSize(depths, 0)) * 12.0 - 6.0);
        float here = depth(pixel, 0.0);
        if (here < 0.0) discard;
        if (here < 14.0 && spriteValues.w < 0.5)
        {
            float blade = chance(vec2(floor(pixel.x / 2.0), 3.0)) * 3.0 + chance(vec2(pixel.x, 5.0)) * 3.0 - 1.0;
            if (blade > 0.0 && depth(pixel, -blade) < 0.0) discard;
            float verge = hills(pixel / vec2(15.0, 5.0)) * 11.0 - 3.5;
            if (here < verge || depth(pixel, 2.0) < 0.0) seen.rgb *= vec3(0.76, 0.72, 0.83);
        }
    }
    color = seen;
}
