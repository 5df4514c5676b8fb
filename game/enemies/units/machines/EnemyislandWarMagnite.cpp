/*
 * Drives a magnet weapon whose behaviour depends on how full its field is. OnFrame polls the
 * field, turns lamps and effects to alarm colours when it is full, and has the containers burst
 * when they must; a full field also strengthens the shots being loaded. Spawning, frost, critical
 * damage and disabling go through StateAllLights, which keeps the field, its effects and the lamps
 * in step. Bursting and destruction both let the held projectiles go through ReleaseProjectiles.
 */
#include "game/enemies/units/machines/EnemyislandWarMagnite.h"

#include "game/characters/CharacterBase.h"
#include "game/combat/controller/WeaponController.h"
#include "game/combat/effects/EffectManager.h"
#include "game/combat/part/WeaponPart.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/enemies/modules/UniversalWeaponBase.h"
#include "game/enemies/units/machines/MagniteField.h"
#include "game/projectiles/frost/GaussProjectile.h"
#include "runtime/animation/AnimationController.h"
#include "runtime/animation/Animator.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"

namespace Logic::Weapon {

constexpr Color calmLight{0, 1, 1, 1}, readyLight{0, 1, 0, 1}, alarmLight{1, 0, 0, 1};

static void TintParticles(const SceneObject& effect, Color color) {
  // Inactive ones are included, because an effect can be tinted while StateAllLights has it
  // switched off.
  for (const auto& particles : effect.GetAllBelow<ParticleSystem>(Inactive::Include)) particles->color = color;
}

// Undoes the last life: OnDisabled turned the field's object off, and the colours may still be
// those of the alarm.
void EnemyislandWarMagnite::SpawnWeapon() {
  SimpleWeaponGeneric::SpawnWeapon();
  magniteField->object.SetActive(true);
  alarmLighting->SetActive(false);
  TintParticles(*energyFieldParticle, energyFieldNormalColor);
  SetLightColor(calmLight);
  gunLightSprite->color = readyLight;
  StateAllLights(true);
  magniteField->ResetData();
}

void EnemyislandWarMagnite::OnFrame() {
  SimpleWeaponGeneric::OnFrame();
  if (magniteField->IsContainersFull()) ShowAlarm();
  if (magniteField->IsContainersMustBroke() && !isDestroyed && MustReactToAlarm()) DestroyContainerPart();
}

void EnemyislandWarMagnite::ShowAlarm() {
  // This runs on each frame while the field is full, so without the check it would light up again
  // what frost has put out.
  if (!alarmPart->IsFrozen()) alarmLighting->SetActive(true);
  gunLightSprite->color = alarmLight;
  SetLightColor(alarmLight);
  TintParticles(*energyFieldParticle, energyFieldAlarmColor);
}

// The first crew member answers for all, so the crew must not be empty. An animator that lacks the
// flag gives false, and the value is read only once the flag is known to exist.
bool EnemyislandWarMagnite::MustReactToAlarm() const {
  if (weaponCharacters.front()->IsPlayingForcedAnim()) return true;
  Ref<Animator> animator = weaponCharacters.front()->AnimatorController();
  return animator->Has("IsAlarmReact", AnimationController::Kind::Truth) && animator->Value("IsAlarmReact") == 0;
}

void EnemyislandWarMagnite::DestroyContainerPart() {
  StateAllLights(false);
  for (const auto& module : listOfWeapons) module->StopWeaponShooting();
  for (const auto& character : weaponCharacters) {
    character->AnimatorController()->speed = 1;
    // Once raised, this makes MustReactToAlarm false on later frames, unless a forced animation is
    // playing.
    character->AnimatorController()->Set("IsAlarmReact", true);
  }
  ReleaseProjectiles();
}

// The crew has a second for each clip that it plays.
void EnemyislandWarMagnite::ReleaseProjectiles() {
  // Four clips, for example, give a delay of four seconds.
  auto delay = static_cast<float>(weaponCharacters.front()->AnimatorController()->ClipCount());
  magniteField->ReleaseProjectile(delay, containerPart, weaponCharacters);
}

void EnemyislandWarMagnite::OnWeaponRechargeStarted(UniversalWeaponBase&, float, bool) { StartRoutine(Charge()); }

// With 4 lights and a duration of 1, one comes on every 0.25 s. This switches the objects while
// SetLightState switches their renderers, so lamps put out by frost stay dark though the charge
// runs on.
Routine EnemyislandWarMagnite::Charge() {
  for (const Ref<SceneObject>& light : lights) light->SetActive(false);
  for (const Ref<SceneObject>& light : lights) {
    light->SetActive(true);
    co_await Seconds(chargeDuration / static_cast<float>(lights.size()));
  }
}

void EnemyislandWarMagnite::OnProjectileSpawnedAtLauncher(UniversalWeaponBase&,
                                                          Ref<Projectile::BaseProjectile> projectile, ProjectileType) {
  if (!projectile) return;
  bool isFull = magniteField->IsContainersFull();
  // What counts is the field at the moment of loading, not at the moment of firing.
  if (isFull) {
    projectile->SetCanIgnoreShield(100);
    projectile->RuntimeDamageMultiplier = additionalDamageMultiplayer;
  }
  Color trail = isFull ? energyFieldAlarmColor : energyFieldNormalColor;
  trail.a = 1;
  if (auto slug = projectile->Get<Projectile::GaussProjectile>()) slug->SetParticleEmitColor(trail);
}

void EnemyislandWarMagnite::OnProjectileShooted(UniversalWeaponBase&, Ref<Projectile::BaseProjectile>, ProjectileType) {
  // A copy of its own, for the player's coil gun takes the same flash from the pool, and would get this one's colour.
  Ref<SceneObject> flash = Copy(EffectManager::GetEffectPrefab(effectShootType), projectilePosition->Position(), {},
                                projectilePosition);
  TintParticles(*flash, magniteField->IsContainersFull() ? alarmLight : calmLight);
  Destroy(flash, 3);
}

void EnemyislandWarMagnite::PartDestroyed(bool isCritical) {
  SimpleWeaponGeneric::PartDestroyed(isCritical);
  if (isCritical) StateAllLights(false);
}

void EnemyislandWarMagnite::WeaponDestroyed() {
  if (isDestroyed) return;
  SimpleWeaponGeneric::WeaponDestroyed();
  ReleaseProjectiles();
  magniteField->ActivateStateField(false);
}

void EnemyislandWarMagnite::OnPartFrozen(WeaponPart& part) {
  SimpleWeaponGeneric::OnPartFrozen(part);
  // Once the containers must burst, DestroyContainerPart sees to the lights, and frost no longer
  // changes them.
  if (!IsMagnitesPartFrozen() || magniteField->IsContainersMustBroke()) return;
  if (magniteField->IsContainersFull()) alarmLighting->SetActive(false);
  StateAllLights(false);
}

void EnemyislandWarMagnite::OnPartUnFrozen(WeaponPart& part) {
  SimpleWeaponGeneric::OnPartUnFrozen(part);
  // One thawed part is not enough while another is frozen, and a dead or bursting weapon has to
  // stay dark.
  if (isDestroyed || IsMagnitesPartFrozen() || magniteField->IsContainersMustBroke()) return;
  StateAllLights(true);
  if (magniteField->IsContainersFull()) alarmLighting->SetActive(true);
}

// Dying ends a dance too, and the reset would raise the dead.
void EnemyislandWarMagnite::OnCharacterFinishedDansing(Character::CharacterBase& character) {
  SimpleWeaponGeneric::OnCharacterFinishedDansing(character);
  if (!isDestroyed && !character.IsKilled() && character.GetHealth() > 0) character.ResetCharacter();
}

void EnemyislandWarMagnite::OnDisabled() {
  SimpleWeaponGeneric::OnDisabled();
  StateAllLights(false);
  // Held projectiles are dropped here only for a weapon caught in a bubble. SpawnWeapon turns the
  // field's object on again.
  if (WeaponController() && WeaponController()->isImprisonedInBubble) magniteField->DeactivateAllProjectiles();
  magniteField->object.SetActive(false);
}

// Leaves alarmLighting and gunLightSprite alone, which is why the frost handlers switch
// alarmLighting themselves.
void EnemyislandWarMagnite::StateAllLights(bool state) {
  energyFieldParticle->SetActive(state);
  genertorLightingParticle->SetActive(state);
  magniteField->ActivateStateField(state);
  SetLightState(state);
}

void EnemyislandWarMagnite::SetLightState(bool state) {
  for (const Ref<SceneObject>& light : lights) light->Get<SpriteRenderer>()->SetEnabled(state);
}

void EnemyislandWarMagnite::SetLightColor(Color color) {
  for (const Ref<SceneObject>& light : lights) light->Get<SpriteRenderer>()->color = color;
}

bool EnemyislandWarMagnite::IsMagnitesPartFrozen() const {
  return std::ranges::any_of(magniteParts, [](const auto& part) { return part->IsFrozen(); });
}

}  // namespace Logic::Weapon
