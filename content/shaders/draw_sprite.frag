// The plain look of a sprite: its picture, tinted.
void main()
{
    color = texture(picture, spriteUv) * spriteTint;
}
