#pragma once
#include "game/enemies/framework/SimpleWeaponGeneric.h"
#include "game/enemies/units/machines/WindyCloth.h"
#include "runtime/graphics/Material.h"
#include "runtime/physics/joints/Joint.h"
#include "runtime/time/Tween.h"

class Body;
class BoxCollider;
class SpriteRenderer;

namespace Logic::Weapon::UniversalWeapon {
class UniversalWeaponCannon;
}

namespace Logic::Weapon {

// A sand yacht that dodges: when a shot comes near, it sails to the far end of its island, turns, and sails home.
class EnemyIslandDesertSail : public SimpleWeaponGeneric {
 public:
  enum class StateMove { RIGHT = 0, LEFT = 1, STOP = 2, NONE = 3 };

  Ref<BoxCollider> platformCollider;
  std::vector<Ref<SceneObject>> hingeWheels;  // each with a hinge that drives it and a weld that locks it
  Ref<WeaponPart> mastPart;
  Ref<SpriteRenderer> sail, flag;
  Ref<SceneObject> flagpole;
  float durationRotateSail = 0.5f;
  float distortionValueSail = 0.2f, distortionValueSailBack = 0.5f;  // standing, and under way
  std::vector<Ref<WeaponPart>> sailParts;                            // their frost is the sail's
  Ref<WeaponPart> flagPart;
  Ref<SpriteRenderer> sailRenderer, flagRenderer;
  Ref<Material> frozenSailMaterial, frozenFlagMaterial;
  JointMotor joinWheelMotor;
  int islandSizeXDivider = 4;  // it turns this part of the island's width from the middle
  float speedWheels = 1500, torqueWheels = 8000;
  FIELDS(EnemyIslandDesertSail, SimpleWeaponGeneric, platformCollider, hingeWheels, mastPart, sail, flag, flagpole,
         durationRotateSail, distortionValueSail, distortionValueSailBack, sailParts, flagPart, sailRenderer,
         flagRenderer, frozenSailMaterial, frozenFlagMaterial, joinWheelMotor, islandSizeXDivider, speedWheels,
         torqueWheels)

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void WeaponDestroyed() override;
  void OnPartFrozen(WeaponPart& part) override;
  void OnPartUnFrozen(WeaponPart& part) override;
  void OnCharacterUnFrozen() override;
  void OnCharacterBeganDansing(Character::CharacterBase& character) override;
  void OnCharacterFinishedDansing(Character::CharacterBase& character) override;
  void CharacterKilled(Character::CharacterBase& character) override;

  StateMove State() const { return stateMove; }

  void OnTriggerEnter(Collider& other) override;
  void OnPhysicsStep() override;

 private:
  static constexpr JointMotor zeroSpeedMotor{0, 1000000};

  bool CanDodge() const;
  void MoveRight();
  void EscapeFromProjectiles();
  void MoveLeft();
  void StopMove();
  void PauseActions();
  void UnpauseActions();

  void FreezeSail(WeaponPart& part);
  void UnfreezeSail();
  void ForceUnfreezeSail() { sailCloth.Thaw(); }
  void FreezeFlag();
  void UnfreezeFlag();
  bool IsWheelsFrozen() const;

  float PlatformX(float side) const;  // home is -1, the far point 1
  void Drive(JointMotor motor);
  void LockWheels(bool isLocked);
  void Brake();
  void LockParts(bool isLocked);
  void SetGunDrag(float drag);
  void Trim(float distortion, float mastTurn);
  Body& GunBody() const;
  Character::CharacterBase& Sailor() const { return *weaponCharacters.front(); }

  StateMove stateMove = StateMove::STOP;
  bool isOverlap = true;  // it may begin a dodge
  bool isPaused = false;
  Ref<UniversalWeapon::UniversalWeaponCannon> cannonWeapon;
  std::vector<Ref<WeaponPart>> wheelParts;
  std::vector<JointMotor> wheelMotors;
  WindyCloth sailCloth, flagCloth;
  Tween mastTurning;
};

}  // namespace Logic::Weapon
