// The scene under the lights of the night. Where they pile up, it is only a little brighter than by day.
uniform sampler2D _LightsTex;
uniform vec4 _MultiplicativeFactor;

vec4 Shade(vec4 look) {
  vec3 light = texture(_LightsTex, uv).rgb * _MultiplicativeFactor.x;
  vec3 glare = max(light - 1.0, 0.0);
  return vec4(look.rgb * min(light, 1.0) + glare * 0.22, 1.0);
}
