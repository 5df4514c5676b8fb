/*
 * Builds one strip of a block, such as its road or a layer above or below the line, as an object
 * with mesh, texture and collider. The line becomes an outline that runs along the top and back
 * along the bottom, so corner k of n lies opposite corner n - 1 - k, and all the code here relies
 * on that. A road may also reshape the end of the neighbour's strip, so that the two meet without
 * a gap. The texture position at both ends is kept for the next block to continue from.
 */
#include "game/modes/tankworld/terrain/mesh/MeshGenerator.h"

#include "game/modes/tankworld/terrain/Block.h"
#include "game/modes/tankworld/terrain/mesh/RendererSettings.h"
#include "runtime/graphics/Sprite.h"
#include "runtime/graphics/renderers/MeshRenderer.h"
#include "runtime/physics/Body.h"

namespace QuickTerrain2D {

namespace {
// The mesh must be new, since corners and triangles are appended. With six corners, i = 1 gives
// the triangles 3 4 1 and 2 3 1, which fill the quad with 1 and 2 above and 4 and 3 below.
void ShapeAsStrip(MeshRenderer& mesh, const std::vector<Vector3>& outline) {
  for (Vector3 place : outline) mesh.Reshape().push_back({place, {}, {}});
  int count = static_cast<int>(outline.size());
  for (int i = count / 2 - 1; i >= 0; i--)
    mesh.triangles.insert(mesh.triangles.end(), {count - 2 - i, count - 1 - i, i, i + 1, count - 2 - i, i});
}

void MoveEndOfStrip(GeneratedMesh& strip, bool rightEnd, Vector3 upper, Vector3 lower) {
  std::vector<MeshRenderer::Corner>& corners = strip.MeshFilter()->Reshape();
  size_t end = rightEnd ? corners.size() / 2 - 1 : 0;
  corners[end].place = upper;
  corners[corners.size() - 1 - end].place = lower;
  // The collider was made from the old corners and would otherwise keep the old end.
  strip.build_collider();
}
}  // namespace

Ref<GeneratedMesh> MeshGenerator::build_mesh(const std::vector<Vector3>& line, Vector3 o, Ref<Block> fix_block,
                                             Ref<GeneratedMesh> fix_mesh, bool right,
                                             const RendererSettings& rendererSettings) const {
  SceneObject& strip = SceneObject::Create(name);
  strip.SetTag(tag);
  strip.SetLayer(layer);
  strip.transform.SetLocalPosition(offset);

  MeshRenderer& mesh = strip.Add<MeshRenderer>();
  ShapeAsStrip(mesh, type == MeshType::road ? rope(line, o, fix_block, fix_mesh, right) : UprightStrip(line));
  // A block built to the right goes on from the right seam of its neighbour, one built to the left
  // from the left seam. Without a neighbour the path starts at 0.
  if (type == MeshType::road || (type == MeshType::basic && mapping == Mapping::path))
    MapAlongPath(mesh, !fix_mesh ? 0 : right ? fix_mesh->right_seam : fix_mesh->left_seam, right);
  else
    MapByProjection(mesh, o);
  mesh.material = material;
  if (material && !material->pictures.empty()) mesh.sprite = material->pictures.front().sprite;
  mesh.sortingLayer = rendererSettings.SortingLayerName;
  // A strip further back is drawn earlier: order 10 with an offset z of 2 gives 8.
  mesh.order = rendererSettings.SortingOrder - RoundToInt(offset.z);

  // Comes after the mesh renderer, which build_collider looks up on the same object.
  GeneratedMesh& made = strip.Add<GeneratedMesh>();
  made.collider_type = collider_type;
  made.collider_material = collider_material;
  if (collider_type != GeneratedMesh::ColliderType::none) strip.Add<Body>().SetKind(BodyKind::Static);
  made.build_collider();
  // Read only after mapping. Corner line.size() - 1 is the right end of the upper edge.
  made.left_seam = mesh.Corners().front().texture.x;
  made.right_seam = mesh.Corners()[line.size() - 1].texture.x;
  return made;
}

std::vector<Vector3> MeshGenerator::UprightStrip(const std::vector<Vector3>& line) const {
  std::vector<Vector3> outline(line.size() * 2);
  for (size_t k = 0; k < line.size(); k++) {
    // With a gap of 1 and a thickness of 2, a top strip fills the space from 1 to 3 above the
    // line. The other types hang from the line itself.
    outline[k] = type == MeshType::top ? Vector3(line[k].x, line[k].y + gap + thickness) : line[k];
    outline[outline.size() - 1 - k] = {line[k].x, type == MeshType::top ? line[k].y + gap : line[k].y - thickness};
  }
  return outline;
}

// Its ends drop straight down, unless one meets the neighbour's strip: then both get the same slanted end.
std::vector<Vector3> MeshGenerator::rope(const std::vector<Vector3>& line, Vector3 o, Ref<Block> fix_block,
                                         Ref<GeneratedMesh> fix_mesh, bool right) const {
  std::vector<Vector3> outline = UprightStrip(line);
  auto under = [&](size_t k) -> Vector3& { return outline[outline.size() - 1 - k]; };
  size_t last = line.size() - 1;
  // The two ends are left out, since each lacks a neighbour on one side.
  for (size_t k = 1; k < last; k++) under(k) = rope_vertex(line[k], line[k - 1], line[k + 1], thickness);
  if (!fix_block || !fix_mesh) return outline;

  // Brings the neighbour's points into this block's space. A neighbour at x = 20 seen from 40
  // gives -20, so its last point at 20 lands on 0, where this block begins.
  Vector3 d = fix_block->transform.Position() - o;
  const std::vector<Vector3>& fixed = fix_block->points;
  size_t end = right ? 0 : last;
  if (!should_be_connected(line[end], (right ? fixed.back() : fixed.front()) + d)) return outline;
  // The direction is taken across the joint, from the neighbour's last point but one to this
  // line's second, so both lines need at least two points.
  under(end) = right ? rope_vertex(line[end], fixed[fixed.size() - 2] + d, line[1], thickness)
                     : rope_vertex(line[end], line[last - 1], fixed[1] + d, thickness);
  // Taking d off again returns the shared end to the neighbour's own space.
  MoveEndOfStrip(*fix_mesh, right, line[end] - d, under(end) - d);
  return outline;
}

// Goes d to the right of the way from left to right, which is straight down on level ground. For a
// direction of (0.6, 0.8) and d = 5 the vertex moves by (4, -3).
Vector3 MeshGenerator::rope_vertex(Vector3 v, Vector3 left, Vector3 right, float d) {
  Vector2 way = Vector2(right - left).Normalized();
  return {v.x + way.y * d, v.y - way.x * d, v.z};
}

// Whole repeats are taken off, so that the numbers stay small far from the start.
void MeshGenerator::MapByProjection(MeshRenderer& mesh, Vector3 o) const {
  // With tiles of 10 and a first corner at 205, 20 repeats go and the texture starts at 0.5.
  // Taking off only whole ones keeps the picture continuous across blocks.
  float repeats = std::trunc((o.x + mesh.Corners().front().place.x) / tile_size);
  for (MeshRenderer::Corner& corner : mesh.Reshape())
    corner.texture = {(o.x + corner.place.x) / tile_size - repeats, (o.y + corner.place.y) / tile_size};
}

void MeshGenerator::MapAlongPath(MeshRenderer& mesh, float seam, bool right) const {
  std::vector<MeshRenderer::Corner>& corners = mesh.Reshape();
  int count = static_cast<int>(corners.size()) / 2, step = right ? 1 : -1, first = right ? 0 : count - 1;
  // The fraction is enough, since the picture repeats: a seam of 7.25 starts at 0.25.
  float u = seam - std::trunc(seam);
  for (int i = first; i >= 0 && i < count; i += step) {
    // Follows the length of the upper edge, so slopes do not stretch the picture: 5 units on tiles
    // of 10 add 0.5, or take it off when going left.
    if (i != first) u += static_cast<float>(step) * Distance(corners[i - step].place, corners[i].place) / tile_size;
    corners[i].texture = {u, 1};
    corners[2 * count - 1 - i].texture = {u, 0};
  }
}

}  // namespace QuickTerrain2D
