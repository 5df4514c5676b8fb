#pragma once
#include "runtime/object/Component.h"

class Animator;

namespace Logic::Weapon::Ballista {

class Enemy_Island_Ballista_4;

// The drum of a four-arrow ballista. Its clip fires the volley, each arrow a little higher than the last.
class Island_Ball_4_Launcher : public Component {
 public:
  Ref<SceneObject> objSmoke;  // from its first volley on
  FIELDS(Island_Ball_4_Launcher, Component, objSmoke)

  // Told by its ballista
  void WeaponInitialized();
  void StartFire();
  void PauseAnimation();
  void UnpauseAnimation();

  // Told by its clip
  void Shoot(int projectileID);
  void EndShooting();
  void EnableSmoke();
  OPERATIONS(Component, Shoot, EndShooting, EnableSmoke)

  void OnCreated() override;
  void OnEnabled() override { UnpauseAnimation(); }

 private:
  Ref<Enemy_Island_Ballista_4> BaseController;
  Ref<Animator> machinegunAnimator;
  float maxRotationAngle = 0;
};

}  // namespace Logic::Weapon::Ballista
