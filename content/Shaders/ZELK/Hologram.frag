// What is not really there: clear turquoise light with glowing outlines, in rising lines.
vec4 Shade(vec4 look) {
  float light = dot(look.rgb, vec3(0.3, 0.59, 0.11)) / max(look.a, 0.001);
  float outline = 1.0 - smoothstep(0.12, 0.32, light);
  float lines = 0.5 + 0.5 * sin(spot.y * 14.0 - time * 7.0);
  float sweep = 1.0 - smoothstep(0.0, 0.08, abs(fract(spot.y * 0.08 - time * 0.4) - 0.5));
  vec3 glow = mix(mix(vec3(0.0, 0.45, 0.8), vec3(0.2, 0.95, 1.0), light), vec3(0.8, 1.0, 1.0), max(outline, sweep * 0.6));
  float alpha = look.a * mix(0.45 + 0.25 * lines, 0.9, outline) * (0.94 + 0.06 * sin(time * 31.0));
  return vec4(glow * alpha, alpha * 0.9);
}
