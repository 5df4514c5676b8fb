// Shows only the upper share of a sprite; what lies below keeps the alpha that is given.
uniform vec4 _ClipDown;
uniform vec4 _Alpha;

vec4 Shade(vec4 look) { return uv.y < 1.0 - _ClipDown.x ? look * _Alpha.x : look; }
