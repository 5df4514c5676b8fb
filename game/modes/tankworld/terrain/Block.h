#pragma once
#include <map>

#include "game/core/math/BoundingBox.h"
#include "game/modes/tankworld/terrain/noise/Noise.h"
#include "runtime/object/SceneObject.h"

class AchievementBlockConstructionDestroy;

namespace QuickTerrain2D {

class GeneratedMesh;

// One piece of the ground, with its meshes and all that stands on it below it.
class Block : public Component {
 public:
  std::vector<Vector3> points;              // the ground line, in its own space
  float left_handle = 0, right_handle = 0;  // where its ends lie in the noise
  std::vector<Ref<GeneratedMesh>> meshes;
  int index = 0;  // 0 at the start, negative left of it
  Ref<Block> left, right;
  Noise noise;                           // that it ends with
  std::optional<Noise> secondary_noise;  // that it begins with, when it fades
  bool custom = false;
  std::string CustomBlockName;
  float left_height = 0, right_height = 0;
  std::vector<Ref<SceneObject>> Obstacles;
  std::shared_ptr<AchievementBlockConstructionDestroy> AchievementCheck;
  BoundingBox ObstacleBounds;
  bool hasProps = true;
  std::vector<Vector2> outline;  // of its first polygon collider, in its own space
  FIELDS(Block, Component, points, left_handle, right_handle, meshes, index, left, right, noise, secondary_noise,
         custom, CustomBlockName, left_height, right_height, Obstacles, hasProps, outline)

  float width() const { return points.back().x - points.front().x; }
  bool height_overridden() const { return custom && left_height != right_height; }
  float get_handle(bool rightOne) const { return rightOne ? right_handle : left_handle; }
  float get_height(bool rightOne) const { return rightOne ? right_height : left_height; }
  // From where it stands now, for endless stages are moved after they are built.
  std::vector<Vector2> PolygonColliderWorldPoints() const;

  Ref<GeneratedMesh> get_mesh(const std::string& mesh_name) const;
  Ref<GeneratedMesh> GetCachedMesh(const std::string& meshName);
  float left_seam(const std::string& mesh_name) const;
  float right_seam(const std::string& mesh_name) const;

  // Stands an object on the ground, at a placement from 0 (the left end) to 1.
  void place_object(float placement, Ref<SceneObject> obj, bool align_to_normal);
  // Around the solid obstacles that are still on the block and not above this height.
  void MeasureObstacles(float top);

 private:
  struct Footing {
    float height, angle;
  };
  Footing FootingOnOutline(float placement) const;
  Footing FootingOnNoise(float placement) const;

  std::map<std::string, Ref<GeneratedMesh>> cachedMeshes;
};

}  // namespace QuickTerrain2D
