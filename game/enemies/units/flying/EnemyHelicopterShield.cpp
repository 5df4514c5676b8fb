/*
 * Runs a shielded helicopter from spawn to destruction. StartWeaponAI lets the gun swivel and
 * fire, while the modules wait until the helicopter is far enough in view. OnFrame drives the gun,
 * that entry check and the test for lost weapons, and the RechargeShield routine works beside it.
 * Hits raise currentHitCount and recharging lowers it, and the count decides whether the shield
 * stands. While it stands, the helicopter and its crew are invulnerable. Once isDestroyed is set,
 * both the frame work and the recharging end.
 */
#include "game/enemies/units/flying/EnemyHelicopterShield.h"

#include "game/abilities/shields/EnemyProtectingShield.h"
#include "game/characters/CharacterBase.h"
#include "game/combat/controller/WeaponController.h"
#include "game/combat/effects/EffectManager.h"
#include "game/combat/part/WeaponPart.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/events/EventManager.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/enemies/modules/UniversalWeaponBase.h"
#include "game/enemies/modules/catapults/UniversalWeaponCatapult.h"
#include "game/enemies/modules/pathfind/FlyOnGridController.h"
#include "game/level/LevelProjectileControll.h"
#include "runtime/animation/Animator.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/math/Random.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/joints/HingeJoint.h"

namespace Logic::Weapon {

static constexpr const char* shieldHelicopterSound = "EnemyBossHelicopter_Fly";

void EnemyHelicopterShield::OnCreated() {
  listOfWeapons = GetAllBelow<UniversalWeapon::UniversalWeaponBase>(Inactive::Include);
  weaponShield->object.SetActive(true);
}

void EnemyHelicopterShield::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                             ::WeaponController& controller) {
  WeaponGeneric::InitializeWeapon(projectileControl, controller);
  for (const auto& module : listOfWeapons) module->InitiazileWeapon(projectileControl, this);
  for (const auto& character : characters) character->InitCharacter(*this);
  weaponShield->InitShield(controller);
  initialPosition = transform.LocalPosition();
  flyOnGridController = Pathfind::FlyOnGridController::FitTo(object, unitSize, flyingSpeed);
}

void EnemyHelicopterShield::SetCatapultName(const std::string& name) {
  ClassicEnemy::SetCatapultName(name);
  for (const auto& module : listOfWeapons) module->weaponName = name;
}

void EnemyHelicopterShield::SetCatapultUpgrade(int level) {
  ClassicEnemy::SetCatapultUpgrade(level);
  for (const auto& module : listOfWeapons) module->SetWeaponUpgrage(level);
}

Ref<WeaponGeneric> EnemyHelicopterShield::GetWeaponGeneric() { return WeaponController()->weapon; }

// Offers the multipliers only if at least one module can make use of them, and null otherwise.
ExtraValuesCollection* EnemyHelicopterShield::InternalDamageMultipliers() {
  auto scalesDamage = [](const auto& module) { return dynamic_cast<IHasDamageMultipliers*>(module.Get()) != nullptr; };
  return std::ranges::any_of(listOfWeapons, scalesDamage) ? &damageMultipliers : nullptr;
}

void EnemyHelicopterShield::SpawnWeapon() {
  damageMultipliers.Clear();
  weaponShield->object.SetActive(true);
  rotorAnim->SetEnabled(true);
  gunFireEffect->SetActive(false);
  currentWeaponCharacters = static_cast<int>(characters.size());
  for (const auto& character : characters) character->ResetCharacter();
  for (const auto& module : listOfWeapons) module->Reset();
  transform.SetLocalPosition(initialPosition);
  isFrozen = isInside = isGunShooting = isGunCanRotation = isGameEnded = false;
  currentHitCount = 0;
  rechargeTimer = 0;
  WeaponGeneric::SpawnWeapon();
  for (const Ref<WeaponPart>& part : weaponParts) part->GetRigidbody()->SetKind(BodyKind::Kinematic);
  // The loop above has made the weapon parts kinematic. A catapult's spoon must be moved by
  // physics, so it is made dynamic afterwards.
  for (const auto& module : listOfWeapons)
    if (auto* catapult = dynamic_cast<UniversalWeapon::UniversalWeaponCatapult*>(module.Get()))
      catapult->weaponSpoon->GetRigidbody()->SetKind(BodyKind::Dynamic);
  SoundsManager::PlayLoop(shieldHelicopterSound, object.Id());
  flyOnGridController->EnableFly();
  ShowCharges();
}

void EnemyHelicopterShield::StartFlying(Vector3, float) {
  // A routine left from an earlier start would add to the same rechargeTimer, and two of them
  // would recharge at twice the speed.
  shieldRecharge.Stop();
  shieldRecharge = StartRoutine(RechargeShield());
  SoundsManager::PlaySound("RechargeShieldActivation");
  RaiseShield();
  flyOnGridController->StartFlying();
}

void EnemyHelicopterShield::OnEnabled() {
  EventManager::gameEnded.Add(this, &Self::GameEnded);
  EventManager::continueLevel.Add(this, &Self::GameContinued);
  WeaponGeneric::OnEnabled();
}

void EnemyHelicopterShield::OnDisabled() {
  EventManager::gameEnded.Remove(this, &Self::GameEnded);
  EventManager::continueLevel.Remove(this, &Self::GameContinued);
  WeaponGeneric::OnDisabled();
  // Without this the tween could go on turning the gun of a disabled helicopter.
  swivel.Kill();
  SoundsManager::StopSound(shieldHelicopterSound, object.Id());
}

void EnemyHelicopterShield::OnFrame() {
  if (!WeaponController() || !IsWeaponActive() || Time::frame == 0 || isDestroyed || isGameEnded) return;
  // With the spoon and the gun both gone, each frame counts off one man, alive or not. A crew of
  // two is used up in two frames, and the helicopter is then destroyed.
  if (!spoonWeapon->IsActive() && !gunWeapon->object.IsActive()) CountOffOne();
  // The count above may just have destroyed it.
  if (isDestroyed) return;
  SwivelGun();
  if (!isInside) CheckEntry();
}

void EnemyHelicopterShield::CountOffOne() {
  if (!isDestroyed && currentWeaponCharacters > 0 && --currentWeaponCharacters == 0) WeaponDestroyed();
}

void EnemyHelicopterShield::CheckEntry() {
  // The line lies 8 units inside the right edge. With the edge at 20 it is at 12, so a part at 12
  // still waits and one at 11.9 starts the modules.
  float line = InfoGameplayController::instance->HorizontalExtendRight() - 8;
  if (partForCheckWeaponCanGetDamage->transform.Position().x >= line) return;
  isInside = true;
  for (const auto& module : listOfWeapons) module->StartWeaponShooting(module->isFastShoot);
}

// Turns the gun to a random angle and starts a volley at the end of the turn. The flag stays down
// during the turn, so only one swivel runs at a time. A gun that is frozen, or a pilot busy with a
// forced animation, leaves the flag up, and the next frame tries again.
void EnemyHelicopterShield::SwivelGun() {
  if (!isGunCanRotation || characters.front()->IsPlayingForcedAnim()) return;
  if (gunWeapon->IsFrozen() || gunWeapon->IsDestroyed()) return;
  isGunCanRotation = false;
  auto angle = static_cast<float>(Random::Shared().Range(-15, 15));
  swivel = RotateTo(gun->transform, angle, gunRateShooting).Owner(this).OnEnd([this] {
    if (gun->object.IsActive()) StartRoutine(Volley());
    // The next swivel may begin while the volley is still firing, so gunRateShooting alone sets
    // the pace between turns.
    isGunCanRotation = true;
  });
}

bool EnemyHelicopterShield::IsGunHeld() const {
  return gunWeapon->IsFrozen() || WeaponController()->isImprisonedInBubble;
}

Routine EnemyHelicopterShield::Volley() {
  // Nothing is shown or heard until the pilot is free and neither frost nor a bubble holds the
  // gun.
  co_await While([this] { return characters.front()->IsPlayingForcedAnim() || IsGunHeld(); });
  Ref<SceneObject> shells =
      EffectManager::GetEffect(EffectManager::EffectsType::BulletShell, gun->transform.Position(), 3, 0.7f);
  shells->transform.SetParent(transform);
  isGunShooting = true;
  gunFireEffect->SetActive(true);
  SoundsManager::PlaySound("BossRobot_GunShoot");
  for (int bullet = 0; bullet < 3 && !gunWeapon->IsDestroyed(); bullet++) {
    FireBullet();
    co_await Seconds(0.2f);
    // A hold in mid-volley only pauses it, and the remaining bullets follow afterwards.
    // Unhindered, the three leave at 0, 0.2 and 0.4 seconds.
    co_await While([this] { return IsGunHeld(); });
  }
  gunFireEffect->SetActive(false);
  isGunShooting = false;
  // The shells may be gone by now or belong to another parent, so they are let go only if they
  // still hang here.
  if (shells && shells->transform.Parent().Get() == &transform) shells->transform.SetParent(nullptr);
}

void EnemyHelicopterShield::FireBullet() {
  auto pools = LevelProjectileControl();
  Ref<Projectile::BaseProjectile> projectileBullet =
      CheckAbilities(WeaponSpecialAbilities::SpecialProjectileOnly)
          ? pools->GetSpecialProjectileFromAiPool(CatapultName(), ProjectileType::Bullet)
          : pools->GetProjectileFromAIPool();
  // The pool may have nothing to give, and the volley then goes on without this bullet.
  if (!projectileBullet) return;
  projectileBullet->SpawnProjectileAtCatapult(GameSide(), projectilePositionGun, projectileBulletScaleFactor);
  projectileBullet->object.SetActive(true);
  constexpr float speed = 100;
  // The push runs against the bullet's own right axis and grows with its mass: 50 for a mass of
  // 0.5, 200 for a mass of 2.
  projectileBullet->Shoot(projectileBullet->transform.Right() * -speed * projectileBullet->GetBody()->Mass(), true);
}

void EnemyHelicopterShield::SetInvulnerable(bool invulnerable) {
  // RaiseShield comes here at every regained charge, so an unchanged state returns before it
  // touches the crew.
  if (std::exchange(IsInvulnerability, invulnerable) == invulnerable) return;
  for (const auto& character : characters) character->IsInvulnerability = invulnerable;
}

void EnemyHelicopterShield::RaiseShield() {
  weaponShield->Activate(false);
  ShieldDefenceActivated();
}

void EnemyHelicopterShield::DropShield() {
  if (weaponShield->object.IsActive()) weaponShield->Deactivate();
  // Done even when the shield object is already inactive, so the invulnerability cannot outlast
  // it.
  ShieldDefenceDeactivated();
}

void EnemyHelicopterShield::ShowCharges() {
  // With maxHitCount 2 the shield's opacity is 1 when unhurt, 0.75 after one hit and 0.5 after
  // two. The cap holds it at 0.5 when a maximum hit takes the count past the limit.
  float spent = std::min(1.0f, static_cast<float>(currentHitCount) / static_cast<float>(maxHitCount));
  weaponShield->GetBelow<SpriteRenderer>(Inactive::Include)->color = {1, 1, 1, 1 - spent / 2};
}

// Counts a hit once the helicopter is in view; earlier ones cost nothing. A maximum hit spends a
// whole shield's worth at once. Hits on a standing shield restart the wait for a recharge, while
// those that come after it has dropped add to the count but leave the timer running.
void EnemyHelicopterShield::ShieldDefenceHitted(bool maxHit) {
  if (!isInside) return;
  currentHitCount += maxHit ? maxHitCount : 1;
  ShowCharges();
  if (!weaponShield->object.IsActive()) return;
  if (currentHitCount >= maxHitCount) DropShield();
  rechargeTimer = 0;
}

// Lives as long as both the helicopter and the generator do, and drops the shield when either is
// lost. A frozen generator only pauses it, and the time gathered so far is kept.
Routine EnemyHelicopterShield::RechargeShield() {
  while (!isDestroyed && !shieldGenerator->IsDestroyed()) {
    if (!shieldGenerator->IsFrozen() && currentHitCount > 0) RegainCharges();
    co_await NextFrame();
  }
  DropShield();
}

// Gives back one charge, or all of them if the shield was exhausted. With the default values, a
// count of 1 falls to 0 after 1 second, while a count of 2 or more waits 3 seconds and then goes
// straight to 0.
void EnemyHelicopterShield::RegainCharges() {
  bool isExhausted = currentHitCount >= maxHitCount;
  rechargeTimer += Time::frame;
  if (rechargeTimer < (isExhausted ? fullRechargeTime : hitRechargeTime)) return;
  rechargeTimer = 0;
  currentHitCount = isExhausted ? 0 : currentHitCount - 1;
  ShowCharges();
  RaiseShield();
  if (isExhausted) SoundsManager::PlaySound("RechargeShieldActivation");
}

void EnemyHelicopterShield::PartDestroyed(bool isCritical) {
  if (isDestroyed) return;
  if (isCritical) return WeaponDestroyed();
  Animator& pilot = *characters.front()->AnimatorController();
  if (steer->IsDestroyed() && pilot.HasState("SpinPedals")) pilot.Play("SpinPedals");  // not while he cheers
}

void EnemyHelicopterShield::OnPartFrozen(WeaponPart& part) {
  // Asks about the pedals whichever part has frozen, since it is they that keep the helicopter
  // flying.
  if (pedals->IsFrozen()) {
    flyOnGridController->DisableFly();
    flyOnGridController->OnWeaponFreezed();
  }
  if (gunWeapon->IsFrozen()) gunFireEffect->SetActive(false);
  WeaponGeneric::OnPartFrozen(part);
}

void EnemyHelicopterShield::OnPartUnFrozen(WeaponPart& part) {
  if (!pedals->IsFrozen() && !isDestroyed) {
    isFrozen = false;
    flyOnGridController->EnableFly();
  }
  // Volley keeps isGunShooting up through its pauses, so the flame comes back only if a volley was
  // cut short by the frost.
  if (&part == gunWeapon.Get() && isGunShooting) gunFireEffect->SetActive(true);
}

void EnemyHelicopterShield::OnMovingPartFrozen() {
  flyOnGridController->OnWeaponFreezed();
  if (gun->object.IsActive() && gunWeapon->IsFrozen()) gunFireEffect->SetActive(false);
}

void EnemyHelicopterShield::OnCharacterBeganDansing(Character::CharacterBase& character) {
  WeaponGeneric::OnCharacterBeganDansing(character);
  flyOnGridController->StopFly();
}

void EnemyHelicopterShield::OnCharacterFinishedDansing(Character::CharacterBase& character) {
  WeaponGeneric::OnCharacterFinishedDansing(character);
  // A helicopter lost or bubbled during the dance must stay where it is.
  if (isDestroyed || WeaponController()->isImprisonedInBubble) return;
  flyOnGridController->EnableFly();
  flyOnGridController->StartFlying();
}

void EnemyHelicopterShield::GameEnded(bool) {
  isGameEnded = true;
  for (const auto& module : listOfWeapons) module->StopWeaponShooting();
}

void EnemyHelicopterShield::WeaponDestroyed() {
  // The flag goes up before anything else, so a call that comes back here during the destruction
  // of the parts or modules does nothing.
  if (std::exchange(isDestroyed, true)) return;
  // Ends the invulnerability before the modules and parts are destroyed.
  DropShield();
  for (const auto& module : listOfWeapons) {
    module->StopWeaponShooting();
    module->WeaponDestroyed();
  }
  WeaponGeneric::WeaponDestroyed();
  DestroyAllWeaponPart();
  SoundsManager::StopSound(shieldHelicopterSound, object.Id());
  flyOnGridController->DisableFly();
  flyOnGridController->OnWeaponDestroyed();
}

}  // namespace Logic::Weapon
