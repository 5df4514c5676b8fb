/*
 * Works several spoons side by side, each with its own recharge, aim distance and projectile, all
 * kept in lists under the spoon's index. A recharged spoon goes through WorkSpoon call by call: it
 * is loaded, given an aim, and let sink with its spring off until it is low enough. Shoot then
 * switches the spring on and starts that spoon's next wait. Who must be present and free of frost
 * depends on the accordance of spoons and crew.
 */
#include "game/enemies/framework/classic/EnemyCatapultBase.h"

#include "game/characters/CharacterBase.h"
#include "game/combat/contacts/ProjectileContactsDetector.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/tuning/GameMath.h"
#include "game/enemies/framework/IGroundWeapon.h"
#include "game/level/LevelProjectileControll.h"
#include "game/tutorials/legacy/TutorialManager.h"
#include "runtime/physics/joints/SpringJoint.h"

namespace Logic::Weapon::Catapult {

using enum SpoonCharacterAccordance;

void EnemyCatapultBase::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                         ::WeaponController& controller) {
  CatapultBase::InitializeWeapon(projectileControl, controller);
  // The lists get one entry for each spoon here; the methods below index them without a check, so
  // this has to run before any of them.
  AiAimDistance.resize(catapultSpoons.size());
  IsRecharged.resize(catapultSpoons.size());
  ShootRechargeTime.resize(catapultSpoons.size());
}

void EnemyCatapultBase::GetLauncheRotations(int spoonIndex, float& min, float& max) const {
  // An index out of range throws here, unlike the plain indexing elsewhere.
  min = minSpoonRotate.at(spoonIndex);
  max = maxSpoonRotate.at(spoonIndex);
}

void EnemyCatapultBase::SpawnWeapon() {
  // A projectile that is no longer below this transform is forgotten, so that WorkSpoon loads a
  // new one. One still in place stays seated.
  for (auto& seated : projectiles)  // a continue gives them back to the pool
    if (seated && !seated->transform.IsBelow(transform)) seated = nullptr;
  CatapultBase::SpawnWeapon();
  damageMultipliers.Clear();
  // Only the values are reset; the size from InitializeWeapon is kept.
  IsRecharged.assign(IsRecharged.size(), false);
}

void EnemyCatapultBase::StartWeaponAI() {
  for (int i = 0; i < SpoonCount(); i++) GetNextShootRechargeTime(i, true);
}

// The later spoons take longer, so that they don't all throw at once.
void EnemyCatapultBase::GetNextShootRechargeTime(int spoonIndex, bool fasterShooting) {
  auto place = static_cast<float>(spoonIndex);
  // Before scaling, spoon 2 waits 2.5 seconds at the start. Later, with a draw of 4 and a
  // multiplier of 1, it waits 0.6 + 4 = 4.6 seconds.
  ShootRechargeTime[spoonIndex] =
      ScaledRechargeTime(fasterShooting ? place + 0.5f : place * 0.3f + DrawCooldown() * weaponShootSpeedMultiplier);
  if (object.IsActive()) StartRoutine(RechargeWeapon(spoonIndex));
}

Routine EnemyCatapultBase::RechargeWeapon(int spoonIndex) {
  co_await Seconds(ShootRechargeTime[spoonIndex]);
  // Clearing the aim makes WorkSpoon draw a new distance; otherwise the spoon would sink to the
  // last one again.
  AiAimDistance[spoonIndex] = noAim;
  IsRecharged[spoonIndex] = true;
}

bool EnemyCatapultBase::MayWork() const {
  return Time::scale != 0 && WeaponController() && IsWeaponActive() && !isDestroyed;
}

bool EnemyCatapultBase::IsTutorialShown() {
  return TutorialManager::instance && TutorialManager::instance->IsShowTutorail();
}

// Decided by the type of the actual object: a kind that also derives from IGroundWeapon is a
// ground unit.
bool EnemyCatapultBase::IsGroundUnit() const { return dynamic_cast<const IGroundWeapon*>(this); }

bool EnemyCatapultBase::IsOperatorDancing(int index) const {
  // A missing operator counts as not dancing, so the answer alone doesn't show that someone is
  // there.
  return Operator(index) && Operator(index)->IsPlayingForcedAnim();
}

bool EnemyCatapultBase::IsSpoonReady(int spoonIndex) const {
  return IsRecharged[spoonIndex] && canSpoonShoot[spoonIndex] && CheckFrozenSpoonState(spoonIndex);
}

bool EnemyCatapultBase::IsSpoonManned(int spoonIndex) const {
  // Only where each spoon has its own man can one be unmanned; in the other accordances this is
  // true.
  return accordance != MultipleSpoonsMultipleCharacters ||
         (Operator(spoonIndex) && Operator(spoonIndex)->object.IsActive());
}

bool EnemyCatapultBase::CheckFrozenSpoonState(int spoonIndex) const {
  auto isWarm = [](const Ref<Character::CharacterBase>& man) { return man && !man->IsFrozen(); };
  // A frozen spoon is out whoever serves it. After that, its own man has to be warm, or at least
  // one of a shared crew. Any other accordance gives false, so such a spoon is not ready.
  if (catapultSpoons[spoonIndex]->Get<WeaponPart>()->IsFrozen()) return false;
  if (accordance == MultipleSpoonsMultipleCharacters) return isWarm(Operator(spoonIndex));
  return accordance == OneSpoonMultipleCharacters && std::ranges::any_of(weaponCharacters, isWarm);
}

void EnemyCatapultBase::LoadProjectileToCatapult(int spoonIndex) {
  Ref<Global::LevelProjectileControll> pools = LevelProjectileControl();
  if (!canSpoonShoot[spoonIndex] || !pools) return;
  projectiles[spoonIndex] = CheckAbilities(WeaponSpecialAbilities::SpecialProjectileOnly)
                                ? pools->GetSpecialProjectileFromAiPool(CatapultName())
                                : pools->GetProjectileFromAIPool();
  // If the pool gave nothing, the place stays empty and the next WorkSpoon tries to load again.
  if (projectiles[spoonIndex]) {
    SoundsManager::PlaySound("CatapultAiming");
    projectiles[spoonIndex]->SpawnProjectileAtCatapult(GameSide(), projectilePositions[spoonIndex],
                                                       projectileScaleFactor);
  }
  // Every seated projectile gets the present multiplier, not just the new one, so those waiting in
  // other spoons follow changes made since they were loaded.
  for (const auto& seated : projectiles)
    if (seated) seated->ContactsDetector->damagesData->AllDamageMultipliers.Set(Id(), damageMultipliers.Multiplier());
}

float EnemyCatapultBase::PulledAngle(int spoonIndex) const {
  float rest = spoonDefaultRotation[spoonIndex];
  return GameMath::AimDistanceToSpoonAngle(AiAimDistance[spoonIndex], rest + maxSpoonRotate[spoonIndex],
                                           rest + minSpoonRotate[spoonIndex], true);
}

void EnemyCatapultBase::AimSpoonFromRest(int spoonIndex) {
  // The difference is brought to the signed form that HasSpoonSunk compares with: a rest of 300
  // less a pulled angle of 80 is 220, which becomes -140.
  float angle = spoonDefaultRotation[spoonIndex] - PulledAngle(spoonIndex);
  angleToRotateSpoon[spoonIndex] = angle > 180 ? angle - 360 : angle;
}

void EnemyCatapultBase::PullWithCrew(int spoonIndex) {
  auto pull = [](Ref<Character::CharacterBase> man, float angle) {
    if (!man) return;
    man->WeaponLoaded();
    man->SetCharacterAnimationTime(angle);
  };
  // A spoon's own man gets the angle with its rest included. A shared crew gets the angle of spoon
  // 0 with the rest taken off.
  if (accordance == MultipleSpoonsMultipleCharacters) pull(Operator(spoonIndex), PulledAngle(spoonIndex));
  if (accordance != OneSpoonMultipleCharacters) return;
  for (const auto& man : weaponCharacters) pull(man, PulledAngle(0) - spoonDefaultRotation[0]);
}

void EnemyCatapultBase::DisableSpoonSpring(int spoonIndex) {
  // The spring has to be off while the spoon sinks, or it would work against the pull. Shoot turns
  // it on again for the throw.
  if (catapultSpoonSprings[spoonIndex]) catapultSpoonSprings[spoonIndex]->SetEnabled(false);
}

void EnemyCatapultBase::EnableSpoonSpring(int spoonIndex) {
  if (catapultSpoonSprings[spoonIndex]) catapultSpoonSprings[spoonIndex]->SetEnabled(true);
}

bool EnemyCatapultBase::HasSpoonSunk(int spoonIndex) const {
  // A spoon that is gone never counts as sunk, so WorkSpoon doesn't shoot it.
  if (!catapultSpoons[spoonIndex]) return false;
  Ref<Body> base = includeBaseAngle ? catapultSpoonSprings[spoonIndex]->ConnectedBody() : nullptr;
  float baseAngle = base ? DeltaAngle(0, base->transform.LocalAngle()) : 0;
  // The last 1 is a tolerance in degrees. With the base at 5 and an aim of -40, anything below -34
  // counts as sunk.
  return DeltaAngle(0, catapultSpoons[spoonIndex]->transform.LocalAngle()) <
         baseAngle + angleToRotateSpoon[spoonIndex] + 1;
}

void EnemyCatapultBase::TellCrewOfThrow(int spoonIndex) {
  if (accordance == OneSpoonMultipleCharacters)
    for (const auto& man : weaponCharacters) man->WeaponShooted();
  else if (Operator(spoonIndex))
    Operator(spoonIndex)->WeaponShooted();
}

Ref<Projectile::BaseProjectile> EnemyCatapultBase::ThrowSeated(int spoonIndex) {
  // The place is emptied before the throw, so the projectile can't be thrown twice and the spoon
  // is free for loading.
  Ref<Projectile::BaseProjectile> thrown = std::exchange(projectiles[spoonIndex], nullptr);
  if (!thrown) return nullptr;
  // A stupid enemy draws again at the moment of the throw, so the distance flown may differ from
  // the one the spoon sank to.
  if (WeaponIsStupid()) GetNextAIAimDistance(spoonIndex);
  thrown->Shoot(GameMath::GetCatapultShootVector(GameSide(), AiAimDistance[spoonIndex], projectileScaleFactor, 1),
                true);
  return thrown;
}

void EnemyCatapultBase::Shoot(int spoonIndex) {
  EnableSpoonSpring(spoonIndex);
  SoundsManager::PlaySound("CatapultLaunch");
  // The spoon counts as not recharged before its wait begins. If the object is inactive no wait
  // starts, and the spoon stays so until a recharge is started again.
  IsRecharged[spoonIndex] = false;
  GetNextShootRechargeTime(spoonIndex, false);
}

void EnemyCatapultBase::DropAllSeated() {
  for (auto& seated : projectiles) Drop(seated);
}

void EnemyCatapultBase::PartDestroyed(bool isCritical) {
  // Parts that aren't critical can be lost without ending the weapon.
  if (isCritical && !isDestroyed) WeaponDestroyed();
}

void EnemyCatapultBase::WeaponDestroyed() {
  // Only the first call goes on, so the crew is told of the loss once.
  if (std::exchange(isDestroyed, true)) return;
  for (const auto& man : weaponCharacters) man->CatapultDestroyed(IsGroundUnit());
  FreeLoadedCatapult();
  CatapultBase::WeaponDestroyed();
}

}  // namespace Logic::Weapon::Catapult
