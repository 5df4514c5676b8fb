#pragma once
#include "runtime/object/SceneObject.h"

class WeaponPart;

namespace Logic::Additional {

class Explosive;

// Breaks parts of its unit when that touches the player's tower or weapon, and sets its charge free.
class ExplosiveExploder : public Component {
 public:
  bool IsEnabled = true;
  std::vector<Ref<WeaponPart>> partsToDestroy;
  Ref<Explosive> explosive;
  FIELDS(ExplosiveExploder, Component, IsEnabled, partsToDestroy, explosive)

  void Initialize();

  void OnCreated() override;
  void OnContactEnter(const Contact& contact) override;
  void OnDestroyed() override;

 private:
  Ref<Transform> initialParent;
};

}  // namespace Logic::Additional
