// Light: it only ever makes brighter what lies behind it.
vec4 Shade(vec4 look) { return vec4(look.rgb, 0.0); }
