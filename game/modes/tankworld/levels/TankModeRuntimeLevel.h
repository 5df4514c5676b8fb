#pragma once
#include <optional>

#include "runtime/math/Vector.h"
#include "runtime/object/Component.h"

class EnemySpawnPoint;
class EnemySpawnTrigger;
class TankModeLevelData;
struct EnemySettings;
namespace Logic::Global::GameMode {
class PlayerRespawnPoint;
}
namespace QuickTerrain2D {
class QuickTerrain;
}

// The edge of the view does not pass it.
class CameraBound : public Component {
 public:
  bool IsRight = false;
  FIELDS(CameraBound, Component, IsRight)
};

// Stands on the root of a level's template, and knows the places in it that matter.
class TankModeRuntimeLevel : public Component {
 public:
  using RespawnPoints = std::vector<Ref<Logic::Global::GameMode::PlayerRespawnPoint>>;

  Ref<QuickTerrain2D::QuickTerrain> Terrain;
  Ref<SceneObject> BossGeneratePoint, BossAutoStopPoint;
  std::vector<Ref<EnemySpawnTrigger>> EnemySpawnTriggers;  // from left to right
  RespawnPoints PlayerRespawnPoints;
  Ref<TankModeLevelData> LevelData;
  float LevelLength = 350;
  FIELDS(TankModeRuntimeLevel, Component, Terrain, BossGeneratePoint, BossAutoStopPoint, EnemySpawnTriggers,
         PlayerRespawnPoints, LevelData, LevelLength)

  int AmountEnemies() const;
  // Only the distance along x counts.
  std::optional<Vector2> GetNearestRespawnPoint(float x, float y, float maxDistance) const;
  // How far the middle of the view may go; endless without a CameraBound.
  float GetCameraBound(bool isRight) const;

  // While it is laid out
  void OnLevelGenerated(Ref<TankModeLevelData> data) { LevelData = data; }
  void SetEnemySpawnTriggers(std::vector<Ref<EnemySpawnTrigger>> list) { EnemySpawnTriggers = std::move(list); }
  void SetPlayerRespawnPoints(RespawnPoints list) { PlayerRespawnPoints = std::move(list); }
  void SetLevelLength(float length) { LevelLength = length; }

  // For levels that are built in play
  void CopySpawnTrigger(Vector3 place);  // the first one
  EnemySpawnPoint& CreateEnemySpawnPoint(const EnemySettings& enemy, Vector2 place);
  void CreateBossPoints(Vector3 autoStop, Vector3 generate);

 private:
  SceneObject& CreatePoint(const std::string& name, Vector3 place);
};
