/*
 * Holds what the weapon kinds share: the recharge and its flags, the crew, and the questions put
 * to the unit behind the host. StartWeaponShooting marks the weapon active and hands over to the
 * kind's StartWeaponRecharge; WeaponDestroyed stops it, drops what was loaded and tells the
 * listeners. InitiazileWeapon must have set the host before a recharge begins or the view is
 * checked, as both read it unchecked. CharacterKilled keeps the count by which IsAllCharacterDeath
 * answers.
 */
#include "game/enemies/modules/UniversalWeaponBase.h"

#include "game/characters/CharacterBase.h"
#include "game/combat/controller/WeaponController.h"
#include "game/combat/damage/IHasDamageMultipliers.h"
#include "game/combat/part/WeaponPart.h"
#include "game/core/events/EventManager.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/SceneIndex.h"
#include "game/core/util/Logger.h"
#include "game/core/values/ExtraValuesCollection.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/enemies/framework/IEnemyWeapon.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "game/level/simplification/EasedRecharge.h"
#include "runtime/animation/Animator.h"
#include "runtime/math/Random.h"

namespace Logic::Weapon::UniversalWeapon {

void UniversalWeaponBase::InitiazileWeapon(Ref<Global::LevelProjectileControll> controll,
                                           Ref<IUniversalWeaponBase> stageBase) {
  projectileControll = controll;
  baseController = stageBase;
}

// The level passed in is not used: the unit's own upgrade picks the multiplier. If the unit is no
// IEnemyWeapon, the multiplier stays as it was, 1 from the start.
void UniversalWeaponBase::SetWeaponUpgrage(int) {
  if (IEnemyWeapon* enemy = Enemy())
    shootSpeedMultiplier =
        WeaponDataLoader::instance->GetShootSpeedMultiplier(enemy->CatapultName(), enemy->CatapultUpgrade());
}

void UniversalWeaponBase::Reset() {
  // Lets the next WeaponDestroyed do its work again.
  isDestroyed = false;
  counterDeathCharacter = 0;
  if (IEnemyWeapon* enemy = Enemy()) isStupid = enemy->WeaponIsStupid();
}

void UniversalWeaponBase::OnEnabled() { EventManager::continueLevel.Add(this, &UniversalWeaponBase::LevelContinued); }
void UniversalWeaponBase::OnDisabled() {
  EventManager::continueLevel.Remove(this, &UniversalWeaponBase::LevelContinued);
}

void UniversalWeaponBase::LevelContinued() {
  if (object.IsActive()) StartWeaponShooting(false);
}

void UniversalWeaponBase::StartWeaponShooting(bool isFast) {
  weaponIsActive = true;
  StartWeaponRecharge(isFast);
}

void UniversalWeaponBase::WeaponDestroyed() {
  if (isDestroyed) return;
  // The flag goes up before the listeners are told, so one that calls back in here returns at once
  // and the event is raised once a life.
  isDestroyed = true;
  StopWeaponShooting();
  FreeLoadedWeapon();
  // A listener that throws a std::exception is logged, so a caller such as CheckLauncherDestroyed
  // can still send the crew away.
  try {
    BaseDestroyed(*this);
  } catch (const std::exception& failure) {
    Dev::Logger::LogException(failure, object);
  }
}

float UniversalWeaponBase::GetRechargeTime() const { return Random::Shared().Range(minRechargeTime, maxRechargeTime); }

void UniversalWeaponBase::SetRechargeTime(float min, float max) {
  minRechargeTime = min;
  maxRechargeTime = max;
}

// Both factors multiply, so below 1 they shorten the wait: 2 seconds at a multiplier of 0.8 and a
// factor of 1.5 become 2.4.
float UniversalWeaponBase::ScaledRechargeTime(float seconds) const {
  return seconds * shootSpeedMultiplier * SimplifiedRechargeFactor();
}

float UniversalWeaponBase::SimplifiedRechargeFactor() { return EasedRechargeFactor(); }

// The old routine is stopped first, so that it cannot end the new recharge early. The seconds are
// for the host; the routine has to wait them out itself.
void UniversalWeaponBase::BeginRecharge(Routine recharge, float seconds, bool isFast) {
  weaponRechargeRoutine.Stop();
  weaponisRecharged = false;
  weaponRechargeRoutine = StartRoutine(std::move(recharge));
  baseController->OnWeaponRechargeStarted(*this, seconds, isFast);
}

// Frost in the middle does not stretch the wait: of 2 seconds, frost from second 1 to 5 ends it at
// 5, and frost from 0.5 to 1.5 costs nothing.
Routine UniversalWeaponBase::WaitThawed(Ref<WeaponPart> part, float seconds) {
  co_await While([part] { return part->IsFrozen(); });
  co_await Seconds(seconds);
  co_await While([part] { return part->IsFrozen(); });
}

bool UniversalWeaponBase::IsBelowTopAndLeftOfEdge(const Transform& launcher) {
  InfoGameplayController& view = *InfoGameplayController::instance;
  return launcher.Position().y < view.VerticalExtend() && launcher.Position().x < view.HorizontalExtendRight();
}

// A mirrored unit comes in from the left.
bool UniversalWeaponBase::IsWeaponOverSideScreen(const SceneObject& launcher) const {
  InfoGameplayController& view = *InfoGameplayController::instance;
  float left = view.HorizontalExtendLeft(), right = view.HorizontalExtendRight();
  Vector2 place = launcher.transform.Position();
  if (place.y > view.VerticalExtend() + static_cast<float>(oversideScreenOffsetForShooting)) return true;
  if (baseController->IsMirrored() ? place.x < left : place.x > right) return true;

  // Living operators count as outside beyond 95 % of the way across: with edges at -10 and 10,
  // past x = 9. One at 9 or less settles it, and with nobody alive the answer is no.
  bool isAnyOutside = false;
  for (const auto& character : weaponCharacters) {
    if (!character || character->IsKilled()) continue;
    if (character->transform.Position().x <= Lerp(left, right, 0.95f)) return false;
    isAnyOutside = true;
  }
  return isAnyOutside;
}

IEnemyWeapon* UniversalWeaponBase::Enemy() const {
  return baseController ? dynamic_cast<IEnemyWeapon*>(baseController->GetWeaponGeneric().Get()) : nullptr;
}

bool UniversalWeaponBase::IsUnitInBubble() const {
  Ref<WeaponGeneric> unit = baseController->GetWeaponGeneric();
  return unit && unit->WeaponController() && unit->WeaponController()->isImprisonedInBubble;
}

// No unit counts as in view, so this check alone does not hold such a weapon back.
bool UniversalWeaponBase::IsUnitInView(float margin) const {
  Ref<WeaponGeneric> unit = baseController->GetWeaponGeneric();
  return !unit || unit->IsWeaponInsideCameraView(margin);
}

bool UniversalWeaponBase::IsLeftBehindByTank(const SceneObject& launcher) {
  return launcher.transform.Position().x < InfoGameplayController::instance->HorizontalExtendLeft() &&
         IsActiveScene(SceneIndex::TankMode);
}

float UniversalWeaponBase::HostDamageMultiplier() const {
  auto* host = dynamic_cast<IHasDamageMultipliers*>(baseController.Get());
  ExtraValuesCollection* factors = host ? host->DamageMultipliers() : nullptr;
  return factors ? factors->Multiplier() : 1;
}

// Counted afresh instead of added up, so that a death reported twice counts once.
void UniversalWeaponBase::CharacterKilled() {
  counterDeathCharacter =
      static_cast<int>(std::ranges::count_if(weaponCharacters, [](const auto& one) { return one && one->IsKilled(); }));
}

// Empty places count in the size but not among the dead: with 3 places, one of them empty, 2
// deaths are not enough. Without any places the answer is no.
bool UniversalWeaponBase::IsAllCharacterDeath() const {
  return !weaponCharacters.empty() && counterDeathCharacter >= std::ssize(weaponCharacters);
}

// The null check is needed because an empty place would otherwise match a null character.
bool UniversalWeaponBase::IsCharacterControllWeapon(Ref<Character::CharacterBase> character) const {
  return character && std::ranges::count(weaponCharacters, character) > 0;
}

void UniversalWeaponBase::EscapeCharacter() {
  for (const auto& character : weaponCharacters) {
    if (!character) continue;
    character->CatapultDestroyed(false);
    character->EscapingProcess();
  }
}

Routine UniversalWeaponBase::StartEscapeCharacter() {
  for (size_t i = 0; i < weaponCharacters.size(); i++) {
    co_await Until([this, i] { return weaponCharacters[i] && !weaponCharacters[i]->IsFrozen(); });
    EscapeCharacter();
  }
}

// The first operator stands for the whole crew: once he is escaping, dead or missing, the order is
// not given again.
void UniversalWeaponBase::EscapeUnlessGone() {
  Ref<Character::CharacterBase> first = FirstOperator();
  if (isCharacterDeathWhenDestroyed && first && !first->IsKilled() && !first->IsEscaping()) EscapeCharacter();
}

Ref<Character::CharacterBase> UniversalWeaponBase::FirstOperator() const {
  return weaponCharacters.empty() ? nullptr : weaponCharacters.front();
}

Ref<Animator> UniversalWeaponBase::FirstOperatorAnimator() const {
  return FirstOperator() ? FirstOperator()->AnimatorController() : nullptr;
}

bool UniversalWeaponBase::IsFirstOperatorFrozen() const {
  Ref<Character::CharacterBase> first = FirstOperator();
  return first && first->IsFrozen() && !first->IsKilled();
}

bool UniversalWeaponBase::IsFirstOperatorDancing() const {
  Ref<Character::CharacterBase> first = FirstOperator();
  return first && first->IsPlayingForcedAnim() && !first->IsKilled();
}

bool UniversalWeaponBase::IsAnyOperatorDancing() const {
  return std::ranges::any_of(weaponCharacters,
                             [](const auto& one) { return one && one->IsPlayingForcedAnim() && !one->IsKilled(); });
}

void UniversalWeaponBase::TellOperatorsOfShot() const {
  for (const auto& character : weaponCharacters)
    if (character) character->WeaponShooted();
}

// Without a first operator or his animator nothing happens.
void UniversalWeaponBase::SetOperatorRolling(bool isRoll) const {
  if (Ref<Animator> animator = FirstOperatorAnimator()) animator->Set("isRoll", isRoll);
}

}  // namespace Logic::Weapon::UniversalWeapon
