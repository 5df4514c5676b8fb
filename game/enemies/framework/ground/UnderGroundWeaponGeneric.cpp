/*
 * Moves a ground unit along a route below the surface and lets it shoot once the route is done.
 * Spawning marks it as underground and raises the dust. StartUndergroundMoving makes its parts
 * kinematic, waits briefly and then follows the points that the kind supplies. The end of the
 * route makes the parts dynamic again, settles the dust and starts the shooting.
 */
#include "game/enemies/framework/ground/UnderGroundWeaponGeneric.h"

#include "game/core/math/Polyline.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/enemies/units/underground/Burrowing.h"
#include "runtime/graphics/renderers/ParticleSystem.h"

namespace Logic::Weapon {

void UnderGroundWeaponGeneric::SpawnWeapon() {
  GroundWeaponGeneric::SpawnWeapon();
  RaiseDust(true);
  isUnderground = true;
}

void UnderGroundWeaponGeneric::RaiseDust(bool on) {
  for (const Ref<ParticleSystem>& dust : groundParticles) dust->emitting = on;
}

void UnderGroundWeaponGeneric::StartUndergroundMoving() {
  SetAllPartsToKinematic(*this);
  SoundsManager::PlayLoop(undergroundMovingSound, object.Id());
  // A second start replaces the first, so that two routes never pull at the unit together.
  movingTween.Kill();
  movingTween = CallAfter(0.2f, Clock::Game, this, [this] { FollowRoute(); });
}

// The route is asked for only after the wait, so it reflects the state at that moment.
void UnderGroundWeaponGeneric::FollowRoute() {
  std::vector<Vector3> points = GetRoutePoints();
  // Length over speed keeps the pace the same on any route: 60 units at a speed of 20 take 3
  // seconds.
  movingTween = MoveAlong(transform, PathShape::Smooth, points, PolylineLength(points) / undergroundSpeedMoving)
                    .Ease(Ease::Linear)
                    .FaceAlong(turnOnRoute)
                    .OnEnd([this] { OnCompletedUndergroundMoving(); })
                    .Owner(this);
}

void UnderGroundWeaponGeneric::OnPhysicsStep() {
  if (!isUnderground || groundParticles.empty() || !groundParticlesPos) return;
  // The dust follows sideways only. Its height stays 2 above the negative vertical extent: with an
  // extent of 10, at -8.
  groundParticles.front()->transform.SetPosition(
      {groundParticlesPos->Position().x, 2 - InfoGameplayController::instance->VerticalExtend(), 0});
}

void UnderGroundWeaponGeneric::OnCompletedUndergroundMoving() {
  SoundsManager::StopSound("DrillDig", object.Id());
  // Also ends the protection that IsProtectsFtomAnubisRetributionSkill reports, and stops the dust
  // from following.
  isUnderground = false;
  SetAllPartsToDynamic(*this);
  RaiseDust(false);
  StartShooting();
  SoundsManager::StopSound(undergroundMovingSound, object.Id());
  // The driving sound starts only if nothing frozen holds the unit and the game is still on.
  if (!IsAnyPartForMoveFrozen() && !isGameEnded)
    SoundsManager::PlayLoop("CatapultMoving", object.Id(), {.volume = 0.5f});
}

void UnderGroundWeaponGeneric::WeaponDestroyed() {
  // Killed first, or a unit destroyed on its way would still reach the end of the route and start
  // shooting.
  movingTween.Kill();
  GroundWeaponGeneric::WeaponDestroyed();
  SoundsManager::StopAllSoundsByName(undergroundMovingSound);
  SoundsManager::StopSound("CatapultMoving", object.Id());
}

// Taken back to its pool alive, it must not come up there.
void UnderGroundWeaponGeneric::OnDisabled() {
  GroundWeaponGeneric::OnDisabled();
  // While the object itself is still active, the route is left to run on.
  if (object.IsActive()) return;
  movingTween.Kill();
  SoundsManager::StopSound(undergroundMovingSound, object.Id());
  SoundsManager::StopSound("CatapultMoving", object.Id());
}

}  // namespace Logic::Weapon
