#version 330
// What every shader of sprites can read, and how it shows its colour.
in vec2 spriteUv;
in vec4 spriteTint;
in vec4 spriteValues;
in vec2 spriteStanding;         // the height on the screen where it stands; 0 lies flat, 0.5 stands, 1 shines
in vec2 place;                  // in the world

uniform sampler2D picture;
uniform float time;
uniform float sightLow;         // the view's lower edge in the world
uniform float artPixel;         // world units

layout(location = 0) out vec4 color;
layout(location = 1) out vec4 standing;

const float footShift = 1024.0; // art pixels below the view at which things may stand

// Shows a colour, and leaves the light a note of where the pixel's thing stands. What is half seen leaves none.
void show(vec4 shown)
{
    color = shown;
    float foot = clamp((spriteStanding.x - sightLow) / artPixel + footShift, 0.0, 65535.0);
    bool shines = abs(shown.a * 255.0 - 254.0) < 0.5;       // the sprites' mark for flames and lit windows
    standing = vec4(floor(foot / 256.0) / 255.0, mod(floor(foot), 256.0) / 255.0, shines ? 1.0 : spriteStanding.y, shown.a > 0.5 ? 1.0 : 0.0);
}

// Where a noted pixel's thing stands, in the world; what lies flat is where it is seen.
float footOf(vec4 noted, float seenAt)
{
    return noted.b < 0.25 ? seenAt : (noted.r * 65280.0 + noted.g * 255.0 - footShift) * artPixel + sightLow;
}
