#pragma once
#include "runtime/object/Component.h"

// On a front part of a boss: remembers that it has touched the player's tower or weapon.
class CollisionDetect : public Component {
  FIELDS(CollisionDetect, Component)

 public:
  bool IsTowerCollisionDetect() const { return isTowerCollisionDetect; }
  bool IsPlayerCollisionDetect() const { return isPlayerCollisionDetect; }
  void ResetDetector() { isTowerCollisionDetect = isPlayerCollisionDetect = false; }

  void OnTriggerEnter(Collider& other) override;
  void OnContactEnter(const Contact& contact) override;
  void OnEnabled() override;
  void OnDisabled() override { ResetDetector(); }

 private:
  void Touch(const SceneObject& other);

  bool isTowerCollisionDetect = false, isPlayerCollisionDetect = false;
};
