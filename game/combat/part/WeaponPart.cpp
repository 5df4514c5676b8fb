#include "game/combat/part/WeaponPart.h"

#include "game/characters/CharacterBase.h"
#include "game/combat/debris/WeaponDebris.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/events/EventManager.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/util/Logger.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/data/records/GameTaskType.h"
#include "game/enemies/framework/IEnemyWeapon.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/math/Random.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/joints/Joint.h"

void WeaponPart::InitPart(Logic::Weapon::WeaponGeneric& basis) {
  weaponBase = basis;
  initialPosition = transform.LocalPosition();
  initialRotation = transform.LocalRotation();
  initialParent = transform.Parent();
  spriteRenderer = Get<::SpriteRenderer>();
  rigid = Get<Body>();
  PartIsLauncher = false;
  if (destroyedPart) destroyedPart->InitPart(spriteRenderer ? spriteRenderer->order : 0, partMaterial, *this);
  Initialized(this);
}

void WeaponPart::ResetPart(bool resetPosition) {
  IsDestroyed = false;
  weaponBase->IsCanDamge = false;
  transform.SetParent(initialParent);
  DeactivateDestroyedPart(resetPosition);
  SetJointsState(true);
  currentHealth = componentHealth;
  if (isAlwaysKinematic && rigid) rigid->SetKind(BodyKind::Kinematic);
  Resetted(this);
}

void WeaponPart::RestoreInitialTransform() {
  transform.SetLocalPosition(initialPosition);
  transform.SetLocalRotation(initialRotation);
}

bool WeaponPart::IsAnyShieldPartDestroyed() const {
  return shieldParts.empty() || std::any_of(shieldParts.begin(), shieldParts.end(),
                                            [](const auto& part) { return part && part->IsDestroyed; });
}

bool WeaponPart::CanBeHurt(bool isPenetrateArmor) const {
  if (!weaponBase || isInvulnerability || IsDestroyed || !IsAnyShieldPartDestroyed()) return false;
  if (spriteRenderer && !spriteRenderer->IsSeen()) return false;
  if (isPenetrateArmor) return true;
  bool isNotInViewYet = weaponBase->partForCheckWeaponCanGetDamage && !weaponBase->IsCanDamge;
  return !isNotInViewYet && !weaponBase->IsInvulnerability;
}

void WeaponPart::PartHit(IDamageSource* source, float hitForce, bool isPenetrateArmor, bool /*isMortarProjectile*/) {
  if (!CanBeHurt(isPenetrateArmor)) return;
  if (GetWeaponSide() == GameSide::AI)
    EventManager::TriggerEvent(GameEventType::ON_TASK_PROGRESS,
                               {{"task", GameTaskType::EnemyPartDestroy}, {"value", 1}});
  float force = hitForce * weaponBase->selfDamageMultiplier;
  std::optional<float> damage = ValidatedDamage(source, force);
  if (!damage) return;
  currentHealth -= *damage;
  weaponBase->LastDamageSource = source;
  if (currentHealth <= 0)
    PartDestroyed(false);
  else
    weaponBase->OnHitPart(*this, force);
}

std::optional<float> WeaponPart::ValidatedDamage(IDamageSource* source, float force) {
  float damage = std::fabs(force) * TakenDamageScaler.Multiplier();
  Logic::Part::DamageValidationArgs args(source, damage);
  // A validator that fails must not make the part immortal.
  if (!Guarded("damage validation", [&] { DamageValidation.Invoke(*this, args); })) return damage;
  if (!args.DamageAllowed()) return std::nullopt;
  return args.Damage;
}

void WeaponPart::PartDestroyed(bool allInactive) {
  if (!IsAnyShieldPartDestroyed()) return;
  if (partMaterial == WeaponPartMaterial::Wood) SoundsManager::PlaySound("WoodBroke", {.maxAmountOnScene = 1});
  for (const Ref<Logic::Character::CharacterBase>& character : charactersStandingOn) {
    if (!character) continue;
    character->transform.SetParent(nullptr);
    character->CharacteKilled();
  }
  ActivateDestroyedPart(allInactive);
  BrokenBase(this);
}

void WeaponPart::ActivateDestroyedPart(bool allInactive) {
  if (!IsDestroyed) return;
  if (destroyedPart)
    destroyedPart->ActivateDebris(transform, allInactive || (isCriticalPart && Random::Shared().Chance(0.25f)));
  CheckStuckedProjectiles();
  object.SetActive(false);
}

void WeaponPart::DeactivateDestroyedPart(bool resetPosition) {
  if (destroyedPart) destroyedPart->ForceDeactivate();
  if (restoreParentWhenRepaired) transform.SetParent(initialParent);
  if (resetPosition) RestoreInitialTransform();
  object.SetActive(true);
}

void WeaponPart::RepairPart(bool resetPosition) {
  if (IsDestroyed) ResetPart(resetPosition);
  DeactivateDestroyedPart(resetPosition);
  SetJointsState(true);
  currentHealth = GetMaxHealthWithMultiplier();
  Guarded("Repaired", [&] { Repaired(this); });
}

float WeaponPart::GetMaxHealthWithMultiplier() const {
  if (GetWeaponSide() != GameSide::AI) return componentHealth * WeaponDataLoader::instance->GetPlayerHPMultiplier();
  auto* enemy = dynamic_cast<IEnemyWeapon*>(weaponBase.Get());
  return enemy ? componentHealth *
                     WeaponDataLoader::instance->GetEnemyHPMultiplier(enemy->CatapultName(), enemy->CatapultUpgrade())
               : componentHealth;
}

void WeaponPart::CheckStuckedProjectiles() {
  for (const auto& projectile : GetAllBelow<Logic::Projectile::BaseProjectile>(Inactive::Include))
    projectile->ReturnToPool();
}

void WeaponPart::SetJointsState(bool on) {
  if (!canReenableJoint) return;
  for (const Ref<Joint>& joint : GetAll<Joint>()) joint->SetEnabled(on);
}

void WeaponPart::ResetRigidbody() {
  if (rigid) rigid->SetKind(BodyKind::Dynamic);
}

// A unit that comes in from the side can be hurt from the moment when its first part is in view.
void WeaponPart::OnFrame() {
  if (!weaponBase || weaponBase->IsCanDamge || !weaponBase->partForCheckWeaponCanGetDamage) return;
  float x = weaponBase->partForCheckWeaponCanGetDamage->transform.Position().x;
  if (x < InfoGameplayController::instance->HorizontalExtendRight()) weaponBase->IsCanDamge = true;
}
