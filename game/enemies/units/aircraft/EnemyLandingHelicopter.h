#pragma once
#include "game/enemies/framework/flying/FlyByGridWeaponGeneric.h"
#include "runtime/time/Tween.h"

namespace Logic::Weapon::UniversalWeapon {
class UniversalWeaponSpawnUnit;
}

namespace Logic::Weapon {

// A transport that brakes to drop kamikazes through a portal in its hull. Without its pilot, who is its first stickman,
// or without its rotor it limps on.
class EnemyLandingHelicopter : public FlyByGridWeaponGeneric {
 public:
  Ref<WeaponPart> movingPart;                   // the rotor
  std::vector<Ref<WeaponPart>> proppelersPart;  // frost stops their animators
  Ref<SceneObject> effectPortalIdle;
  Ref<SceneObject> effectPortalSpawnKamikaze;  // a drop takes a quarter of its particles' duration
  float slowdownBeforeKamikazeJump = 0.1f;     // a share of its speed
  float slowdownBeforeKamikazeJumpTime = 1;
  float accelerationBeforeKamikazeJumpTime = 0.4f;
  float iceProjectileDamageMultiplier = 1;
  float slowdownFlyMultiplier = 0.3f;  // when it limps
  FIELDS(EnemyLandingHelicopter, FlyByGridWeaponGeneric, movingPart, proppelersPart, effectPortalIdle,
         effectPortalSpawnKamikaze, slowdownBeforeKamikazeJump, slowdownBeforeKamikazeJumpTime,
         accelerationBeforeKamikazeJumpTime, iceProjectileDamageMultiplier, slowdownFlyMultiplier)

  void SpawnWeapon() override;
  void OnProjectileShooted(UniversalWeaponBase& module, Ref<Projectile::BaseProjectile> projectile,
                           ProjectileType type) override;
  void CharacterKilled(Character::CharacterBase& character) override;
  void PartDestroyed(bool isCritical) override;
  void OnPartFrozen(WeaponPart& part) override;
  void OnPartUnFrozen(WeaponPart& part) override;
  void OnCharacterBeganDansing(Character::CharacterBase& character) override;
  void OnCharacterFinishedDansing(Character::CharacterBase& character) override;
  bool IsCanMoving() const override;
  void OnFrame() override;

 protected:
  void OnEnemyFirstShow() override;

 private:
  std::vector<Ref<UniversalWeapon::UniversalWeaponSpawnUnit>> Spawners() const;
  void ClosePortals();
  void BrakeForDrop();
  Tween ChangePace(float to, float seconds);
  void Limp();
  void DestroyPassengers();
  void SetSpinning(WeaponPart& part, bool isSpinning) const;

  Ref<UniversalWeapon::UniversalWeaponSpawnUnit> spawnUnitWeapon;
  float flyspeedMuiltiplier = 1;
  Tween paceTween;
};

}  // namespace Logic::Weapon
