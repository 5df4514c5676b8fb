/*
 * Works a catapult whose throws come in pairs. OnFrame passes the ready spoons to WorkSpoon, and
 * Shoot alternates between a short recharge of its own and the full shot of the base class, with
 * twinLaunched as the switch.
 */
#include "game/core/sound/SoundsManager.h"
#include "game/enemies/framework/classic/EnemyCatapultBase.h"

namespace Logic::Weapon::Catapult {

// Throws twice in quick succession before it recharges.
class Enemy_Island_HandCatapult : public EnemyCatapultBase {
 public:
  bool invertSpoonAngle = false;
  FIELDS(Enemy_Island_HandCatapult, EnemyCatapultBase, invertSpoonAngle)

  void SpawnWeapon() override;
  void Shoot(int spoonIndex) override;
  void FreeLoadedCatapult() override { DropAllSeated(); }

  void SetSpoonRotation(int spoonIndex);
  void SetCharacterAnimationTime(int spoonIndex) { PullWithCrew(spoonIndex); }
  bool CheckSpoonRotation(int spoonIndex) const;

  void OnFrame() override;

 private:
  bool twinLaunched = false;  // the next throw is the second of its pair
};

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
  // Mirrors the pulled angle about the rest angle, so the spoon goes as far to the other side.
  // With rest 10 and pulled 40 the target is -20.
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
  // The exchange returns the old value and flips the flag. The first throw finds false and takes
  // the short way below; the second finds true and ends in the base class.
  if (std::exchange(twinLaunched, !twinLaunched)) return EnemyCatapultBase::Shoot(spoonIndex);
  SoundsManager::PlaySound("CatapultLaunch");
  EnableSpoonSpring(spoonIndex);
  IsRecharged[spoonIndex] = false;
  // The tenth of a second must be set before RechargeWeapon starts, as it is what brings the
  // second throw so soon.
  ShootRechargeTime[spoonIndex] = 0.1f;
  StartRoutine(RechargeWeapon(spoonIndex));
}

}  // namespace Logic::Weapon::Catapult
