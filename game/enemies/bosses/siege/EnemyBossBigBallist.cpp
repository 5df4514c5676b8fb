/*
 * Runs a boss that shoots a harpoon on a chain at the tower and then pulls itself in. The first
 * order to move launches the harpoon, a tween carries it to the tower, and the wheels start after
 * a pause long enough for it to land. Each frame the coil and its animation follow the distance
 * still to go, and a touch of the tower sets off the explosive. chainObject tells whether a
 * harpoon is out, so a halted boss resumes on the same chain, and DropChain clears it for the next
 * life.
 */
#include "game/enemies/bosses/siege/EnemyBossBigBallist.h"

#include "game/combat/effects/EffectManager.h"
#include "game/combat/part/WeaponPart.h"
#include "game/combat/part/skin/Bowstring.h"
#include "game/core/pools/ObjectPools.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/enemies/bosses/BossEnd.h"
#include "game/enemies/bosses/BossMusic.h"
#include "game/enemies/bosses/CollisionDetect.h"
#include "game/enemies/modules/UniversalWeaponBase.h"
#include "game/level/objects/Explosive.h"
#include "game/level/props/lines/RopeLineRenderer.h"
#include "game/meta/progression/AchievementType.h"
#include "runtime/animation/Animator.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/joints/FixedJoint.h"
#include "runtime/physics/joints/HingeJoint.h"
#include "runtime/physics/joints/WheelJoint.h"

namespace Logic::Weapon {

// Without such a block, the player's edge of the view.
static float TowerBlockX(size_t index) {
  InfoGameplayController& level = *InfoGameplayController::instance;
  // An index past the end and a block that no longer exists both end up as null, so both fall back
  // to the edge.
  Ref<SceneObject> block = index < level.towerParts.size() ? level.towerParts[index] : nullptr;
  return block ? block->transform.Position().x : level.HorizontalExtendLeft();
}

void EnemyBossBigBallist::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                           ::WeaponController& controller) {
  PaceWheels();
  GroundWeaponGeneric::InitializeWeapon(projectileControl, controller);
  if (explosive) explosive->InitExplosive(nullptr, ::GameSide::AI);
}

// A tablet's road is half as long as a phone's: it winches slower there, or nobody could shoot it down in time.
void EnemyBossBigBallist::PaceWheels() const {
  constexpr float phoneView = 80, towerAndItself = 33;
  InfoGameplayController& view = *InfoGameplayController::instance;
  float road = view.HorizontalExtendRight() - view.HorizontalExtendLeft() - towerAndItself;
  float pace = std::min(road / (phoneView - towerAndItself), 1.0f);
  for (const Ref<SceneObject>& wheel : wheels) wheel->Get<WheelJoint>()->motor.speed *= pace;
}

void EnemyBossBigBallist::SpawnWeapon() {
  // Releases the harpoon, which OnHarpoonArrived locked in an earlier life.
  arrow->GetRigidbody()->SetLocks({});
  GroundWeaponGeneric::SpawnWeapon();
  SetDestinationPosition(InfoGameplayController::instance->HorizontalExtendLeft() + movingOffsetFromLeftSide);
  bowstring->InitString(false);
  bowstring->EnableString();
  explosive->ResetExplosion();
  for (const Ref<CollisionDetect>& detector : collisionDetectors) detector->ResetDetector();
}

// The harpoon flies for 1 second and the wheels wait for 2, so the chain is fast before the pull
// begins. After a halt no new harpoon is fired, but the pause applies again. The sound is started
// here as well because StopWeaponMoving silenced it.
void EnemyBossBigBallist::StartWeaponMoving(float movePosition, float) {
  if (!chainObject && !isDestroyed) FireHarpoon();
  delayTween = CallAfter(2, Clock::Real, this, [this, movePosition] {
    if (chainObject && !isDestroyed) PlayDragSound();
    GroundWeaponGeneric::StartWeaponMoving(movePosition, 1);
  });
}

void EnemyBossBigBallist::FireHarpoon() {
  Vector2 start = arrow->transform.Position();
  chainObject = EffectManager::GetRopeEffect(EffectManager::EffectsType::Chain, start);
  RopeLineRenderer& chain = *chainObject->Get<RopeLineRenderer>();
  chain.Initialize(start, chain.segmentLength, chain.ropeSegLen);
  // One end rides on the harpoon and the other on the boss, so the chain spans the gap by itself
  // as either of them moves.
  chain.StartPointProp()->SetParent(arrow->transform);
  chain.EndPointProp()->SetParent(chainSpawnPos->transform);
  chain.EndPointProp()->SetLocalPosition({});

  // The joint holds the harpoon to the boss and would fight the tween, so it goes first. The
  // flight ends 3 units to the right of the block: with the block at -30, at -27.
  arrow->Get<FixedJoint>()->SetEnabled(false);
  moveTween = MoveXTo(arrow->transform, TowerBlockX(1) + 3, 1).Owner(this).OnEnd([this] { OnHarpoonArrived(); });
  SoundsManager::PlaySound("EnemyBigBalista_HarpoonShoot");
}

void EnemyBossBigBallist::OnHarpoonArrived() {
  SoundsManager::PlaySound("EnemyBigBalista_HarpoonHit");
  PlayDragSound();
  // From here the harpoon must stay put while the boss moves towards it, so both axes and the
  // rotation are locked.
  arrow->GetRigidbody()->SetLocks({true, true, true});
}

void EnemyBossBigBallist::StopWeaponMoving() {
  GroundWeaponGeneric::StopWeaponMoving();
  StopDragSound();
}

void EnemyBossBigBallist::PlayDragSound() const {
  // The object's id marks the loop as this boss's own, so that StopDragSound can end this one.
  SoundsManager::PlayLoop("EnemyGroundSnail_balldrag", object.Id(), {.volume = 0.7f});
}

void EnemyBossBigBallist::StopDragSound() const { SoundsManager::StopSound("EnemyGroundSnail_balldrag", object.Id()); }

void EnemyBossBigBallist::OnFrame() {
  GroundWeaponGeneric::OnFrame();
  ChainRollAnim();
  CheckTowerRam();
}

// With the spawn point at 30 and the block at -20, paidOut is 0.5: the coil turns at -50 and the
// animation is set to its middle. As the boss closes in, the coil slows towards 0 and the
// animation nears its end, so it shows the distance and not the time.
void EnemyBossBigBallist::ChainRollAnim() {
  float paidOut = (chainSpawnPos->transform.Position().x - TowerBlockX(0)) / 100;
  coil->Get<HingeJoint>()->motor = {-100 * paidOut, 999};
  if (chainAnim->object.IsActive()) chainAnim->Play(chainAnim->State(), 0, 1 - paidOut);
}

void EnemyBossBigBallist::CheckTowerRam() {
  if (!isDestroyed && BossEnd::HasTouchedTower(collisionDetectors)) DetonateExplosive(true);
}

void EnemyBossBigBallist::DetonateExplosive(bool towerTouched) { BossEnd::Detonate(*this, *explosive, towerTouched); }

void EnemyBossBigBallist::OnProjectileSpawnedAtLauncher(UniversalWeaponBase& module, Ref<Projectile::BaseProjectile>,
                                                        ProjectileType) {
  // The cover is driven one way once a shot lies in the bow and back the other way when it has
  // left; other modules don't move it.
  if (module.universalWeaponName == "Bow") archerCover->motor = {-200, 10000};
}

void EnemyBossBigBallist::OnProjectileShooted(UniversalWeaponBase& module, Ref<Projectile::BaseProjectile>,
                                              ProjectileType) {
  if (module.universalWeaponName == "Bow") archerCover->motor = {200, 10000};
}

void EnemyBossBigBallist::OnPartFrozen(WeaponPart&) {
  auto isStuck = [](const Ref<WeaponPart>& part) { return part->IsFrozen(); };
  // One frozen wheel is enough to halt the boss, and so is a frozen coil, since the chain can't be
  // wound in without it.
  if (std::ranges::any_of(partOfWheels, isStuck) || isStuck(coil->Get<WeaponPart>())) StopWeaponMoving();
}

void EnemyBossBigBallist::WeaponDestroyed() {
  if (isDestroyed) return;
  explosive->transform.SetParent(nullptr);
  GroundWeaponGeneric::WeaponDestroyed();
  DetonateExplosive(false);
  DropChain();
  BossEnd::CountKill(*this, AchievementType::BossBigBallistaKill);
  BossMusic::Stop();
}

void EnemyBossBigBallist::OnDisabled() {
  GroundWeaponGeneric::OnDisabled();
  // Without this, the delayed start could still set a disabled boss rolling.
  delayTween.Kill();
  DropChain();
}

// Safe to call twice, as both destruction and disabling do: the exchange empties chainObject, so
// the chain goes back to the pool once and the next start fires a new harpoon. The tween is
// stopped first, so that no late arrival starts the drag sound again.
void EnemyBossBigBallist::DropChain() {
  moveTween.Kill();
  if (chainObject) ObjectPools::Return(std::exchange(chainObject, nullptr));
  StopDragSound();
}

}  // namespace Logic::Weapon
