// A thing of the lit world: its picture, tinted, and a note for the light.
void main()
{
    show(texture(picture, spriteUv) * spriteTint);
}
