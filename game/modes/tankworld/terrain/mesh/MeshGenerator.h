#pragma once
#include "game/modes/tankworld/terrain/mesh/GeneratedMesh.h"
#include "runtime/object/Tags.h"

class Material;

namespace QuickTerrain2D {

class Block;
struct RendererSettings;

// Makes one strip of every block from the block's ground line: the earth, the road.
struct MeshGenerator {
  // Straight down from the line, floating above it, or of even thickness along it.
  INNER_ENUM(MeshType, basic = 0, top = 1, road = 2)
  // The drawing stands still in the world, or runs along the line.
  INNER_ENUM(Mapping, projection = 0, path = 1)

  Mapping mapping = Mapping::projection;
  std::string name = "unnamed";
  MeshType type = MeshType::basic;
  Ref<Material> material;  // its first picture is the strip's drawing
  GeneratedMesh::ColliderType collider_type = GeneratedMesh::ColliderType::none;
  std::optional<ColliderMaterial> collider_material;
  TagName tag{"Untagged"};
  int layer = 0;
  Vector3 offset;       // in the block; each unit of z draws it one step further back
  float tile_size = 1;  // units after which the drawing repeats
  float thickness = 1;
  float gap = 10;  // between the line and a top strip
  RECORD(mapping, name, type, material, collider_type, collider_material, tag, layer, offset, tile_size, thickness, gap)

  // For a block that will stand at o, to the right or left of the fixed one.
  Ref<GeneratedMesh> build_mesh(const std::vector<Vector3>& line, Vector3 o, Ref<Block> fix_block,
                                Ref<GeneratedMesh> fix_mesh, bool right,
                                const RendererSettings& rendererSettings) const;

  // At distance d below v, square to the way from left to right.
  static Vector3 rope_vertex(Vector3 v, Vector3 left, Vector3 right, float d);
  static bool should_be_connected(Vector3 p0, Vector3 p1) { return (p1 - p0).SquaredLength() < 0.001f; }

 private:
  std::vector<Vector3> UprightStrip(const std::vector<Vector3>& line) const;
  std::vector<Vector3> rope(const std::vector<Vector3>& line, Vector3 o, Ref<Block> fix_block,
                            Ref<GeneratedMesh> fix_mesh, bool right) const;
  void MapByProjection(MeshRenderer& mesh, Vector3 o) const;
  void MapAlongPath(MeshRenderer& mesh, float seam, bool right) const;
};

}  // namespace QuickTerrain2D
