/*
 * Runs an island catapult spoon by spoon: once the delay after spawning is over, OnFrame hands
 * each spoon that is ready, manned and free of a dancing operator to WorkSpoon.
 */
#include "game/enemies/units/classic/Enemy_Island_Catapult.h"

#include "game/characters/CharacterBase.h"

namespace Logic::Weapon::Catapult {

void Enemy_Island_Catapult::SpawnWeapon() {
  EnemyCatapultBase::SpawnWeapon();
  DelayFirstShot(DelayAfterStartShooting, canShootTime);
}

void Enemy_Island_Catapult::OnFrame() {
  if (!MayWork() || IsTutorialShown() || !IsWeaponInsideCameraView(0) || Time::game < canShootTime) return;
  for (int i = 0; i < SpoonCount(); i++)
    if (!IsOperatorDancing(i) && IsSpoonReady(i) && IsSpoonManned(i)) WorkSpoon(*this, i);
}

void Enemy_Island_Catapult::SetCharacterAnimationTime(int spoonIndex) {
  if (!IsOperatorDancing(0)) PullWithCrew(spoonIndex);
}

bool Enemy_Island_Catapult::CheckSpoonRotation(int spoonIndex) const {
  Ref<SceneObject> spoon = catapultSpoons[spoonIndex];
  // HasSpoonSunk serves the normal spoon; an inverted one turns the other way and is tested here.
  // DeltaAngle gives a signed angle, so 350 counts as -10. With a target of -30 the spoon is far
  // enough above 31.
  if (!invertSpoonAngle) return HasSpoonSunk(spoonIndex);
  return spoon && DeltaAngle(0, spoon->transform.LocalAngle()) > 1 - angleToRotateSpoon[spoonIndex];
}

void Enemy_Island_Catapult::Shoot(int spoonIndex) {
  TellCrewOfThrow(spoonIndex);
  ThrowSeated(spoonIndex);
  EnemyCatapultBase::Shoot(spoonIndex);
}

// Who lost his spoon while he was frozen flees now.
void Enemy_Island_Catapult::OnCharacterUnFrozen() {
  for (int i = 0; i < SpoonCount(); i++)
    if (Operator(i) && !catapultSpoons[i]->IsActive()) Operator(i)->EscapingProcess();
}

}  // namespace Logic::Weapon::Catapult
