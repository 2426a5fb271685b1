// Two tables of colours and the colours as they are, mixed into one table for grade_colors.
uniform sampler2D from;
uniform sampler2D to;
uniform vec2 shares;                // of the two tables

void main()
{
    ivec2 at = ivec2(gl_FragCoord.xy);
    vec3 plain = vec3(float(at.x & 15), float(at.y), float(at.x >> 4)) / 15.0;
    color = vec4(plain * (1.0 - shares.x - shares.y) + texelFetch(from, at, 0).rgb * shares.x + texelFetch(to, at, 0).rgb * shares.y, 1.0);
}
