// Enlarges by a factor that is not whole: each pixel keeps its width, only the seams between them are soft.
void main()
{
    vec2 size = vec2(textureSize(picture, 0));
    vec2 at = spriteUv * size;
    vec2 wide = fwidth(at);
    vec2 seam = floor(at + 0.5);
    vec2 share = clamp((at - seam) / wide + 0.5, 0.0, 1.0);
    ivec2 near = ivec2(seam) - 1, far = ivec2(seam), last = ivec2(size) - 1;
    vec3 low = mix(texelFetch(picture, clamp(near, ivec2(0), last), 0).rgb, texelFetch(picture, clamp(ivec2(far.x, near.y), ivec2(0), last), 0).rgb, share.x);
    vec3 high = mix(texelFetch(picture, clamp(ivec2(near.x, far.y), ivec2(0), last), 0).rgb, texelFetch(picture, clamp(far, ivec2(0), last), 0).rgb, share.x);
    color = vec4(mix(low, high, share.y), 1.0);
}
