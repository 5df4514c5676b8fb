// Seen through hot air: in wavering bands, and the colour of sand.
uniform vec4 _EdgeDistortionValue;  // 0 to 0.5

vec4 Shade(vec4 look) {
  float heat = 2.0 * _EdgeDistortionValue.x;
  float band = 0.5 + 0.5 * sin(spot.y * 4.0 + 2.0 * sin(spot.x * 0.9 + time * 5.0) - time * 6.0);
  return vec4(mix(look.rgb, vec3(1.0, 0.88, 0.6) * look.a, heat), look.a) * (1.0 - heat * band);
}
