#version 330
// Shared by everything that draws sprites: places them in the view and hands on what belongs to them.
layout(location = 0) in vec2 position;
layout(location = 1) in vec2 uv;
layout(location = 2) in vec4 tint;
layout(location = 3) in vec4 values;
layout(location = 4) in vec2 stand;

uniform vec3 viewX;
uniform vec3 viewY;
uniform float sightLow;
uniform float artPixel;

noperspective out vec2 spriteUv;
flat out vec4 spriteTint;
noperspective out vec4 spriteValues;
flat out vec4 spriteFacts;
flat out vec2 spriteStanding;
flat out vec3 spriteNote;
noperspective out vec2 place;

void main()
{
    spriteUv = uv;
    spriteTint = tint;
    spriteValues = spriteFacts = values;
    spriteStanding = stand;
    place = position;
    gl_Position = vec4(dot(viewX, vec3(position, 1.0)), dot(viewY, vec3(position, 1.0)), 0.0, 1.0);

    // The foot in art pixels, as two bytes; things may stand up to 1024 below the view.
    float foot = floor(clamp((stand.x - sightLow) / artPixel + 1024.0, 0.0, 65535.0));
    spriteNote = vec3(floor(foot / 256.0) / 255.0, mod(foot, 256.0) / 255.0, stand.y);
}
