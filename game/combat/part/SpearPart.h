#pragma once
#include "runtime/object/Component.h"

// On a spearman's spear: notes that a shot, or a piece of one, has struck it. He reads and clears that as he aims.
class SpearPart : public Component {
  FIELDS(SpearPart, Component)

 public:
  bool isCollisionWithProjectile = false;

  void OnTriggerEnter(Collider& other) override;
  void OnContactEnter(const Contact& contact) override;
};
