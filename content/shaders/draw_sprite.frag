#version 330
// The plain look of a sprite: its picture, tinted.
in vec2 spriteUv;
in vec4 spriteTint;

uniform sampler2D picture;

out vec4 color;

void main()
{
    color = texture(picture, spriteUv) * spriteTint;
}
