#pragma once
#include "game/core/GameSide.h"
#include "game/enemies/framework/WeaponGeneric.h"

class Bubble;
namespace Logic::Additional {
class PhysicsPath;
}
namespace Logic::Global {
class LevelLogic;
}

// Stands on the root of every unit in a level and binds it to that level: places it, says whether it may act, and hears
// of its end.
class WeaponController : public Component {
 public:
  GameSide weaponSide = GameSide::AI;
  Ref<Logic::Weapon::WeaponGeneric> weapon;  // the first below it, unless content names it
  Ref<WeaponPart> partForCheckWeaponCanGetDamage;
  std::vector<Ref<Collider>> clearZones;  // each beside a ClearZone that protects the unit
  bool IsWeaponStatic = false;            // stands on its place, as island weapons do
  FIELDS(WeaponController, Component, weaponSide, weapon, partForCheckWeaponCanGetDamage, clearZones, IsWeaponStatic)

  // Once, for a new instance; it stays inactive until it is spawned.
  virtual void InitializeWeapon(Ref<Logic::Global::LevelLogic> levelLogic,
                                Ref<Logic::Global::LevelProjectileControll> projectileControl);
  virtual void SpawnWeapon(Vector2 spawnPoint);
  virtual void WeaponDestroyed();
  virtual void ReturnWeaponToPool() {}  // at once
  virtual std::string GetWeaponName() const { return {}; }
  virtual void SetFrozenShield() {}
  virtual void DestroyFrozenShield() {}
  virtual bool CheckTowerShieldActive() const { return false; }

  void EnableWeapon() { IsWeaponEnabled = true; }
  virtual void DisableWeapon() { IsWeaponEnabled = false; }
  Routine DelayWeaponEnabling(float time);
  void SetPhysicPath(Ref<SceneObject> path);

  bool CheckAbilityPresence(WeaponSpecialAbilities ability) const { return weapon->CheckAbilities(ability); }
  bool CheckGroundWeapon() const;
  bool CheckFlyingWeapon() const;
  bool IsVisibleOnScreen() const;

  void OnCreated() override;
  void OnDisabled() override { isImprisonedInBubble = false; }

  Ref<Logic::Global::LevelLogic> CurrentLevelLogic;  // none in tank mode
  Ref<Logic::Additional::PhysicsPath> physicPath;
  Ref<Bubble> bubble;
  bool IsWeaponEnabled = false;    // it may aim, shoot and move
  bool IsWeaponDestroyed = false;  // it is back in its pool after its end
  bool IsSelfDestructs = false;    // nobody is paid for it
  bool isImprisonedInBubble = false;
  bool isTeleportation = false;

 private:
  void SwitchClearZones(bool on);
};
