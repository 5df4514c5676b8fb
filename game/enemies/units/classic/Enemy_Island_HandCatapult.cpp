#include "game/enemies/units/classic/Enemy_Island_HandCatapult.h"

#include "game/core/sound/SoundsManager.h"

namespace Logic::Weapon::Catapult {

void Enemy_Island_HandCatapult::SpawnWeapon() {
  EnemyCatapultBase::SpawnWeapon();
  SetSpoonsMass(0.5f);
}

void Enemy_Island_HandCatapult::OnFrame() {
  if (!MayWork() || IsOperatorDancing(0)) return;
  for (int i = 0; i < SpoonCount(); i++)
    if (IsSpoonReady(i)) WorkSpoon(*this, i);
}

void Enemy_Island_HandCatapult::SetSpoonRotation(int spoonIndex) {
  angleToRotateSpoon[spoonIndex] = 2 * spoonDefaultRotation[spoonIndex] - PulledAngle(spoonIndex);
}

bool Enemy_Island_HandCatapult::CheckSpoonRotation(int spoonIndex) const {
  if (!catapultSpoons[spoonIndex]) return false;
  float angle = catapultSpoons[spoonIndex]->transform.LocalAngle();
  return invertSpoonAngle ? angle > -angleToRotateSpoon[spoonIndex] : angle < angleToRotateSpoon[spoonIndex];
}

void Enemy_Island_HandCatapult::Shoot(int spoonIndex) {
  TellCrewOfThrow(spoonIndex);
  ThrowSeated(spoonIndex);
  if (std::exchange(twinLaunched, !twinLaunched)) return EnemyCatapultBase::Shoot(spoonIndex);
  SoundsManager::PlaySound("CatapultLaunch");
  EnableSpoonSpring(spoonIndex);
  IsRecharged[spoonIndex] = false;
  ShootRechargeTime[spoonIndex] = 0.1f;
  StartRoutine(RechargeWeapon(spoonIndex));
}

}  // namespace Logic::Weapon::Catapult
