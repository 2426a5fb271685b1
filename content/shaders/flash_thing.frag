// Somebody who has just been hit: nothing but light, with an outline of embers.
void main()
{
    vec4 own = texture(picture, spriteUv);
    float light = dot(own.rgb, vec3(0.3, 0.6, 0.1));
    vec3 flash = light < 0.165 ? vec3(0.58, 0.2, 0.26) : light < 0.3 ? vec3(0.98, 0.87, 0.53) : vec3(1.0, 0.98, 0.85);
    show(own.a < 0.5 ? vec4(0.0) : vec4(flash, 254.0 / 255.0) * vec4(1.0, 1.0, 1.0, spriteTint.a));
}
