// The plain look of a sprite: its picture, tinted.
void main()
{
    show(texture(picture, spriteUv) * spriteTint);
}
