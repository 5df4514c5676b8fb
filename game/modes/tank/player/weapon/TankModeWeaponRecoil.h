#pragma once
#include "runtime/math/Vector.h"
#include "runtime/object/Component.h"

class IHasRecoil;

// Beside a main weapon: kicks its launcher with each shot.
class TankModeWeaponRecoil : public Component {
 public:
  bool overrideDirection = false;  // otherwise it is that of the shot
  Vector2 direction{1, 0};
  float forceMultiplier = 10;
  FIELDS(TankModeWeaponRecoil, Component, overrideDirection, direction, forceMultiplier)

  void OnCreated() override;
  void OnEnabled() override;
  void OnDisabled() override;

 private:
  void Kick(Vector2 power);

  Ref<IHasRecoil> weapon;
  bool isInitialized = false;
};
