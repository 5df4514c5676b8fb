// What can't be had: its colours drained, and then tinted.
uniform vec4 _EffectAmount;  // 0 to 1
uniform vec4 _Color;

vec4 Shade(vec4 look) {
  vec3 grey = vec3(dot(look.rgb, vec3(0.3, 0.59, 0.11)));
  return vec4(mix(look.rgb, grey, _EffectAmount.x) * _Color.rgb, look.a) * _Color.a;
}
