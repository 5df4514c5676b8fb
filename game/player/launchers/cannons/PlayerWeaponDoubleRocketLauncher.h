#pragma once
#include "game/player/launchers/cannons/Player_rocket_launcher.h"

class IInitializator;
class RoloutPunch;

namespace Logic::Weapon::Cannon {

// Two tubes that aim together and fire a rocket each. When the first is lost, the second takes its place.
class PlayerWeaponDoubleRocketLauncher : public Player_rocket_launcher {
 public:
  Ref<WeaponPart> secondCannonLauncher;
  Ref<Transform> secondProjectilePositon;
  Ref<Transform> arcShieldPosition;  // rides on the tube that is the first
  Ref<Transform> secondIndicatorPosition;
  Ref<RoloutPunch> firstPuncher, secondPuncher;
  std::vector<Ref<WeaponPart>> freezable;  // frost on one of them stops the control
  bool doFriendlyProjectilesApplyImposeEffect = false;
  FIELDS(PlayerWeaponDoubleRocketLauncher, Player_rocket_launcher, secondCannonLauncher, secondProjectilePositon,
         arcShieldPosition, secondIndicatorPosition, firstPuncher, secondPuncher, freezable,
         doFriendlyProjectilesApplyImposeEffect)

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void WeaponDestroyed() override;
  void Shoot() override;
  void LauncherDestroyed(SceneObject& launcher) override;

  void OnFrame() override {
    if (!IsAnyFrozen(freezable)) Player_rocket_launcher::OnFrame();
  }

 protected:
  void RotateItself(float speedMulti) override;

 private:
  // A tube, and all that goes with being the first.
  struct Lead {
    Ref<WeaponPart> tube;
    Ref<Transform> muzzle, arcShieldParent, indicatorParent;
    Ref<RoloutPunch> puncher;
  };

  void SetLead(const Lead& lead);
  void LauncherRepairedHandler(Ref<WeaponPart> part);
  bool HasSecondTube() const;
  void Prepare(Shot& rocket) const;
  void ShootSecond(const Shot& first, Vector2 impulse);

  Ref<WeaponPart> firstCannonLauncher;
  Lead initial;
  Quaternion initialIndicatorLocalRotation;
  std::vector<Ref<IInitializator>> initializators;
};

}  // namespace Logic::Weapon::Cannon
