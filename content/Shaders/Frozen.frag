// Ice: the drawing in cold blues, cut into facets, with a gleam that passes now and then.
vec2 Scatter(vec2 cell) { return fract(sin(vec2(dot(cell, vec2(12.9, 78.2)), dot(cell, vec2(39.3, 11.1)))) * 437.5); }

// How bright the facet at this place is, and how far its edge.
vec2 Facet(vec2 place) {
  float nearest = 9.0, second = 9.0, bright = 0.0;
  for (int i = 0; i < 9; i++) {
    vec2 cell = floor(place) + vec2(i % 3 - 1, i / 3 - 1);
    vec2 middle = Scatter(cell);
    float away = distance(place, cell + middle);
    second = min(second, max(away, nearest));
    if (away < nearest) bright = middle.x;
    nearest = min(nearest, away);
  }
  return vec2(bright, second - nearest);
}

vec4 Shade(vec4 look) {
  // In units of the world, but fixed to the drawing, so that the ice moves with it.
  mat2 toPixels = inverse(mat2(dFdx(uv), dFdy(uv)) + mat2(1e-9));
  vec2 place = uv * vec2(length(toPixels[0]), length(toPixels[1])) * length(dFdx(spot));
  vec2 facet = Facet(place * vec2(0.8, 0.55));

  float light = dot(look.rgb, vec3(0.3, 0.59, 0.11)) / max(look.a, 0.001);
  float body = smoothstep(0.12, 0.32, light);  // outlines stay dark
  vec3 ice = mix(vec3(0.07, 0.2, 0.42), mix(vec3(0.25, 0.6, 0.9), vec3(0.88, 0.98, 1.0), light), body);
  float crack = 1.0 - smoothstep(0.02, 0.07, facet.y);
  float gleam = 1.0 - smoothstep(0.0, 0.05, abs(fract((spot.x + spot.y) * 0.04 - time * 0.35) - 0.5));
  ice += body * (facet.x * 0.14 + crack * 0.2 + gleam * 0.3);
  return vec4(min(ice, 1.0) * look.a, look.a);
}
