/*
 * Moves the cruiser round a cycle: it glides in from the right, is handed to the grid controller,
 * later climbs away, passes along the top of the screen and glides in again. The legs are tweens
 * held in moveTween, each starting the next step from its OnEnd, so killing one without a
 * successor halts the cycle. The state set here tells CheckSpawnUnit when to rest the weapons, and
 * flyIntoSpace marks the departure.
 */
#include "game/abilities/shields/EnemyProtectingShield.h"
#include "game/combat/part/WeaponPart.h"
#include "game/enemies/bosses/air/EnemyBossLightCruiser.h"
#include "game/enemies/modules/UniversalWeaponBase.h"
#include "game/enemies/modules/pathfind/FlyOnGridController.h"
#include "game/level/LevelView.h"
#include "runtime/graphics/Camera.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/physics/joints/HingeJoint.h"

namespace Logic::Weapon {

void EnemyBossLightCruiser::StartFlying(Vector3, float) {
  weaponShield->Activate(false);
  GlideIn(1.4f);
}

// fromShare is a share of the view's width, with 1 at the right edge: 1.4 starts the glide 0.4 of
// a width outside it, and the glide ends at 0.7, at mid-height.
void EnemyBossLightCruiser::GlideIn(float fromShare) {
  state = State::FLY_INSIDE_SCREEN;
  StateEngineParticle(false);
  SetEngineRotation(true, maxAngleEnginePart);
  transform.SetAngle(0);
  transform.SetPosition(LevelView::ToWorld({fromShare, 0.5f}));
  moveTween = MoveXTo(transform, LevelView::ToWorld({0.7f, 0.5f}).x, durationFly).Owner(this).OnEnd([this] {
    // The grid controller takes over only when the glide is done, so the two never move the ship
    // at once.
    flyOnGridController->EnableFly();
    flyOnGridController->StartFlying();
  });
}

void EnemyBossLightCruiser::FlyIntoSpace() {
  flyOnGridController->StopFly();
  // While this is set, ContinueFly leaves the grid flight alone; otherwise it could resume in the
  // middle of the departure.
  flyIntoSpace = true;
  moveTween.Kill();
  // The goal is the midpoint between the ship and (0.7, 0.7): from (0.7, 0.5) it rises to (0.7,
  // 0.6).
  Vector2 halfway = (Vector2(transform.Position()) + LevelView::ToWorld({0.7f, 0.7f})) / 2;
  moveTween = MoveTo(transform, halfway, 1).Ease(Ease::Linear).Owner(this).OnEnd([this] { Climb(); });
}

void EnemyBossLightCruiser::Climb() {
  StateEngineParticle(true);
  SetEngineRotation(false, minAngleEnginePart);
  // FaceAlong turns the same transform during the climb, so a tilt still running would work
  // against it.
  tiltTween.Kill();
  // A 4:3 screen has an aspect of 1.333, which rounds to 133, while 16:9 gives 178. Rounding
  // avoids an exact comparison of floats.
  bool isTablet = std::lround(Camera::Main()->Aspect() * 100) == 133;
  Vector2 turn = LevelView::ToWorld(isTablet ? Vector2{0.3f, 1} : Vector2{0.2f, 0.8f});
  // The turn point only bends the path and is not itself visited: from (0.7, 0.6) with a turn at
  // (0.2, 0.8), the first point is (0.45, 0.7).
  std::vector<Vector3> way{(Vector2(transform.Position()) + turn) / 2, LevelView::ToWorld({0, 1.7f})};
  moveTween = MoveAlong(transform, PathShape::Smooth, way, durationFly)
                  .Ease(Ease::Linear)
                  .FaceAlong(180)
                  .Owner(this)
                  .OnEnd([this] { FlyOnTopScreen(); });
}

void EnemyBossLightCruiser::FlyOnTopScreen() {
  // Fireballs are held back for the whole pass; OnFrame reads this flag before starting them.
  isCanShootFireball = flyIntoSpace = false;
  StateEngineParticle(true);
  SetEngineRotation(false, minAngleEnginePart);
  state = State::FLY_ON_TOP_SCREEN;
  transform.SetAngle(0);
  transform.SetPosition(LevelView::ToWorld({1.3f, 1.1f}));
  moveTween = MoveXTo(transform, LevelView::ToWorld({-0.3f, 1.1f}).x, durationFlyOnTopScreen).Owner(this).OnEnd([this] {
    FlyIntoScreen();
  });
  StartSpawners(false);
}

void EnemyBossLightCruiser::FlyIntoScreen() {
  isSpawnUnit = flyIntoSpace = false;
  isCanShootFireball = true;
  SetMotorCoversForSpawnUnit(200);
  GlideIn(1.3f);
  StartChargeMainGun();
  // The main gun is left out because ChargeMainGun times its shot, and the spawners because
  // StartSpawners sets their mode first.
  for (const Ref<UniversalWeaponBase>& module : listOfWeapons)
    if (module->universalWeaponName != "SpawnUnit" && module->universalWeaponName != "MainGun")
      module->StartWeaponShooting(module->isFastShoot);
  StartModules("Slider");
  for (const Ref<UniversalWeaponBase>& gun : Modules("MachineGun")) gun->SetWeaponRecharged(false);
}

void EnemyBossLightCruiser::ContinueFly() {
  if (!isDestroyed && !flyIntoSpace) flyOnGridController->UnPauseFlying();
}

// Its first shot, and its first reinforced one, are fired from heights of their own.
void EnemyBossLightCruiser::FlySettings() {
  std::pair offsets{topCellOffset, bottomCellOffset};
  // The very first call takes its own offsets, even in stage 3. isFirstForceShoot is only read
  // here; ChargeMainGun sets it later in the same charge, so this must run before that.
  if (!std::exchange(isFirstShoot, true))
    offsets = {overideTopCellOffset, overrideBottomCellOffset};
  else if (stage == Stages::Stage3 && !isFirstForceShoot)
    offsets = {overideTopCellOffsetForFirstForceShoot, overrideBottomCellOffsetForFirstForceShoot};
  flyOnGridController->Initialize({static_cast<int>(unitSize.x), static_cast<int>(unitSize.y)}, towerCellOffset,
                                  rightSideCellOffset, offsets.first, offsets.second);
}

void EnemyBossLightCruiser::SetEngineRotation(bool isLoop, float angle) {
  // The looping rotation has no end of its own and would go on turning the engine against the new
  // tween.
  rotateTween.Kill();
  rotateTween = RotateTo(enginePart->transform, angle, durationRotate);
  if (isLoop) rotateTween.Loops(Tween::Endless, Tween::BackAndForth);
}

void EnemyBossLightCruiser::StateEngineParticle(bool isForsage) {
  (isForsage ? engineParticle : engineForsageParticle)->Stop();
  (isForsage ? engineForsageParticle : engineParticle)->Play();
}

void EnemyBossLightCruiser::SetMotorCoversForSpawnUnit(float motorSpeed) {
  for (const Ref<HingeJoint>& cover : coversForSpawnUnit) cover->motor = {motorSpeed, 100000};
}

void EnemyBossLightCruiser::TiltTo(float angle, float seconds) {
  tiltTween.Kill();
  tiltTween = RotateTo(transform, angle, seconds);
}

}  // namespace Logic::Weapon
