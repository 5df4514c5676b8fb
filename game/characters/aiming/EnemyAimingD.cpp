/*
 * Drives the repeating shot of an enemy archer as a chain of routines. PrepareNextShoot waits out
 * the pause, FindAngleAndPower solves the arc, Rotate draws the bow, and LaunchingArrow sends the
 * arrow and calls PrepareNextShoot again. Each stage asks anew whether he is killed, frozen or in
 * a forced animation, since that may change during the waits. The routine handles let a new round
 * or his death cut off a stage that is still pending.
 */
#include "game/characters/aiming/EnemyAimingD.h"

#include "game/characters/CharacterBase.h"
#include "game/combat/contacts/ProjectileContactsDetector.h"
#include "game/combat/controller/WeaponController.h"
#include "game/core/events/EventManager.h"
#include "game/core/util/CoroutineExtensions.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "game/level/LevelProjectileControll.h"
#include "runtime/graphics/renderers/LineRenderer.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"

namespace Logic::Character {

void EnemyAimingD::InitializeControl(CharacterBase& character, Ref<Weapon::WeaponGeneric> weapon) {
  TakeUpBow(character);
  bowstring->order = -1080;
  bowstring->sortingLayer = "CatapultPart";
  weaponGeneric = weapon;
}

// Added and removed in pairs, so that a disabled archer no longer hears of the game's end.
void EnemyAimingD::OnEnabled() { EventManager::gameEnded.Add(this, &EnemyAimingD::GameEnded); }
void EnemyAimingD::OnDisabled() { EventManager::gameEnded.Remove(this, &EnemyAimingD::GameEnded); }
void EnemyAimingD::GameEnded(bool) { R_arm_spr_rnd->SetEnabled(true); }

void EnemyAimingD::PrepareNextShoot() {
  if (characterControl->IsKilled() || characterControl->IsPlayingForcedAnim()) return;
  shooted = false;
  // Drawn before the check for frost, so that the pause already runs while he is frozen.
  time_between_shots = PauseBeforeShot(DrawShotDelay());
  if (characterControl->IsFrozen()) return;
  state = StateArcher::FINF_ANGLE_AND_POWER;
  delaying.Stop();  // a clip that is played again after a dance must not start a second cycle
  delaying = StartRoutine(FindAngleAndPowerDelay(time_between_shots));
}

// The waits follow one another: the camera is asked only once the recharge is over, and the target
// is picked last, from the stickmen present by then.
Routine EnemyAimingD::FindAngleAndPowerDelay(float delay) {
  co_await Seconds(delay);
  co_await WhileRecharging();
  co_await Until([this] { return IsWeaponInsideCameraView(); });
  FindAngleAndPower();
}

void EnemyAimingD::FindAngleAndPower() {
  if (characterControl->IsKilled()) return;
  Reset_R_arm_part();
  std::optional<Vector2> target = PickPlayerTarget();
  // Without a target the round ends here; another PrepareNextShoot has to begin the next one.
  if (!target) return;
  SetLine(transform.Position(), *target + Vector2{2, 0});
  if (!shooted) angle = DrawAngle();
  // The flight lasts at least one second: a squared time of 0.4, or a negative one for a target
  // out of reach, becomes 1.
  Solve(std::max(SquaredFlightTime(), 1.0f));
  startTime = Time::game;
  state = StateArcher::ROTATE;
  rotating.Stop();
  rotating = StartRoutine(Rotate());
}

// Draws the bow and hands the shot to a routine of its own, so the way back can begin without
// waiting for it. That second movement needs a fresh startTime, and runs only if the recharge
// animation is wanted.
Routine EnemyAimingD::Rotate() {
  co_await WhileForced();
  co_await MoveBow(false);
  if (!shooted && !characterControl->IsFrozen()) {
    co_await WhileForced();
    Shoot(0.01f);
  }
  if (!IsRechargeAnimationPlaying) co_return;
  startTime = Time::game;
  co_await MoveBow(true);
  co_await WhileForced();
  characterControl->WeaponShooted();
}

void EnemyAimingD::Shoot(float delay) {
  state = StateArcher::LAUNCHING_ARROW;
  launching = StartRoutine(LaunchingArrowDelay(delay));
}

Routine EnemyAimingD::LaunchingArrowDelay(float delay) {
  co_await Seconds(delay);
  co_await WhileFrozen();
  LaunchingArrow();
}

// The visible arrow is hidden and the projectile starts from its place. Multipliers and
// initializers are applied before the projectile is shot. If there is no projectile, the round is
// still finished and the next one prepared.
void EnemyAimingD::LaunchingArrow() {
  if (characterControl->IsKilled() || characterControl->IsPlayingForcedAnim()) return;
  arrow->SetActive(false);
  if (Ref<Projectile::BaseProjectile> projectile = NextArrow()) {
    projectile->InitProjectileInPool(nullptr);
    projectile->SpawnProjectileAtCatapult(characterControl->GameSide(), arrow->transform, 1.25f);
    Vector2 impulse = LaunchImpulse(GetPowerOffset());
    InitializeProjectile(*projectile);
    projectile->Shoot(impulse, true);
  }
  FinishShot();
  PrepareNextShoot();
}

Ref<Projectile::BaseProjectile> EnemyAimingD::NextArrow() const {
  if (projectileTemplate) {
    auto own = Copy(projectileTemplate->object, arrow->transform.Position(), arrow->transform.Rotation())
                   ->Get<Projectile::BaseProjectile>();
    own->isMarkedForDestruction = true;  // no pool will take it back
    return own;
  }
  Ref<Global::LevelProjectileControll> pools = weaponGeneric->LevelProjectileControl();
  if (!pools) return nullptr;
  return pools->GetSpecialProjectileFromAiPool(weaponGeneric->WeaponController()->GetWeaponName(),
                                               ProjectileType::ArrowStickman);
}

// His own multiplier and his unit's are multiplied: 1 and 1.5 give 1.5. The product is stored
// under this archer's id, and a product of 1 is not stored at all.
void EnemyAimingD::InitializeProjectile(Projectile::BaseProjectile& projectile) {
  float multiplier = damageMultipliers.Multiplier();
  if (ExtraValuesCollection* ofWeapon = weaponGeneric ? weaponGeneric->DamageMultipliers() : nullptr)
    multiplier *= ofWeapon->Multiplier();
  if (multiplier != 1) projectile.ContactsDetector->damagesData->AllDamageMultipliers.Set(Id(), multiplier);
  for (const Ref<IInitializator>& initializator : GetAll<IInitializator>()) initializator->Init(projectile.object);
}

// A frozen archer keeps bow and arrow in his hands. Otherwise each falls after its own random
// delay, so they seldom drop together.
void EnemyAimingD::KillEnemy() {
  if (characterControl->IsKilled()) delaying.Stop();
  launching.Stop();
  LoosenForearm();
  if (characterControl->IsFrozen()) return;
  state = StateArcher::RELEASE_ARROW;
  releasingBow = InvokeDelayed(this, ReleaseDelay(), [this] { ReleaseBow(); });
  releasingArrow = InvokeDelayed(this, ReleaseDelay(), [this] { DropArrow(arrow); });
}

}  // namespace Logic::Character
