// Only how dark it is counts.
void main()
{
    float alpha = texture(picture, spriteUv).a;
    color = vec4(alpha > 0.02 ? alpha * spriteTint.a : 0.0);
}
