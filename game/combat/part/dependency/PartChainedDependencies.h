#pragma once
#include <set>
#include "runtime/object/Component.h"

class WeaponPart;

// Beside a part that rests on others. It falls when no row of whole parts leads from it to one that stands by itself.
class PartChainedDependencies : public Component {
 public:
  std::vector<Ref<WeaponPart>> dependsOf;
  FIELDS(PartChainedDependencies, Component, dependsOf)

  static bool IsAllChainedDependenciesDestroyedForPart(const WeaponPart& part, std::set<int>& visited);

  void OnCreated() override;

 private:
  void OnPardBroken(Ref<WeaponPart>);

  Ref<WeaponPart> attachedPart;
};
