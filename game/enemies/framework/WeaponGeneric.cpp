/*
 * Carries what all fighting units share: their parts, shield cover, freezing, damage factors and
 * the base steps of their life. InitializeWeapon stores the controller and side and prepares the
 * parts, and must precede SpawnWeapon, which restores them for each appearance. WeaponDestroyed
 * releases the parts and hands the unit to its controller. Shield events keep IsInvulnerability
 * current while the component is enabled, and freezing is passed on to the ground mover if the
 * unit has one.
 */
#include "game/enemies/framework/WeaponGeneric.h"

#include "game/abilities/shields/ShieldCover.h"
#include "game/characters/CharacterBase.h"
#include "game/combat/bundles/BundleLoadedAnimation.h"
#include "game/combat/bundles/BundleLoadedPart.h"
#include "game/combat/contacts/ProjectileContactsDetector.h"
#include "game/combat/controller/WeaponController.h"
#include "game/combat/debris/DebrisShards.h"
#include "game/combat/part/dependency/PartFrozenDependency.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/events/EventManager.h"
#include "game/core/scenes/SceneIndex.h"
#include "game/enemies/framework/BrokenPartEffect.h"
#include "game/enemies/framework/ICharacterInWeapon.h"
#include "game/enemies/framework/ground/UnitGroundMoving.h"
#include "game/level/statistics/PlayerShotsStatisticUpdater.h"
#include "runtime/graphics/Camera.h"
#include "runtime/time/Tween.h"

namespace Logic::Weapon {

void WeaponGeneric::FillWeaponParts() { weaponParts = GetAllBelow<WeaponPart>(); }

void WeaponGeneric::FillBundleLoadedParts() {
  // Inactive objects are included, so sprites and animations on hidden children are also loaded at
  // spawn.
  bundleLoadedParts = GetAllBelow<BundleLoadedPart>(Inactive::Include);
  bundleAnimations = GetAllBelow<BundleLoadedAnimation>(Inactive::Include);
}

void WeaponGeneric::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                     ::WeaponController& controller) {
  levelProjectileControl = projectileControl;
  weaponController = controller;
  isDestroyed = false;
  gameSide = controller.weaponSide;
  if (weaponParts.empty()) FillWeaponParts();
  // Both lists must be empty for the search to run: if content names entries in either one, the
  // other stays as content left it.
  if (bundleLoadedParts.empty() && bundleAnimations.empty()) FillBundleLoadedParts();
  if (IsOfflineFight()) DebrisShards::Prepare(object);  // each part asks for its pieces: all are made side by side
  for (const Ref<WeaponPart>& part : weaponParts) part->InitPart(*this);
  // The controller's choice replaces the unit's own check part, but a controller without one
  // leaves it in place.
  if (controller.partForCheckWeaponCanGetDamage)
    partForCheckWeaponCanGetDamage = controller.partForCheckWeaponCanGetDamage;
}

void WeaponGeneric::SpawnWeapon() {
  // Fired before the parts are reset and the flags cleared, so listeners still see the state left
  // from the previous life.
  BaseSpawning();
  for (const Ref<WeaponPart>& part : weaponParts) {
    part->ResetPart(true);
    if (part->frozenDependency) part->frozenDependency->UnfreezeDependency();
  }
  for (const auto& part : bundleLoadedParts) part->SetPartSprite(*this);
  for (const auto& animation : bundleAnimations) animation->LoadAnimations(*this);
  isSuicide = isDestroyed = isUnderBlackHoleEffect = isGhostEffectActive = false;
  CanTakeEarthquakeDamage = true;
}

// A wreck falls apart, and its controller takes it away.
void WeaponGeneric::WeaponDestroyed() {
  for (const Ref<WeaponPart>& part : weaponParts) part->ResetRigidbody();
  weaponController->WeaponDestroyed();
  // The flying piece needs a static controller, the effect switched on and no bubble around the
  // unit; it then follows after 0.1 seconds of real time.
  if (weaponController->IsWeaponStatic && isActivateBrokenPartFlyEffect && !weaponController->isImprisonedInBubble)
    CallAfter(0.1f, Clock::Real, this, [this] { TryFlyBrokenPart(*this); });
  if (Ref<UnitGroundMoving> mover = Get<UnitGroundMoving>()) mover->StopMovingSound();
}

void WeaponGeneric::OnEnabled() {
  EventManager::shieldEnabled.Add(this, &WeaponGeneric::ShieldEnabled);
  EventManager::shieldDisabled.Add(this, &WeaponGeneric::ShieldDisabled);
  // While disabled the unit hears no shield events, so a unit on the player's side reads the
  // present cover again here.
  if (IsPlayerSide(gameSide)) IsInvulnerability = Shield::Cover::IsLeft(&Shield::Cover::ForUnit, gameSide);
}

void WeaponGeneric::OnDisabled() {
  EventManager::shieldEnabled.Remove(this, &WeaponGeneric::ShieldEnabled);
  EventManager::shieldDisabled.Remove(this, &WeaponGeneric::ShieldDisabled);
}

void WeaponGeneric::ShieldEnabled(Ref<Shield::ShieldBase> shield) {
  if (Shield::Cover::ForUnit(*shield, gameSide)) IsInvulnerability = true;
}

void WeaponGeneric::ShieldDisabled(Ref<Shield::ShieldBase> shield) {
  // The remaining cover is asked for instead of clearing the flag outright: when one of two
  // covering shields goes down, the other may still protect the unit.
  if (Shield::Cover::ForUnit(*shield, gameSide))
    IsInvulnerability = Shield::Cover::IsLeft(&Shield::Cover::ForUnit, gameSide);
}

void WeaponGeneric::OnPartFrozen(WeaponPart& part) {
  if (Ref<UnitGroundMoving> mover = Get<UnitGroundMoving>()) mover->OnPartFrozen(part);
}

// The mover hears of the thaw before the part's own dependency is released.
void WeaponGeneric::OnPartUnFrozen(WeaponPart& part) {
  if (Ref<UnitGroundMoving> mover = Get<UnitGroundMoving>()) mover->OnPartUnFrozen(part);
  if (part.frozenDependency) part.frozenDependency->UnfreezeDependency();
}

void WeaponGeneric::OnCharacterFrozen() {
  if (Ref<UnitGroundMoving> mover = Get<UnitGroundMoving>()) mover->OnCharacterFrozen();
}

void WeaponGeneric::OnCharacterUnFrozen() {
  if (Ref<UnitGroundMoving> mover = Get<UnitGroundMoving>()) mover->OnCharacterUnFrozen();
}

ExtraValuesCollection* WeaponGeneric::DamageMultipliers() {
  // A boss has no multipliers for its projectiles, whatever its modules offer; callers must expect
  // null.
  return CheckAbilities(WeaponSpecialAbilities::IsBoss) ? nullptr : InternalDamageMultipliers();
}

void WeaponGeneric::InitializeProjectile(Ref<Projectile::BaseProjectile> projectile) {
  // A null projectile skips the lookup. The factor is stored under this unit's Id, which keeps it
  // apart from factors entered under other keys.
  if (ExtraValuesCollection* multipliers = projectile ? DamageMultipliers() : nullptr)
    projectile->ContactsDetector->damagesData->AllDamageMultipliers.Set(Id(), multipliers->Multiplier());
}

std::shared_ptr<Global::IShotToken> WeaponGeneric::RegisterShotToStatistic() {
  return Global::PlayerShotsStatisticUpdater::RegisterPlayerShot();
}

void WeaponGeneric::HitAllWeaponPart(IDamageSource* source, float damage) {
  // Each intact part takes the full damage, not a share: 10 on three parts means 10 for each. The
  // state is read anew at every step, so a part destroyed by an earlier hit in the loop is passed
  // over.
  for (const Ref<WeaponPart>& part : weaponParts)
    if (part && !part->IsDestroyed()) part->PartHit(source, damage, false, false);
}

void WeaponGeneric::DestroyAllWeaponPart() {
  for (const Ref<WeaponPart>& part : weaponParts)
    if (part && !part->IsDestroyed()) part->PartDestroyed(false);
}

// The routine may run on a component that outlives the unit.
static Routine MultiplyDamageTaken(Ref<WeaponGeneric> unit, float mul, float time) {
  unit->selfDamageMultiplier = mul;
  co_await Seconds(time);
  // The reference is tested again because the unit may be gone after the wait. The factor goes
  // back to 1, not to the value it had before.
  if (unit) unit->selfDamageMultiplier = 1;
}

// Does not change the factor by itself; a free function with a reference of its own is used so the
// routine does not rely on this object.
Routine WeaponGeneric::EnableDamageMultiplier(float mul, float time) { return MultiplyDamageTaken(this, mul, time); }

void WeaponGeneric::PreviewWeaponUpgrade(int upgrade) {
  for (const Ref<WeaponPart>& part : weaponParts) part->PreviewUpgrade(upgrade);
}

void WeaponGeneric::RevertPreviewWeaponUpgrade() {
  for (const Ref<WeaponPart>& part : weaponParts) part->RevertPreviewUpgrade();
}

bool WeaponGeneric::CheckAbilities(WeaponSpecialAbilities ability) const {
  return std::ranges::count(weaponSpecialAbilities, ability) > 0;
}

// Needs the controller, so InitializeWeapon must have run; CheckTowerShieldIsActive, by contrast,
// answers false without one.
bool WeaponGeneric::IsWeaponActive() const { return weaponController->IsWeaponEnabled; }

bool WeaponGeneric::IsAnyPartActive() const {
  return std::ranges::any_of(weaponParts, [](const auto& part) { return part && part->object.IsActive(); });
}

Ref<Transform> WeaponGeneric::ReferencePoint() const {
  if (!weaponParts.empty()) return weaponParts.front()->transform;
  // This base class holds no crew, so a cast finds out whether the derived unit has one.
  const auto* crewed = dynamic_cast<const ICharacterInWeapon*>(this);
  if (!crewed || crewed->GetAllCharacters().empty()) return nullptr;
  return crewed->GetAllCharacters().front()->transform;
}

bool WeaponGeneric::IsWeaponInsideCameraView(float rightOffset) const {
  Rect view = Camera::Main()->View();
  Ref<Transform> point = ReferencePoint();
  Vector2 place = point ? point->Position() : transform.Position();
  // The edges count as inside, and rightOffset moves only the right one: with a view from 0 to 20
  // and an offset of 3, x may run from 0 to 17.
  return place.x >= view.Min().x && place.x <= view.Max().x - rightOffset && place.y >= view.Min().y &&
         place.y <= view.Max().y;
}

bool WeaponGeneric::CheckTowerShieldIsActive() const {
  return weaponController && weaponController->CheckTowerShieldActive();
}

}  // namespace Logic::Weapon
