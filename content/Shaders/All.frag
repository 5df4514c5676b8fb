#version 300 es
precision highp float;
precision highp int;

uniform sampler2D pictures[8];
uniform float time;        // of the game, in seconds
uniform float leastAlpha;  // what is clearer is not there at all: for masks

in vec2 uv;
in vec2 spot;  // in the world
in vec4 color;
flat in int slot;
flat in float edge;
out vec4 result;

// What a shader's own file says.
vec4 Shade(vec4 look);

// The distances of letters change by one over so much of their texture's width.
const float distanceScale = 1024.0 / 16.0;

vec4 Picture() {
  // Taken before the branches: within them the card may not know how fast the place changes.
  vec2 across = dFdx(uv), up = dFdy(uv);
  switch (slot) {
    case 0: return textureGrad(pictures[0], uv, across, up);
    case 1: return textureGrad(pictures[1], uv, across, up);
    case 2: return textureGrad(pictures[2], uv, across, up);
    case 3: return textureGrad(pictures[3], uv, across, up);
    case 4: return textureGrad(pictures[4], uv, across, up);
    case 5: return textureGrad(pictures[5], uv, across, up);
    case 6: return textureGrad(pictures[6], uv, across, up);
    case 7: return textureGrad(pictures[7], uv, across, up);
    default: return vec4(1.0);
  }
}

void main() {
  vec4 picture = Picture();
  if (edge > 0.0) {
    float pixel = 0.5 * (length(dFdx(uv)) + length(dFdy(uv))) * distanceScale;
    picture = vec4(clamp((picture.r - edge) / pixel + 0.5, 0.0, 1.0));
  }
  result = Shade(picture * vec4(color.rgb * color.a, color.a));
  if (result.a < leastAlpha) discard;
}
