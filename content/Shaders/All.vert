#version 300 es
// Rows of the matrix from the world to the target: where its axes and its origin go.
uniform vec2 toTarget[4];

layout(location = 0) in vec3 place;
layout(location = 1) in vec2 texturePlace;
layout(location = 2) in vec4 vertexColor;
layout(location = 3) in ivec2 slotAndEdge;

out vec2 uv;
out vec4 color;
flat out int slot;
flat out float edge;

void main() {
  gl_Position = vec4(toTarget[0] * place.x + toTarget[1] * place.y + toTarget[2] * place.z + toTarget[3], 0.0, 1.0);
  uv = texturePlace;
  color = vertexColor;
  slot = slotAndEdge.x;
  edge = float(slotAndEdge.y) / 255.0;
}
