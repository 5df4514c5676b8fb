#pragma once
#include "game/player/launchers/AimingDots.h"
#include "game/player/launchers/ControlFinger.h"

class WeaponController;
class WeaponPart;
namespace Logic::Global {
class LevelProjectileControll;
}
namespace Logic::Projectile {
class BaseProjectile;
}

namespace Logic::Weapon {

// What all of the player's weapons have in common, whatever unit each is built on: a finger aims, dots show the flight,
// letting go shoots. A family of weapons derives from it, once its unit is among those at the end of
// PlayerLauncher.cpp:
//   class PlayerCatapultBase : public PlayerLauncher<CatapultBase>
template <class Unit>
class PlayerLauncher : public Unit {
 public:
  Ref<Transform> aimHolder;  // of the dots

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void OnHitPart(WeaponPart& part, float hitForce) override;
  void WeaponDestroyed() override;

  void OnEnabled() override;
  void OnDisabled() override;
  void OnFrame() override;

 protected:
  virtual void Pull() = 0;   // in each frame in which the finger holds on
  virtual void LetGo() = 0;  // when it has let go
  Vector2 Swipe() const { return controlFinger.Swipe(); }

  // Puts the next projectile there. Nothing as long as none is ready: then it is asked for again in the next frame.
  Ref<Projectile::BaseProjectile> Load(Ref<Transform> seat);
  void ShowFlight(const Projectile::BaseProjectile& projectile, Vector2 impulse, int spacing);
  void Launch(Projectile::BaseProjectile& projectile, Vector2 impulse);
  // The end of every shot, also of one for which nothing was ready.
  void ShotDone();

 private:
  void ResetControlFinger();
  void GameEnded(bool isWin);

  ControlFinger controlFinger;
  AimingDots dots;
};

}  // namespace Logic::Weapon
