// A thing of the lit world with a colour added to its own, also in the dark.
void main()
{
    vec4 own = texture(picture, spriteUv) * spriteTint;
    show(own.a < 0.5 ? own : vec4(own.rgb + spriteFacts.rgb * 0.6, 254.0 / 255.0));
}
