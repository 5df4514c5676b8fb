vec4 Shade(vec4 look) { return look; }
