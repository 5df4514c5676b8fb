// Folds of light and shade that the wind drives across a sail or a flag.
uniform vec4 _Distortion, _Speed, _Amplitude;

vec4 Shade(vec4 look) {
  float fold = sin(spot.x * 2.2 + spot.y * 0.7 + time * _Speed.x);
  return vec4(look.rgb * (1.0 - 0.4 * (_Distortion.x + _Amplitude.x) * smoothstep(0.3, 0.6, fold)), look.a);
}
