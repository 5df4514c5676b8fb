#pragma once
#include "game/enemies/modules/UniversalWeaponCannon.h"
#include "game/level/props/ICollisionDetector.h"

class ParticleSystem;
namespace Logic::Additional {
class CustomWindZone;
}

namespace Logic::Weapon::UniversalWeapon {

// It aims like a cannon, and then blows. What flies into its blades is smashed or thrown back.
class UniversalWeaponFan : public UniversalWeaponCannon, public ICollisionDetector {
 public:
  INNER_ENUM(FanState, Passive = 0, Active = 1)

  int minFanForce = 100, maxFanForce = 200;  // the latter is never reached
  float fanActiveStateDuration = 5;
  SoundName windLoopSound;  // without it the fan is silent altogether
  SoundName fanLowRotationSound, fanHighRotationSound;
  Ref<Additional::CustomWindZone> windZone;
  std::vector<Ref<ParticleSystem>> fanParticles;
  FIELDS(UniversalWeaponFan, UniversalWeaponCannon, minFanForce, maxFanForce, fanActiveStateDuration, windLoopSound,
         fanLowRotationSound, fanHighRotationSound, windZone, fanParticles)

  // For a host that does the aiming: it turns there, and blows once.
  void BlowAt(float angle) {
    cannonRotationAngle = angle;
    StartWeaponShooting(true);
    weaponisRecharged = weaponAimingStarted = true;
  }
  bool IsBlowing() const { return fanState == FanState::Active; }

  Routine ActivateFan();
  void DisableWind();
  void PlayWindLoopSound() const { PlayFanSound(windLoopSound); }
  void PlayFanRotationLowSound() const { PlayFanSound(fanLowRotationSound); }
  void PlayFanRotationHighSound() const { PlayFanSound(fanHighRotationSound); }
  void StopWindLoopSound() const { StopFanSound(windLoopSound); }
  void StopFanRotationLowSound() const { StopFanSound(fanLowRotationSound); }
  void StopFanRotationHighSound() const { StopFanSound(fanHighRotationSound); }

  void InitiazileWeapon(Ref<Global::LevelProjectileControll> controll, Ref<IUniversalWeaponBase> stageBase) override;
  void Reset() override;
  void StopWeaponShooting() override;
  void WeaponDestroyed() override;
  void OnPartFrozen(WeaponPart& part) override;
  void OnPartUnFrozen(WeaponPart& part) override;
  void OnPartDestroyed() override;
  void OnDetectChildCollision2D(SceneObject& child, const Contact& collision) override;
  void OnFrame() override;
  void OnDisabled() override;
  void OnDestroyed() override { StopSounds(); }

 protected:
  FanState fanState = FanState::Passive;

 private:
  bool MayWork();
  void KeepWindOffPlayer();
  void FanReaction(SceneObject& obj);
  void SetParticleStateEmission(bool state) const;
  void PlayFanSound(const SoundName& name) const;
  void StopFanSound(const SoundName& name) const;
  void StopSounds() const;

  Ref<Animator> fanAnimator;
  float windLength = 0;  // of the whole zone, once it has blown
};

}  // namespace Logic::Weapon::UniversalWeapon
