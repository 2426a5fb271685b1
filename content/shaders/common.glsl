#version 330
// What every shader of sprites can read, and how it shows its colour.
noperspective in vec2 spriteUv;
flat in vec4 spriteTint;
noperspective in vec4 spriteValues;
flat in vec4 spriteFacts;       // the same, where they are one for the whole sprite
flat in vec2 spriteStanding;    // the height on the screen where it stands; 0 lies flat, 0.5 stands, 1 shines
flat in vec3 spriteNote;        // the same for the light
noperspective in vec2 place;    // in the world

uniform sampler2D picture;
uniform float time;
uniform float sightLow;         // the view's lower edge in the world
uniform float artPixel;         // world units

// How much there is of wind, water, fog and soft light; a weak device has less.
#ifndef EFFECTS
#define EFFECTS vec4(1.0)
#endif

layout(location = 0) out vec4 color;
layout(location = 1) out vec4 note;

// From 0 to 1, another for each whole place. Made of whole numbers, so that all graphics cards agree.
float chance(vec2 at)
{
    uint mixed = uint(int(at.x)) * 374761393u + uint(int(at.y)) * 668265263u;
    mixed = (mixed ^ (mixed >> 13)) * 1274126177u;
    mixed = (mixed ^ (mixed >> 15)) * 2246822519u;
    return float((mixed ^ (mixed >> 16)) & 0xffffu) / 65535.0;
}

// The same for every place, rolling softly from one whole place to the next.
float hills(vec2 at)
{
    vec2 cell = floor(at), way = fract(at);
    way *= way * (3.0 - 2.0 * way);
    return mix(mix(chance(cell), chance(cell + vec2(1, 0)), way.x), mix(chance(cell + vec2(0, 1)), chance(cell + vec2(1, 1)), way.x), way.y);
}

// Shows a colour, and leaves the light a note of where the pixel's thing stands. What is half seen leaves none.
void show(vec4 shown)
{
    color = shown;
    bool shines = abs(shown.a - 254.0 / 255.0) < 0.002;     // the sprites' mark for flames and lit windows
    note = vec4(spriteNote.xy, shines ? 1.0 : spriteNote.z, step(0.5, shown.a));
}

// Where a noted pixel's thing stands, in the world; what lies flat is where it is seen.
float footOf(vec4 noted, float seenAt)
{
    return noted.b < 0.25 ? seenAt : (noted.r * 65280.0 + noted.g * 255.0 - 1024.0) * artPixel + sightLow;
}

// Grain as large as the art's own pixels, new twelve times a second; it shows most in the middle tones.
vec3 grained(vec3 seen, float intensity)
{
    float moment = floor(time * 12.0);
    vec2 from = floor(vec2(chance(vec2(moment, 1.0)), chance(vec2(moment, 2.0))) * 4096.0);
    float grain = chance(gl_FragCoord.xy + from) - 0.5;
    float grey = dot(seen, vec3(0.3, 0.6, 0.1));
    return seen + grain * intensity * (0.4 + 2.4 * grey * (1.0 - grey));
}
