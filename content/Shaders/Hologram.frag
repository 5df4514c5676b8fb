// A ghost: pale green light that one sees through, with lines running up it.
vec4 Shade(vec4 look) {
  float light = dot(look.rgb, vec3(0.3, 0.55, 0.15));
  float lines = 0.8 + 0.2 * sin(gl_FragCoord.y * 0.7 - time * 9.0);
  return vec4(vec3(0.15, 0.6, 0.6) * look.a + vec3(0.8, 0.6, 0.6) * light, look.a) * 0.62 * lines;
}
