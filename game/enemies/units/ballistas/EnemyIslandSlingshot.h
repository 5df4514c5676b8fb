#pragma once
#include "game/enemies/units/ballistas/Enemy_Island_Ballista.h"
#include "runtime/time/Tween.h"

class SliderJoint;

namespace Logic::Weapon::Ballista {

// A slingshot on a hydraulic arm. It comes loaded, and winds itself up again a second after each shot.
class EnemyIslandSlingshot : public Enemy_Island_Ballista {
 public:
  Ref<SceneObject> gear;
  Ref<Transform> overrideProjectilePosition;  // its pouch
  Ref<SliderJoint> hydraulics;
  FIELDS(EnemyIslandSlingshot, Enemy_Island_Ballista, gear, overrideProjectilePosition, hydraulics)

  void SpawnWeapon() override;
  void WeaponDestroyed() override;
  void LoadProjectileToCatapult() override;
  void Shoot() override;
  void OnBubbleStateChanged(bool state) override;

  void OnFrame() override;

 private:
  Routine StartShoot();

  Tween gearRotationTween;
};

}  // namespace Logic::Weapon::Ballista
