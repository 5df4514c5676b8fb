/*
 * Runs an archer who fires a volley of explosive arrows. A cycle begins in CharacterReady or
 * OneShoot, waits out a delay, picks a target, draws the bow, launches from the nocked arrows and
 * queues the next cycle itself. Clips and code take turns: the animator is off while routines pose
 * the arms and on while he recharges. isShootingProcess tells a battery whether a shot is under
 * way, so giving up a shot has to clear it.
 */
#include "game/characters/aiming/EnemyArcherDoubleArrow.h"

#include "game/characters/aiming/SoldierGear.h"
#include "game/characters/clothes/CharacterClothes.h"
#include "game/combat/controller/WeaponController.h"
#include "game/core/events/EventManager.h"
#include "game/core/util/CoroutineExtensions.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "game/level/LevelProjectileControll.h"
#include "game/projectiles/arrows/StickmanProjectileArrowExplosive.h"
#include "runtime/animation/Animator.h"
#include "runtime/graphics/renderers/LineRenderer.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"

namespace Logic::Character {

// The health bonus is stored here and added by ResetCharacter, so it counts from the next reset.
// It is 0 without clothes or on any side but the AI's.
void EnemyArcherDoubleArrow::SetUpgradeState(int upgrade) {
  archerUpgrade = upgrade;
  hpIncrement = gameSide == ::GameSide::AI && clothes ? clothes->EquipEnemyArcherClothes(upgrade) : 0;
}

// The rest scales and the quiver's place are noted before the base class sets him up. While
// poolPreparings is on, a ResetCharacter does not mark him active, so OnFrame leaves an archer
// alone who is merely prepared.
void EnemyArcherDoubleArrow::InitCharacter(Weapon::WeaponGeneric& weapon) {
  initClothesFlip.clear();
  for (const Ref<Transform>& piece : clothesForFlip) initClothesFlip.push_back(piece->LocalScale());
  initQuiverPosition = quiverObject->transform.LocalPosition();
  poolPreparings = true;
  CharacterBase::InitCharacter(weapon);
  animatorController->Set("Prepare", true);
  InitializeControl(*this);
  poolPreparings = isArcherActive = false;
  weaponGeneric = weapon;
}

void EnemyArcherDoubleArrow::InitializeControl(CharacterBase& character) {
  TakeUpBow(character);
  if (Ref<SpriteRenderer> wood = bowstring->Get<SpriteRenderer>()) bowstring->order = wood->order;
}

// Readies him for another life. The health bonus goes on after the base reset. The clothes get
// their scales back by index, so clothesForFlip must not have grown since InitCharacter.
void EnemyArcherDoubleArrow::ResetCharacter() {
  if (!poolPreparings) isArcherActive = true;
  ResetShhoting();
  SoldierGear::PutBack(*this, arrows, quiverObject);
  animatorController->Set("Recharge", false);
  animatorController->Set("Prepare", true);
  if (animatorController->State() == "archer_old_sitting_to_idle") animatorController->Play("", 0, 0.0f);
  animatorController->SetEnabled(true);
  isShootingProcess = false;
  CharacterBase::ResetCharacter();
  stickmanHP += hpIncrement;
  SoldierGear::ResetClothes(*this);
  for (size_t i = 0; i < clothesForFlip.size(); i++)
    clothesForFlip[i]->SetLocalScale({initClothesFlip[i].x, initClothesFlip[i].y, 0});
  quiverObject->transform.SetLocalPosition({initQuiverPosition.x, initQuiverPosition.y, 0});
}

// Negates the x scale, so a second call turns him back: 1.2 becomes -1.2, then 1.2 again. The
// quiver keeps its z, the others get 0.
void EnemyArcherDoubleArrow::FlipArcherAndClothe() {
  auto mirror = [](Transform& what, float z) { what.SetLocalScale({-what.LocalScale().x, what.LocalScale().y, z}); };
  mirror(quiverObject->transform, quiverObject->transform.LocalScale().z);
  mirror(transform, 0);
  for (const Ref<Transform>& piece : clothesForFlip) mirror(*piece, 0);
}

void EnemyArcherDoubleArrow::OnEnabled() {
  CharacterBase::OnEnabled();
  EventManager::gameEnded.Add(this, &EnemyArcherDoubleArrow::GameEnded);
}

void EnemyArcherDoubleArrow::OnDisabled() {
  CharacterBase::OnDisabled();
  EventManager::gameEnded.Remove(this, &EnemyArcherDoubleArrow::GameEnded);
}

void EnemyArcherDoubleArrow::GameEnded(bool) { R_arm_spr_rnd->SetEnabled(true); }

void EnemyArcherDoubleArrow::CharacterReady() {
  if (!IsWeaponInBubble() && isAutomaticShooting) BeginCycle();
}

// The flag goes up before the delay, so a battery that looks at once already sees him busy. A
// refused call leaves it as it was.
void EnemyArcherDoubleArrow::OneShoot(float delay) {
  if (IsWeaponInBubble() || !object.IsActive()) return;
  isShootingProcess = true;
  StartRoutine(OneShootAfter(delay));
}

Routine EnemyArcherDoubleArrow::OneShootAfter(float delay) {
  co_await Seconds(delay);
  co_await WhileForced();
  co_await WhileInBubble();
  // A frozen archer forfeits the shot rather than keep the battery waiting.
  if (isFrozen)
    isShootingProcess = false;
  else
    BeginCycle();
}

Routine EnemyArcherDoubleArrow::WhileInBubble() {
  co_await While([this] { return IsWeaponInBubble(); });
}

void EnemyArcherDoubleArrow::BeginCycle() {
  // Must be off before he aims: WhileRecharging holds him back as long as the animator is enabled.
  animatorController->SetEnabled(false);
  animatorController->Set("Prepare", false);
  PrepareNextShoot();
}

void EnemyArcherDoubleArrow::PrepareNextShoot() {
  if (isKilled) return;
  // The first shot of a life comes without delay. CharacteKilled sets the flag again for the next
  // life.
  time_between_shots = std::exchange(isFirstShoot, false) ? 0 : Simplified(DrawShotDelay());
  if (isFrozen) {
    isShootingProcess = false;
    return;
  }
  state = StateArcher::FINF_ANGLE_AND_POWER;
  delaying.Stop();  // that of the last volley may still wait for his clip
  delaying = StartRoutine(FindAngleAndPowerDelay(time_between_shots));
}

// A dance sets his clips going. Before a volley none of them ends, and his battery would wait for ever.
Routine EnemyArcherDoubleArrow::FindAngleAndPowerDelay(float delay) {
  co_await Seconds(delay);
  if (isShootingProcess) {
    co_await WhileForced();
    animatorController->SetEnabled(false);
  }
  co_await WhileRecharging();
  FindAngleAndPower();
}

void EnemyArcherDoubleArrow::FindAngleAndPower() {
  std::optional<Vector2> target = isKilled ? std::nullopt : PickPlayerTarget();
  if (!target) {
    isShootingProcess = false;  // or his battery would wait for ever
    return;
  }
  Reset_R_arm_part();
  SetLine(Vector2(transform.Position()) + Vector2{0, OffsetY}, *target + Vector2{2, 0});
  // The correction goes in before SolveWhereReachable, so that the solution is sought for the
  // corrected angle and not for the drawn one.
  angle = (shooted ? angle : DrawAngle()) - angleCorrection;
  SolveWhereReachable();
  startTime = Time::game;
  state = StateArcher::ROTATE;
  // A draw that is stopped here never reaches the line in RotateBow that clears the flag, so it is
  // cleared on its behalf.
  if (rotating) isShootingProcess = false;
  rotating.Stop();
  rotating = StartRoutine(RotateBow());
}

Routine EnemyArcherDoubleArrow::RotateBow() {
  co_await WhileForced();
  co_await MoveBow(false);
  if (!shooted) {
    co_await WhileForced();
    co_await WhileInBubble();
    Shoot(0.01f);
  }
  isShootingProcess = false;
  if (!IsRechargeAnimationPlaying) co_return;
  // MoveBow measures from startTime. With the old value its share would be 1 at once, and the bow
  // would drop in a single step.
  startTime = Time::game;
  co_await MoveBow(true);
  co_await WhileForced();
  co_await WhileInBubble();
  WeaponShooted();
}

void EnemyArcherDoubleArrow::Shoot(float delay) {
  state = StateArcher::LAUNCHING_ARROW;
  launching.Stop();
  launching = StartRoutine(LaunchingArrowDelay(delay));
}

Routine EnemyArcherDoubleArrow::LaunchingArrowDelay(float delay) {
  co_await Seconds(delay);
  co_await WhileFrozen();
  LaunchingArrow();
}

void EnemyArcherDoubleArrow::LaunchingArrow() {
  if (isKilled || IsPlayingForcedAnim()) return;
  for (const Ref<SceneObject>& nocked : arrows) nocked->SetActive(false);
  // FinishShot has to follow this loop: it sets shooted, and LaunchFrom sends nothing once that is
  // set.
  for (const Ref<SceneObject>& nocked : arrows) LaunchFrom(nocked->transform);
  FinishShot();
  PrepareNextShoot();
}

// The errors of one volley add up, so that its arrows land apart.
void EnemyArcherDoubleArrow::LaunchFrom(Transform& holder) {
  // With a power of 10 and errors of 1 and -0.5, the first arrow flies with 11 and the second with
  // 10.5.
  Vector2 impulse = LaunchImpulse(GetPowerOffset());
  Ref<Global::LevelProjectileControll> pools = weaponGeneric->LevelProjectileControl();
  if (shooted || isFrozen || !pools) return;
  Ref<Projectile::BaseProjectile> projectile = pools->GetSpecialProjectileFromAiPool(
      weaponGeneric->WeaponController()->GetWeaponName(), ProjectileType::ExplosiveArrow);
  if (!projectile) return;
  projectile->SpawnProjectileAtCatapult(gameSide, holder, 1);
  projectile->transform.SetPosition({holder.Position().x, holder.Position().y, 0});
  if (auto* explosive = dynamic_cast<Projectile::StickmanProjectileArrowExplosive*>(projectile.Get()))
    explosive->explosionMultiplier = OverrideProjectileDamageMultiplier;
  projectile->Shoot(impulse, true);
}

void EnemyArcherDoubleArrow::WeaponShooted() {
  if (IsWeaponInBubble()) return;
  animatorController->Set("Recharge", true);
  if (animatorController->State() == "archer_old_charge") animatorController->Play("", 0, 0.0f);
  if (!isKilled) animatorController->SetEnabled(true);
}

// In a battery the animator stays on here. With IsRechargeAnimationPlaying set, the aim that the
// last volley queued then waits in WhileRecharging until OneShoot leads to BeginCycle.
void EnemyArcherDoubleArrow::WeaponLoaded() {
  if (IsWeaponInBubble() || !isAutomaticShooting) return;
  animatorController->SetEnabled(false);
  animatorController->Set("Recharge", false);
}

// His other routines, of frost and fire, go on.
void EnemyArcherDoubleArrow::StopShooting() {
  for (RoutineHandle* routine : {&rotating, &delaying, &launching, &releasingBow, &releasingArrow}) routine->Stop();
  isShootingProcess = false;
  RotateHandsAndBow(0, 0, false);
}

// Stops him once when his weapon is no longer active. isArcherActive is a latch: cleared here, set
// again by ResetCharacter.
void EnemyArcherDoubleArrow::OnFrame() {
  if (!isArcherActive || IsWeaponInBubble() || Time::scale == 0 || isKilled || isEscaping || isFrozen) return;
  if (parentWeapon->IsWeaponActive()) return;
  isArcherActive = false;
  StopShooting();
}

void EnemyArcherDoubleArrow::StandDown() {
  isArcherActive = false;
  if (animatorController) animatorController->SetEnabled(false);
  StopShooting();
}

void EnemyArcherDoubleArrow::CharacteKilled() {
  isFirstShoot = true;
  // Comes before the base call, since RotateHandsAndBow ignores a man who is already killed and
  // could not let the bow down.
  StandDown();
  CharacterBase::CharacteKilled();
}

void EnemyArcherDoubleArrow::CatapultDestroyed(bool isGroundWeapon) {
  StandDown();
  CharacterBase::CatapultDestroyed(isGroundWeapon);
}

void EnemyArcherDoubleArrow::FreeHolder() {
  CharacterBase::FreeHolder();
  SoldierGear::Scatter(*this, arrows, quiverObject);
}

// One who dies frozen keeps hold of bow and arrows, because he returns before their release is
// queued. The handles let StopShooting cancel a release that is still waiting.
void EnemyArcherDoubleArrow::KillEnemy() {
  if (isKilled) delaying.Stop();
  launching.Stop();
  LoosenForearm();
  if (isFrozen) return;
  state = StateArcher::RELEASE_ARROW;
  releasingBow = InvokeDelayed(this, ReleaseDelay(), [this] { ReleaseBow(); });
  releasingArrow = InvokeDelayed(this, ReleaseDelay(), [this] { ReleaseArrow(); });
}

void EnemyArcherDoubleArrow::ReleaseArrow() {
  for (const Ref<SceneObject>& nocked : arrows) {
    if (!nocked) return;
    DropArrow(nocked);
  }
}

}  // namespace Logic::Character
