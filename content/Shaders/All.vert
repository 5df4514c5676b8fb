#version 300 es
// Rows of the matrix from the world to the target: where its axes and its origin go.
uniform vec2 toTarget[4];
uniform vec4 _MainTex_ST;  // how often the texture repeats, and how far it is moved

layout(location = 0) in vec3 place;
layout(location = 1) in vec2 texturePlace;
layout(location = 2) in vec4 vertexColor;
layout(location = 3) in ivec2 slotAndEdge;

out vec2 uv;
out vec2 spot;
out vec4 color;
flat out int slot;
flat out float edge;

void main() {
  gl_Position = vec4(toTarget[0] * place.x + toTarget[1] * place.y + toTarget[2] * place.z + toTarget[3], 0.0, 1.0);
  uv = texturePlace * _MainTex_ST.xy + _MainTex_ST.zw;
  spot = place.xy;
  color = vertexColor;
  slot = slotAndEdge.x;
  edge = float(slotAndEdge.y) / 255.0;
}
