// Something is being pressed through: a swelling runs down the picture in rings of light and shade.
uniform vec4 _EdgeCompressionValue;  // 0 at rest, -10 at the hardest

vec4 Shade(vec4 look) {
  float force = clamp(-_EdgeCompressionValue.x / 10.0, 0.0, 1.0);
  float rings = sin(spot.y * 5.0 + force * 14.0);
  vec3 strained = look.rgb * (1.0 + 0.55 * rings) + vec3(0.35, 0.2, 0.05) * look.a * max(rings, 0.0);
  return vec4(mix(look.rgb, min(strained, vec3(look.a)), force), look.a);
}
