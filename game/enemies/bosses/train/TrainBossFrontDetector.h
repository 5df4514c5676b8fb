#pragma once
#include "runtime/object/Component.h"

class WeaponPart;

namespace Logic::Weapon {

// A wagon's bumper: knows whether it touches a part that the wagon must not pass.
class TrainBossFrontDetector : public Component {
 public:
  std::vector<Ref<WeaponPart>> partsToDetect;
  FIELDS(TrainBossFrontDetector, Component, partsToDetect)

  bool PartCollisionDetected() const;

  void OnTriggerEnter(Collider& other) override;
  void OnTriggerExit(Collider& other) override;
  void OnDisabled() override { collisionWith = nullptr; }

 private:
  Ref<WeaponPart> collisionWith;
};

}  // namespace Logic::Weapon
