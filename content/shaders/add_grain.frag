uniform float intensity;

void main()
{
    vec3 seen = texture(picture, spriteUv).rgb;
    color = vec4(grained(seen, intensity), 1.0);
}
