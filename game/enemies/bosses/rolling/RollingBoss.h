/*
 * Declares the shared base of the rolling bosses, which leaves to them the damage of their own
 * blast and the first steps of their death. A subclass overrides WeaponDestroyed to set
 * isDestroyed once, stop movement and shooting, and then call BlowUp. It may add to StartShooting,
 * which runs on the first arrival at the line after a spawn. The modules are collected in
 * OnCreated, so an override of that has to call the base before it uses them.
 */
#pragma once
#include "game/enemies/bosses/SelfLedBoss.h"
#include "game/enemies/framework/ICharacterInWeapon.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "game/enemies/modules/IUniversalWeaponBase.h"
#include "runtime/physics/joints/Joint.h"

class CollisionDetect;
enum class AchievementType : int;
namespace Logic::Additional {
class Explosive;
}
namespace Logic::Weapon::UniversalWeapon {
class UniversalWeaponSpawnUnit;
}

namespace Logic::Weapon {

// A boss that rolls to a line inside the view and fights from there. Without its modules it rolls on, and blows up at
// the tower.
class RollingBoss : public WeaponGeneric,
                    public SelfLedBoss,
                    public ICharacterInWeapon,
                    public UniversalWeapon::IUniversalWeaponBase {
 public:
  std::vector<Ref<Character::CharacterBase>> weaponCharacters;
  // At least one entry is needed, and a WheelJoint on each, since the motor settings are read from
  // the first and written to all.
  std::vector<Ref<SceneObject>> catapultWheels;
  std::vector<Ref<CollisionDetect>> collisionDetectors;
  Ref<Additional::Explosive> explosive;
  float MovingOffsetFromRightSide = 10;  // where its first part stops
  FIELDS(RollingBoss, WeaponGeneric, weaponCharacters, catapultWheels, collisionDetectors, explosive,
         MovingOffsetFromRightSide)

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SetCatapultName(const std::string& name) override;
  void SetCatapultUpgrade(int level) override;
  void SpawnWeapon() override;
  void OnHitPart(WeaponPart&, float) override {}
  void LauncherDestroyed(SceneObject&) override {}
  const std::vector<Ref<Character::CharacterBase>>& GetAllCharacters() const override { return weaponCharacters; }

  // Neither argument is used; the speed comes from the first wheel's own motor.
  void StartWeaponMoving(float movePosition, float speedMultiplier) override;
  void StopWeaponMoving() override;
  bool IsAnyPartForMoveFrozen() const override;

  Ref<WeaponGeneric> GetWeaponGeneric() override;
  bool IsMirrored() const override { return transform.WorldScale().x < 0; }
  bool IsGameEnded() const override { return isGameEnded; }
  bool IsBaseWeaponDestroyed() const override { return isDestroyed; }

  void OnCreated() override;
  void OnEnabled() override;
  void OnDisabled() override;
  void OnFrame() override;

 protected:
  using Module = UniversalWeapon::UniversalWeaponBase;

  virtual void StartShooting();
  void StopShooting();
  virtual float PiercingDamage() const = 0;  // what its own blast does to each of its parts
  // The flag is true when contact with the tower set it off, and false for lost wheels or the
  // boss's death.
  void DetonateExplosive(bool towerTouched);
  void BlowUp(AchievementType kill);  // the last steps of its death

  std::vector<Ref<Module>> listOfWeapons;
  Ref<UniversalWeapon::UniversalWeaponSpawnUnit> spawnUnitWeapon;

 private:
  void CheckBossShowed();
  void CheckStopLine();
  bool CheckAllWeaponsDestroyed() const;
  void CheckTowerRam();
  void DriveWheels();
  void GameEnded(bool isWin);
  void GameContinued() { isGameEnded = false; }

  // DriveWheels applies wheelMotor, whose speed drops to zero on a stop; initialWheelMotor stays
  // unchanged as the source for the next start.
  JointMotor wheelMotor, initialWheelMotor;
  // bossIsStartRam stays set until the next spawn and switches off the check of the stop line.
  bool bossIsMoving = false, bossIsShowed = false, bossIsStartRam = false, initialPositionReached = false;
  bool isGameEnded = false;
};

}  // namespace Logic::Weapon
