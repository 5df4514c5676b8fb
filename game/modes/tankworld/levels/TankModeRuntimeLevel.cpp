/*
 * Answers questions about a level that stands in the scene and adds objects to it. The queries
 * look at the objects below the level or at the lists it was given, so they show the state at the
 * moment of the call. New enemy and boss points are put under the level's own transform, where a
 * search such as AmountEnemies finds them.
 */
#include "game/modes/tankworld/levels/TankModeRuntimeLevel.h"
#include "game/modes/tank/spawning/EnemySpawnTrigger.h"

#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/util/Logger.h"
#include "game/modes/tankworld/levels/EnemySpawnPoint.h"
#include "game/modes/tankworld/models/framework/SpawnPoints.h"
#include "runtime/object/Search.h"

int TankModeRuntimeLevel::AmountEnemies() const { return static_cast<int>(GetAllBelow<EnemySpawnPoint>().size()); }

std::optional<Vector2> TankModeRuntimeLevel::GetNearestRespawnPoint(float x, float, float maxDistance) const try {
  auto distance = [x](const auto& point) { return std::fabs(point->transform.Position().x - x); };
  auto nearest = std::ranges::min_element(PlayerRespawnPoints, {}, distance);
  // An empty list yields end, which has to be ruled out before it is dereferenced. A point exactly
  // maxDistance away still counts.
  if (nearest == PlayerRespawnPoints.end() || distance(*nearest) > maxDistance) return std::nullopt;
  return Vector2((*nearest)->transform.Position());
} catch (const std::exception& fault) {
  Dev::Logger::LogException(fault, object);
  return std::nullopt;
}

float TankModeRuntimeLevel::GetCameraBound(bool isRight) const {
  float outwards = isRight ? 1 : -1;
  // With an extent of 12, a right bound at 100 gives 88 and a left one at -5 gives 7.
  for (const Ref<CameraBound>& bound : GetAllBelow<CameraBound>(Inactive::Include))
    if (bound->IsRight == isRight)
      return bound->transform.Position().x - outwards * InfoGameplayController::instance->RawHorizontalExtend();
  return outwards * INFINITY;
}

void TankModeRuntimeLevel::CopySpawnTrigger(Vector3 place) {
  SceneObject& first = EnemySpawnTriggers.at(0)->object;
  // The copy goes to the end, so the list keeps its order only if triggers are added from left to
  // right.
  EnemySpawnTriggers.push_back(Copy(first, place, {}, first.transform.Parent())->Get<EnemySpawnTrigger>());
}

EnemySpawnPoint& TankModeRuntimeLevel::CreateEnemySpawnPoint(const EnemySettings& enemy, Vector2 place) {
  return EnemySpawnPoint::AddTo(CreatePoint(enemy.Data->Name(), place), enemy);
}

void TankModeRuntimeLevel::CreateBossPoints(Vector3 autoStop, Vector3 generate) {
  BossAutoStopPoint = CreatePoint("Boss Auto Stop Point", autoStop);
  BossGeneratePoint = CreatePoint("Boss Generate Point", generate);
}

SceneObject& TankModeRuntimeLevel::CreatePoint(const std::string& name, Vector3 place) {
  SceneObject& point = SceneObject::Create(name, transform);
  point.transform.SetPosition(place);
  return point;
}
