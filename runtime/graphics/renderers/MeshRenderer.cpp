/*
 * Draws a mesh of corners and triangles, and keeps its bounds and its vertices in the world until
 * the pose, the colour or the shape changes.
 */
#include "runtime/graphics/renderers/MeshRenderer.h"

#include "runtime/graphics/Sprite.h"

Rect MeshRenderer::Bounds() const {
  return bounds.For(transform, [&](const Matrix& toWorld) {
    std::vector<Vector3> places;
    places.reserve(corners.size());
    for (const Corner& corner : corners) places.push_back(toWorld * corner.place);
    return BoundsOf(places);
  });
}

const std::vector<Vertex>& MeshRenderer::Vertices() const {
  const Matrix& toWorld = transform.ToWorld();
  uint32_t pose = transform.Pose();
  // Pose 0 never counts as drawn, and Forget sets it, so a new shape is worked out again even
  // where the object stands still.
  if (pose != 0 && pose == drawnPose && color == drawnColor) return vertices;
  vertices.clear();
  vertices.reserve(corners.size());
  for (const Corner& corner : corners)
    vertices.push_back({toWorld * corner.place, corner.texture, PackColor(corner.color * color)});
  drawnPose = pose;
  drawnColor = color;
  return vertices;
}

void MeshRenderer::Draw(DrawList& list) const {
  std::vector<uint32_t> indices;
  indices.reserve(triangles.size());
  for (int index : triangles) {
    // With 4 corners the indices 0 to 3 pass. A wrong one throws before anything reaches the list,
    // instead of pointing past the vertices.
    if (index < 0 || index >= static_cast<int>(corners.size()))
      throw std::out_of_range(Name() + ": a triangle names a corner that the mesh lacks");
    indices.push_back(static_cast<uint32_t>(index));
  }
  list.Add(Style(sprite ? sprite->PictureFor(list.pixelsPerUnit / Sprite::PixelsPerUnit, true).texture : nullptr),
           Vertices(), indices);
}
