/*
 * Passes the life of a part on to its debris pieces: they are bound to it at the start, released
 * when it breaks and destroyed along with it. Releasing and destroying skip pieces that are
 * already gone.
 */
#include "game/level/obstacles/ObstaclePartDebris.h"

#include "game/level/obstacles/ObstaclePart.h"
#include "game/level/obstacles/ObstaclePartDebrisParticle.h"

namespace Logic::Additional::Obstacle {

void ObstaclePartDebris::InitializeDebris(Ref<ObstaclePart> part) {
  basePart = part;
  for (const auto& piece : partDebrisParticles) piece->InitializeParticle(this);
}

void ObstaclePartDebris::ActivateDebris() {
  for (const auto& piece : partDebrisParticles)
    if (piece) piece->ActivateParticle();
}

void ObstaclePartDebris::DestroyParticles() {
  for (const auto& piece : partDebrisParticles)
    if (piece) Destroy(Ref<SceneObject>(piece->object));
}

}  // namespace Logic::Additional::Obstacle
