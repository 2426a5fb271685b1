// The picture as it is.
void main()
{
    color = texture(picture, spriteUv);
}
