// A thing of the lit world that gleams, also in the dark. The light is nearly white: a colour of its own would look like an illness.
void main()
{
    vec4 own = texture(picture, spriteUv) * spriteTint;
    float strength = max(max(spriteFacts.r, spriteFacts.g), spriteFacts.b);
    vec3 gleam = mix(vec3(strength), spriteFacts.rgb, 0.12) * 0.22;
    show(own.a < 0.5 ? own : vec4(own.rgb + gleam, 254.0 / 255.0));
}
