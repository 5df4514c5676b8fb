/*
 * Chooses a target, solves the shot and handles the loaded projectile. SelectTargetEnemy sets
 * targetTransform, and CalculateAttackAngle turns it into shootAngle and shootForce, or drops it.
 * SpawnProjectile fills spawnedProjectiles; LaunchProjectile empties it and starts the recharge.
 * InitializeWeaponControl and SetupUsedProjectiles must come before any shot, for they supply the
 * view's corners, the angle limits and the projectile to copy. A null targetTransform means that a
 * new target has to be chosen.
 */
#include "game/player/tower/specials/TowerSpecialControlBase.h"

#include "game/characters/CharacterBase.h"
#include "game/characters/CharacterPart.h"
#include "game/combat/part/BossPart.h"
#include "game/combat/part/PartReactions.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/events/EventManager.h"
#include "game/data/inventory/ProjectileController.h"
#include "game/enemies/bosses/stages/BossFiveStages.h"
#include "game/enemies/bosses/stages/BossStage.h"
#include "game/enemies/framework/IFlyingWeapon.h"
#include "game/enemies/framework/IGroundWeapon.h"
#include "game/player/tower/specials/TowerSpecialWeapon.h"
#include "game/player/tower/weapons/TowerGunnery.h"
#include "game/player/tower/weapons/TowerWeaponPart.h"
#include "runtime/graphics/Camera.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/joints/HingeJoint.h"

namespace Logic::Towers {

namespace {

constexpr int trackLayer = 20;

// The answer picks the range of launch angles and decides whether a target is dropped on leaving
// the view. A null enemy counts as not mobile.
bool IsMobile(Ref<Logic::Weapon::WeaponGeneric> enemy) {
  return enemy && (enemy->Get<IGroundWeapon>() || enemy->Get<IFlyingWeapon>() ||
                   PartReactions::IsKindOf(*enemy, {"EnemySkeleton"}));
}

}  // namespace

void TowerSpecialControlBase::OnEnabled() { EventManager::gameEnded.Add(this, &Self::OnGameEnded); }

void TowerSpecialControlBase::OnDisabled() { EventManager::gameEnded.Remove(this, &Self::OnGameEnded); }

void TowerSpecialControlBase::InitializeWeaponControl(TowerSpecialWeapon& weapon) {
  mainWeapon = weapon;
  // The corners are read once, so a later move of the camera does not shift the bounds.
  bottomLeft = Camera::Main()->ViewportToWorld({0, 0});
  topRight = Camera::Main()->ViewportToWorld({1, 1});
  Ref<HingeJoint> hinge = weaponLauncher ? weaponLauncher->Get<HingeJoint>() : nullptr;
  // Without a hinge there are no limits to compare with, so the angle test is switched off.
  if (!hinge) includeAnglesToCalculation = false;
  if (!includeAnglesToCalculation) return;
  minAimingAngle = hinge->limits.lower;
  maxAimingAngle = hinge->limits.upper;
}

void TowerSpecialControlBase::SetupUsedProjectiles(ProjectileType type) {
  usedType = type;
  spawnedProjectiles = nullptr;
  projectileTemplate =
      type == ProjectileType::None ? nullptr : Global::ProjectileController::instance->GetPrefabByType(type);
}

void TowerSpecialControlBase::SetShootSettings(float accuracy, float speed) {
  hitChance = accuracy;
  shootSpeedMultiplier = speed;
}

void TowerSpecialControlBase::StopWeaponShooting() {
  // A projectile still loaded is let go with the last computed force, which has to happen before
  // the weapon forgets its state.
  if (spawnedProjectiles) FreeLoadedProjectile(true);
  ForgetTarget();
  isRecharged = false;
}

void TowerSpecialControlBase::CloseSlot() const { EventManager::deactivateTowerSpecial(mainWeapon->specialSlotIndex); }

void TowerSpecialControlBase::RechargeWeapon(bool firstLaunch) {
  // The multiplier stretches this pause but not firstShootDelay: a drawn pause of 2 with a
  // multiplier of 1.5 lasts 3 seconds.
  float pause = Random::Shared().Range(minRechargeTime, maxRechargeTime) * shootSpeedMultiplier;
  // An inactive object starts no routine, and isRecharged then stays as it is.
  if (object.IsActive()) StartRoutine(RechargeItself(firstLaunch ? firstShootDelay : pause));
}

Routine TowerSpecialControlBase::RechargeItself(float pause) {
  co_await RealSeconds(pause);
  isRecharged = true;
}

void TowerSpecialControlBase::ForgetTarget() {
  targetTransform = nullptr;
  shootingPrepared = targetIsMoving = false;
  currentShootOnTarget = 0;
}

void TowerSpecialControlBase::SelectTargetEnemy() {
  // Every branch below that finds nothing fit leaves the target null, and the caller can try
  // again.
  ForgetTarget();
  Ref<Logic::Weapon::WeaponGeneric> enemy = Gunnery::AnyEnemy();
  if (!enemy) return;
  targetIsMoving = IsMobile(enemy);
  // This comes before the test of the parts because a boss picks its own living part. He counts as
  // moving whatever IsMobile said.
  if (auto boss = enemy->Get<Logic::Weapon::BossFiveStages>()) {
    if (Ref<WeaponPart> part = boss->GetAnyAlivePart()) targetTransform = part->transform;
    targetIsMoving = true;
  } else if (!enemy->weaponParts.empty() && enemy->IsAnyPartActive()) {
    Ref<WeaponPart> part = Gunnery::AnyOf(enemy->weaponParts);
    // One part is picked, and if it is unfit no other is tried in this call.
    if (part && part->object.Layer() != trackLayer && !part->IsDestroyed()) targetTransform = part->transform;
  } else if (auto member = Gunnery::AnyOf(Gunnery::CrewOf(*enemy)); member && !member->IsKilled()) {
    targetTransform = member->partList.at(0)->transform;
  }
}

void TowerSpecialControlBase::CalculateAttackAngle() {
  Random& chance = Random::Shared();
  Vector2 from = projectilePosition->Position(), to = targetTransform->Position();
  // Moving targets get the flatter shot. With a depression of 10, a resting one gets an angle from
  // -3 to -1.
  shootAngle = (targetIsMoving ? chance.Range(2.0f, 4.0f) : chance.Range(7.0f, 9.0f)) - Gunnery::Depression(from, to);
  float mass =
      projectileScaleFactor * static_cast<float>(projectileTemplate->Get<Projectile::BaseProjectile>()->defaultMass);
  float weight = projectileTemplate->Get<Body>()->GravityScale();
  shootForce = std::min(Gunnery::LaunchSpeed(from, to, shootAngle) * weight * mass, maxShootForce);
  // Its bay lies low: such a flat shot would end in the rock that bears its target, or in that of another island.
  float lobForce = std::sqrt(weight) * mass;
  if (Gunnery::IsBarred(from, shootAngle, Distance(from, to))) {
    // The quotient is the highest speed that the force limit allows. With a weight of 4 and a mass
    // of 10, lobForce is 20, and a limit of 550 allows a speed of 27.5.
    shootAngle = Gunnery::LobAngle(from, to, maxShootForce / lobForce);
    shootForce = std::min(Gunnery::LaunchSpeed(from, to, shootAngle) * lobForce, maxShootForce);
  }
  if (chance.Value() > hitChance) {
    // The error shrinks with horizontal distance: 10 degrees at 20 units, 5 degrees at 75. It goes
    // up or down at random.
    float miss = 10 - 5 * (std::fabs(to.x - from.x) - 20) / 55;
    shootAngle += chance.Value() > 0.5f ? miss : -miss;
  }
  // The test follows the deliberate miss, so a miss can itself push the angle past a limit and
  // cost the weapon its target.
  if (includeAnglesToCalculation && (shootAngle < minAimingAngle || shootAngle > maxAimingAngle))
    targetTransform = nullptr;
  else
    shootingPrepared = true;
}

// A mirrored view has its corners the other way round.
bool TowerSpecialControlBase::CheckTargetInBounds() const {
  Vector2 at = targetTransform->Position();
  return at.y >= bottomLeft.y && at.y <= topRight.y && at.x >= std::min(bottomLeft.x, topRight.x) &&
         at.x <= std::max(bottomLeft.x, topRight.x);
}

bool TowerSpecialControlBase::CheckTargetIsAlive() const {
  if (!targetTransform || !targetTransform->object.IsActive()) return false;
  // A destroyed part normally ends the target, but a boss's part stays valid for as long as the
  // boss himself is not destroyed.
  if (auto part = targetTransform->Get<WeaponPart>(); part && part->WeaponBase())
    return !part->WeaponBase()->IsDestroyed() &&
           (!part->IsDestroyed() || part->WeaponBase()->Get<Logic::Weapon::BossFiveStages>());
  auto limb = targetTransform->Get<Character::CharacterPart>();
  // A target that is neither a weapon part nor a limb counts as alive while its object is active.
  return !limb || !(limb->CharacterController()->IsKilled() || limb->CharacterController()->IsEscaping());
}

bool TowerSpecialControlBase::CheckWeaponRotation() const {
  // The difference is taken round the circle, so 359.6 and 0.2 are 0.6 apart. Without a launcher
  // the answer is false.
  return weaponLauncher && std::fabs(DeltaAngle(weaponLauncher->transform.LocalAngle(), shootAngle)) < 1;
}

void TowerSpecialControlBase::MakeProjectile(Ref<Global::LevelProjectileControll> control) {
  spawnedProjectiles = Copy(projectileTemplate, projectilePosition->Position(), {}, projectilePosition)
                           ->Get<Projectile::BaseProjectile>();
  spawnedProjectiles->InitProjectileInPool(control);
  spawnedProjectiles->SpawnProjectileAtCatapult(GameSide::Player1, projectilePosition, projectileScaleFactor);
  spawnedProjectiles->SetAsAdditional();
  Gunnery::LetPassDefences(spawnedProjectiles->object);
  spawnedProjectiles->isMarkedForDestruction = true;
  spawnedProjectiles->DamageMultiplierSpecial = projectileDamageMultiplier;
}

void TowerSpecialControlBase::SpawnProjectile() {
  MakeProjectile(nullptr);
  // The call is virtual, so a derived weapon's own launch runs when the time is up.
  CallAfter(timeBeforeLaunch * shootSpeedMultiplier, Clock::Game, this, [this] { LaunchProjectile(); });
  mainWeapon->InitProjectile(*spawnedProjectiles);
}

void TowerSpecialControlBase::LaunchProjectile() {
  // The qualified name skips overrides, so a derived weapon that must react to the release has to
  // do so in its own LaunchProjectile.
  TowerSpecialControlBase::FreeLoadedProjectile(true);
  isRecharged = false;
  // With a maximum of 2, the first shot keeps the target and waits firstShootDelay; the second
  // drops it and waits the random pause. shootingPrepared stays set between them, so an aimed
  // weapon reuses the angle and force.
  if (++currentShootOnTarget >= maxShootOnTarget) targetTransform = nullptr;
  RechargeWeapon(currentShootOnTarget < maxShootOnTarget);
}

void TowerSpecialControlBase::FreeLoadedProjectile(bool saveVelocity) {
  // The reference is cleared before firing, so a repeated call finds nothing to release.
  if (auto loaded = std::exchange(spawnedProjectiles, nullptr))
    Gunnery::FireAhead(*loaded, saveVelocity ? shootForce : 0);
}

}  // namespace Logic::Towers
