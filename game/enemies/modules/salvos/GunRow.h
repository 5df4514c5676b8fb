#pragma once
#include "game/enemies/modules/UniversalWeaponCannon.h"

namespace Logic::Weapon::UniversalWeapon {

// What cannons share whose shots walk from gun to gun. They last as long as one gun does.
class GunRow : public UniversalWeaponCannon {
 public:
  float delayBetweenShots = 0.2f;
  std::vector<Ref<Transform>> porjectilesPos;  // one a gun
  std::vector<Ref<WeaponPart>> gunsParts;
  FIELDS(GunRow, UniversalWeaponCannon, delayBetweenShots, porjectilesPos, gunsParts)

  void Reset() override;
  void StopWeaponRoutines() override;
  void LoadProjectileToWeapon() override;

 protected:
  bool CheckLauncherDestroyed() override;
  WeaponPart& Gun() const { return *gunsParts[index]; }
  bool IsGunOut() const;  // broken or frozen
  void NextGun() { index = (index + 1) % gunsParts.size(); }
  void TurnGun(const WeaponPart& gun, float mostDegrees) const;
  void StartQueue(Routine queue);
  void EndQueue();
  void AbandonQueue();

  size_t index = 0;  // whose turn it is
  RoutineHandle queueRoutine;
};

}  // namespace Logic::Weapon::UniversalWeapon
