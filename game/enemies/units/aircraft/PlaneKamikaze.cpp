/*
 * Flies an enemy plane along a short approach, then into a random tower block, and sets off its
 * explosive when it is destroyed. StartFlying begins the approach, whose end callback runs Dive.
 * Both legs share startMoveTween, so the code that stops the flight has one handle to kill. A
 * tower hit polled in OnFrame and an obstacle hit both go through Crash to WeaponDestroyed, which
 * does its work once per life.
 */
#include "game/enemies/units/aircraft/PlaneKamikaze.h"
#include "game/level/LevelView.h"

#include "game/characters/CharacterBase.h"
#include "game/combat/controller/WeaponController.h"
#include "game/combat/part/WeaponPart.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/enemies/bosses/CollisionDetect.h"
#include "game/enemies/modules/pathfind/FlyOnGridController.h"
#include "game/level/objects/Explosive.h"
#include "game/level/obstacles/ObstaclePart.h"
#include "runtime/animation/Animator.h"
#include "runtime/math/Random.h"
#include "runtime/physics/Body.h"

namespace Logic::Weapon {

void PlaneKamikaze::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                     ::WeaponController& controller) {
  FlyWeaponGeneric::InitializeWeapon(projectileControl, controller);
  if (explosive) explosive->InitExplosive(this, ::GameSide::AI);
}

void PlaneKamikaze::SpawnWeapon() {
  // Cleared first, so that a tower contact noted in the last life does not crash the new plane in
  // OnFrame.
  collisionDetect->ResetDetector();
  isFrozen = false;
  transform.SetLocalAngle(0);  // its last life ended nose down
  FlyWeaponGeneric::SpawnWeapon();
  WeaponController()->transform.SetLocalScale({1, 1, 1});
  // FrozenAllPart and OnProjectileShooted hide these two, so each spawn has to show them again.
  engineFire->SetActive(true);
  rocketContainer->SetActive(true);
  if (explosive) explosive->ResetExplosion();
}

// Both arguments are ignored, as the route comes from posForStartForsage alone.
void PlaneKamikaze::StartFlying(Vector3, float) {
  PlayFlyingSound();
  startMoveTween = FlyThrough(DrawApproach(), durationFlyToForsagePos).OnEnd([this] { Dive(); });
}

// The first point lies 0.2 to 0.4 of the view to the right of the second, and each draws its own
// height. With posForStartForsage at (0.7, 0.8) the plane comes from x 0.9 to 1.1 and ends at x
// 0.7, both at a y between 0.7 and 0.9.
std::vector<Vector3> PlaneKamikaze::DrawApproach() const {
  Random& random = Random::Shared();
  auto at = [&](float x) {
    float y = posForStartForsage.y + random.Range(-0.1f, 0.1f);
    Vector2 place = LevelView::ToWorld({x, y});
    return Vector3{place.x, place.y, transform.Position().z};
  };
  return {at(posForStartForsage.x + random.Range(0.2f, 0.4f)), at(posForStartForsage.x)};
}

// It is drawn with its nose to the left.
Tween PlaneKamikaze::FlyThrough(std::vector<Vector3> points, float seconds) {
  // Two running tweens would both drive the transform.
  startMoveTween.Kill();
  return MoveAlong(transform, PathShape::Smooth, std::move(points), seconds).FaceAlong(180).Owner(this);
}

void PlaneKamikaze::Dive() {
  // The approach tween is the caller here, so its handle is dropped and the Kill in FlyThrough
  // leaves it alone.
  startMoveTween = {};
  StopFlyingSound();
  for (const auto& man : weaponCharacters) man->SetAnimatorBoolParam("IsForsageActive", true);
  const auto& blocks = InfoGameplayController::instance->towerParts;
  if (blocks.empty()) return;
  Ref<SceneObject> target = blocks[Random::Shared().Range(0, static_cast<int>(blocks.size()))];
  // The position is read once, so the dive does not follow a block that moves.
  startMoveTween = FlyThrough({target->transform.Position()}, durationForsage);
  SoundsManager::PlaySound("EnemyPlaneKamikaze_boost");
}

void PlaneKamikaze::OnProjectileShooted(UniversalWeaponBase&, Ref<Projectile::BaseProjectile>, ProjectileType) {
  rocketContainer->SetActive(false);
}

void PlaneKamikaze::OnFrame() {
  FlyWeaponGeneric::OnFrame();
  if (collisionDetect->IsTowerCollisionDetect()) Crash();
}

// Only a frozen engine brings the plane down. Its bodies turn dynamic to fall, and the tween has
// to go or it would keep pulling them along the path.
void PlaneKamikaze::OnPartFrozen(WeaponPart& part) {
  FlyWeaponGeneric::OnPartFrozen(part);
  if (!enginePart->IsFrozen()) return;
  ChangeAllPartsBodyType(BodyKind::Dynamic);
  startMoveTween.Kill();
  StopFlyingSound();
}

void PlaneKamikaze::FrozenAllPart() {
  FlyWeaponGeneric::FrozenAllPart();
  if (!isFlyFrozen) return;  // stopped beyond the view, it would hang there out of reach
  engineFire->SetActive(false);
  startMoveTween.Kill();
}

void PlaneKamikaze::OnBubbleStateChanged(bool state) {
  FlyWeaponGeneric::OnBubbleStateChanged(state);
  startMoveTween.Kill();
}

void PlaneKamikaze::CollisionWithObstacle(Ref<Additional::Obstacle::ObstaclePart> part) {
  if (part) {
    Crash();
    part->PartHit(99999);
  }
  FlyWeaponGeneric::CollisionWithObstacle(part);
}

void PlaneKamikaze::Crash() {
  flyOnGridController->DisableFly();
  WeaponDestroyed();
}

// The order matters: the explosive is detached before the base class takes the plane apart, and
// goes off only after that.
void PlaneKamikaze::WeaponDestroyed() {
  if (isDestroyed) return;
  startMoveTween.Kill();
  if (explosive) explosive->transform.SetParent(nullptr);  // or it would be hidden with the part that carries it
  FlyWeaponGeneric::WeaponDestroyed();
  if (explosive)
    explosive->Explode(true, WeaponDataLoader::instance->GetRamDamage(CatapultName(), CatapultUpgrade()), -1);
  SoundsManager::PlaySound("BigBomb_Explosion");
  if (!weaponCharacters.empty()) weaponCharacters.front()->CharacteKilled();
}

void PlaneKamikaze::OnDisabled() {
  FlyWeaponGeneric::OnDisabled();
  startMoveTween.Kill();
}

}  // namespace Logic::Weapon
