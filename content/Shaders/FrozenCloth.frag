// Cloth in ice: its folds stand as they stood at the time _Time_T.
uniform vec4 _Distortion, _Speed, _Amplitude, _Time_T;

vec4 Shade(vec4 look) {
  float fold = sin(spot.x * 2.2 + spot.y * 0.7 + _Time_T.x * _Speed.x);
  float light = dot(look.rgb, vec3(0.3, 0.59, 0.11)) / max(look.a, 0.001);
  light *= 1.0 - 0.6 * (_Distortion.x + _Amplitude.x) * smoothstep(0.3, 0.6, fold);
  return vec4(mix(vec3(0.07, 0.25, 0.55), vec3(0.8, 0.96, 1.0), light) * look.a, look.a);
}
