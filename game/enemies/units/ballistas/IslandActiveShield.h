#pragma once
#include "game/enemies/units/ballistas/IslandLauncher.h"
#include "runtime/physics/joints/Joint.h"

class HingeJoint;
class SpringJoint;

namespace Logic::Weapon::Ballista {

// A fortress with three manned stations: a cannon, the shield that swings open for its shots, and a catapult's spoon.
// It stands until both weapons are out of action. The cannon's operator is the first of its crew.
class IslandActiveShield : public IslandLauncher {
 public:
  std::vector<float> DelayAfterStartShooting = std::vector<float>(5);  // before the cannon's first shot, by upgrade
  std::vector<Ref<WeaponPart>> partForEscapeCharacterProtection;       // the shield's operator flees with any of them
  Ref<WeaponPart> weaponCannon, weaponSpoon;
  Ref<HingeJoint> protectionJoint;
  Ref<Character::CharacterBase> protectionCharacter, cannonCharacter, spoonCharacter;
  Ref<Transform> spoonProjectilePosition;
  float spoonProjectileScaleFactor = 1;
  bool includeBaseAngle = false;  // the spoon's angle counts from the body that its spring is tied to
  float minSpoonRechargeTime = 1, maxSpoonRechargeTime = 2;
  FIELDS(IslandActiveShield, IslandLauncher, DelayAfterStartShooting, partForEscapeCharacterProtection, weaponCannon,
         weaponSpoon, protectionJoint, protectionCharacter, cannonCharacter, spoonCharacter, spoonProjectilePosition,
         spoonProjectileScaleFactor, includeBaseAngle, minSpoonRechargeTime, maxSpoonRechargeTime)

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void WeaponDestroyed() override;
  void LoadProjectileToCatapult() override;
  void Shoot() override;
  void LauncherDestroyed(SceneObject& launcher) override;
  void CharacterKilled(Character::CharacterBase& character) override;
  void PartDestroyed(bool isCritical) override;
  void OnCharacterFrozen() override;
  void OnCharacterUnFrozen() override;

  void OnFrame() override;

 private:
  static constexpr JointMotor protectionOpening{150, 20000}, protectionClosing{-200, 20000};
  bool IsInCrew(const Ref<Character::CharacterBase>& man) const {
    return std::ranges::count(weaponCharacters, man) > 0;
  }
  void CheckTotalWeaponStates();
  void LeaveLostStations();
  void SetGunnerHolding(bool holds);
  void CannonWorkTick();
  Routine ShootDelay();
  Routine ProtectionRandomWork();
  void SwingProtection(bool open);
  void ProtectionCharacterKilled();

  // In IslandActiveShieldSpoon.cpp
  void SpoonWorkTick();
  void LoadSpoon();
  void SetSpoonRotation();
  void DisableSpoonSpring();
  void EnableSpoonSpring();
  bool HasSpoonSunk() const;
  void SpoonShoot();
  void GetNextSpoonRechargeTime();
  Routine RechargeWeapon(float rechargeTime);
  void GetSpoonAimDistance();
  void NarrowToMiss(float& min, float& max);
  void CalculateTopBounds(Vector2 point, float& min, float& max) const;
  void CalculateBottomBounds(Vector2 point, float& min, float& max) const;
  float CalculateAimingAngleToHit(Vector2 point) const;  // an aim distance; -1 out of reach

  double canShootTime = 0;
  RoutineHandle shootDelay;
  bool isCannonCharacterStartedEscaping = false;

  Ref<WeaponPart> protectionPart;
  bool protectionWorking = false;
  bool protectionMovement = false;        // for a shot
  bool randomProtectionMovement = false;  // idly, since the cannon is lost

  Ref<Projectile::BaseProjectile> spoonProjectile;
  Ref<SpringJoint> spoonSpring;
  bool canSpoonShoot = false, spoonRecharged = false;
  float spoonDefaultRotation = 0, minSpoonRotate = 0, maxSpoonRotate = 0;
  float spoonAimDistance = noAim, angleToRotateSpoon = 0;
  BoundingBox spoonTargetBounds;
  bool spoonBoundsSetted = false, spoonCanShootTop = true;
};

}  // namespace Logic::Weapon::Ballista
