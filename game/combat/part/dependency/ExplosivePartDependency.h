#pragma once
#include "runtime/object/Component.h"

class WeaponPart;
namespace Logic::Additional {
class Explosive;
}

// Beside a part: charges that go off when that breaks, and are whole again with it.
class ExplosivePartDependency : public Component {
 public:
  std::vector<Ref<Logic::Additional::Explosive>> explosive;
  FIELDS(ExplosivePartDependency, Component, explosive)

  void OnCreated() override;

 private:
  void Arm(Ref<WeaponPart>);
  void OnBroken(Ref<WeaponPart>);
};
