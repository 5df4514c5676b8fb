// Covers its shape without changing a colour.
vec4 Shade(vec4 look) { return vec4(0.0); }
