#pragma once
#include <optional>

#include "game/data/records/endless/ChanceSettings.h"
#include "game/modes/tankworld/levels/EnemySettings.h"
#include "runtime/math/Vector.h"

class EnemyWeaponController;
class LandscapeChunk;
class SceneObject;
class TankModeLevelData;
class Transform;

// Draws the enemies of a level whose ground is laid out, and gives each a spawn point on a free spot of its chunk.
class TankModeEnemiesGenerator {
 public:
  static constexpr float c_YOffsetFromGroundToIsland = 11;
  static constexpr float c_YSpaceFromGroundToMaxSpawnPoint = 12;

  TankModeEnemiesGenerator(Ref<TankModeLevelData> data, Ref<SceneObject> parent);

  void Generate(int levelId);
  std::vector<EnemySettings> GetEnemyList(int levelId) const;  // empty when no unit fits
  static void NormalizeChances(std::vector<ChanceSettings>& chances) { ::NormalizeChances(chances); }
  void AddBossToChunk(const EnemySettings& enemy);

  void SpawnEnemiesPreview();
  void ClearEnemiesContainer();

  // When the area is full, the ground around it is tried. If that is full too, it is logged and there is no place.
  std::optional<Vector3> GetEnemySpawnPosition(const EnemySettings& enemy, const LandscapeChunk& chunk,
                                               const LandscapeChunk* nextChunk) const;
  static std::optional<Vector3> GetSpawnPosition(const SceneObject& level, const EnemySettings& settings, float areaMin,
                                                 float areaMax);
  static Vector2 GetPositionInsideVisibleArea(const SceneObject& level, float areaMin, float areaMax);
  static bool CheckSpawnPlace(const SceneObject& level, Ref<EnemyWeaponController> controller, float x, float y);

 private:
  static Vector2 BesideBuildings(const SceneObject& level, Ref<EnemyWeaponController> controller, Vector2 spot,
                                 float leftmost);
  void DealToChunks(std::vector<EnemySettings> queue);
  void MakeSpawnPoint(const EnemySettings& enemy, Vector3 place);

  Ref<TankModeLevelData> data;
  Ref<Transform> enemiesContainer;
  Ref<SceneObject> parent;
};
