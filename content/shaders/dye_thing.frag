// A thing of the lit world whose red cloth is dyed anew, with its folds.
void main()
{
    vec4 own = texture(picture, spriteUv);
    bool cloth = own.g < own.r * 0.52 && own.b < own.r * 0.62;
    if (cloth) own.rgb = spriteFacts.rgb * own.r * 1.25;
    show(own * spriteTint);
}
