/*
 * Joins the grid flight of FlyWeaponGeneric to the shield interface, so that one object answers
 * both the weapon events and the shield's questions. Weapon, part and character events come in
 * through the overrides, while the private helpers run the launcher's squeeze and the sounds. The
 * module and shield references are filled in by InitializeWeapon and used from then on.
 */
#pragma once
#include "game/abilities/shields/IShieldedEnemyWeapon.h"
#include "game/enemies/framework/flying/FlyWeaponGeneric.h"
#include "runtime/time/Tween.h"

class Animator;
class SpriteRenderer;
namespace Logic::Shield {
class CircleShield;
class EnemyUniversalShield;
}  // namespace Logic::Shield
namespace Logic::Weapon::UniversalWeapon {
class UniversalWeaponSpawnUnit;
}

namespace Logic::Weapon {

// An airship that roams under a shield, and squeezes other units out of its belly. Its first stickman is the pilot.
class EnemyFlyDirigable : public FlyWeaponGeneric, public Shield::IShieldedEnemyWeapon {
 public:
  static constexpr const char* SOUND_NAME_SHIELD_DEACTIVATING = "ElectroShield_Disabling";

  // In seconds. With the defaults the squeeze is complete 0.7 after the shot, and the ejection
  // ends 0.4 later, at 1.1.
  float spawnCapsuleEffectStretchingDuration = 0.7f;
  float spawnCapsuleEffectEjectionDuration = 0.4f;
  float spawnCapsuleEffectResetDuration = 0.5f;
  Ref<WeaponPart> enginePart;  // frozen, it lets the ship drop
  Ref<Animator> wingsAnimator;
  FIELDS(EnemyFlyDirigable, FlyWeaponGeneric, spawnCapsuleEffectStretchingDuration, spawnCapsuleEffectEjectionDuration,
         spawnCapsuleEffectResetDuration, enginePart, wingsAnimator)

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void OnProjectileShooted(UniversalWeaponBase& module, Ref<Projectile::BaseProjectile> projectile,
                           ProjectileType type) override;
  void PartDestroyed(bool isCritical) override;
  void OnPartFrozen(WeaponPart& part) override;
  void OnCharacterFrozen() override;
  void OnCharacterUnFrozen() override;
  void OnCharacterBeganDansing(Character::CharacterBase& character) override;
  void OnCharacterFinishedDansing(Character::CharacterBase& character) override;
  // Returns without effect while the pilot, the engine, a bubble or destruction forbids flying, so
  // callers need not check these themselves.
  void UnpauseMoving();
  // This is also how the fall after an engine freeze ends.
  void CollisionWithGround() override { WeaponDestroyed(); }
  void WeaponDestroyed() override;
  void OnDestroyed() override;

  int ChargesLeft() const override;
  // Empty, as the sounds are played elsewhere: OnEnemyFirstShow has the one for raising the
  // shield, OnShieldDeactivating the one for losing it.
  void ShieldDefenceActivated() override {}
  void ShieldDefenceDeactivated() override {}
  void ShieldDefenceHitted(bool maxHit) override;
  // The shield interface asks for these two as well; both pass on the flight base's answer.
  bool IsBaseWeaponDestroyed() const override { return FlyWeaponGeneric::IsBaseWeaponDestroyed(); }
  Ref<WeaponGeneric> GetWeaponGeneric() override { return FlyWeaponGeneric::GetWeaponGeneric(); }

 protected:
  void OnEnemyFirstShow() override;

 private:
  void OnShieldDeactivating(Ref<Shield::CircleShield> shield);
  SpriteRenderer& LauncherLook() const;
  Tween Compress(float from, float to, float seconds);
  void Eject();
  void Relax();
  void StopEngineSound();

  Ref<UniversalWeapon::UniversalWeaponSpawnUnit> spawnUnitWeapon;
  // Null when there is no shield below the ship; ChargesLeft and ShieldDefenceHitted count on it
  // being there.
  Ref<Shield::EnemyUniversalShield> enemyShield;
  // Holds whichever step of the squeeze is current; each step overwrites the last.
  Tween capsuleDropTween;
};

}  // namespace Logic::Weapon
