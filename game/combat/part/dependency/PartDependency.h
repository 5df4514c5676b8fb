#pragma once
#include "runtime/object/Component.h"

class WeaponPart;

// Beside a part: what else breaks, weakens or comes loose when that breaks.
class PartDependency : public Component {
 public:
  std::vector<Ref<WeaponPart>> depedencies;                     // they break with it
  std::vector<Ref<PartDependency>> dependenciesToReduceHealth;  // the parts that these list are weakened
  std::vector<Ref<WeaponPart>> disableParentIn;                 // they hang below it, and are to outlast it
  bool isReverseDestroy = false;
  FIELDS(PartDependency, Component, depedencies, dependenciesToReduceHealth, disableParentIn, isReverseDestroy)

  void Initialize();
  void DestroyDependencies();
  void ReduceHealth();
};
