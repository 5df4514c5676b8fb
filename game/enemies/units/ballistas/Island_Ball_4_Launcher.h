#pragma once
#include "game/enemies/units/ballistas/Enemy_Island_Ballista_4.h"
#include "runtime/animation/Animator.h"

namespace Logic::Weapon::Ballista {

// Least form: plays the drum's volley and fires its arrows, without smoke, sound or sweep.
class Island_Ball_4_Launcher : public Component {
  FIELDS(Island_Ball_4_Launcher, Component)

 public:
  void WeaponInitialized() { UnpauseAnimation(); }
  void StartFire() { Get<Animator>()->Trigger("isFire"); }
  void PauseAnimation() { Get<Animator>()->speed = 0; }
  void UnpauseAnimation() { Get<Animator>()->speed = 1; }
  void Shoot(int projectileID) { GetAbove<Enemy_Island_Ballista_4>()->ShootArrow(projectileID); }
  void EndShooting() { GetAbove<Enemy_Island_Ballista_4>()->isShooting = false; }
  OPERATIONS(Component, Shoot, EndShooting)

  void OnEnabled() override { UnpauseAnimation(); }
};

}  // namespace Logic::Weapon::Ballista
