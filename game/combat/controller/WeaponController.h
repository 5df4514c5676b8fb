#pragma once
#include "game/enemies/framework/WeaponGeneric.h"

namespace Logic::Global {
class LevelLogic;
}

// Stands on the root of every unit in a level and binds it to that level: places it, says whether it may act, and hears
// of its end.
class WeaponController : public Component {
 public:
  GameSide weaponSide = GameSide::AI;
  Ref<Logic::Weapon::WeaponGeneric> weapon;  // the one below it, unless content names it
  Ref<WeaponPart> partForCheckWeaponCanGetDamage;
  bool IsWeaponStatic = false;  // stands on its place, as island weapons do
  FIELDS(WeaponController, Component, weaponSide, weapon, partForCheckWeaponCanGetDamage, IsWeaponStatic)

  // Once, for a new instance; it stays inactive until it is spawned.
  virtual void InitializeWeapon(Ref<Logic::Global::LevelLogic> levelLogic,
                                Ref<Logic::Global::LevelProjectileControll> projectileControl);
  virtual void SpawnWeapon(Vector2 spawnPoint);
  virtual void WeaponDestroyed();

  virtual bool IsTowerShieldActive() const { return false; }  // Least form: no skill raises one yet.
  void EnableWeapon() { IsWeaponEnabled = true; }
  void DisableWeapon() { IsWeaponEnabled = false; }
  Routine DelayWeaponEnabling(float time);
  bool CheckAbilityPresence(WeaponSpecialAbilities ability) const { return weapon->CheckAbilities(ability); }

  Ref<Logic::Global::LevelLogic> CurrentLevelLogic;
  bool IsWeaponEnabled = false;    // it may aim, shoot and move
  bool IsWeaponDestroyed = false;  // it is back in its pool after its end
  bool isImprisonedInBubble = false;
  bool IsSelfDestructs = false;  // nobody is paid for it
};
