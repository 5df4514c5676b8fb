#pragma once
#include "runtime/object/SceneObject.h"

namespace Logic::Towers {

class TowerPart;

// Stands beside a block, and says what it rests on and what rests on it. A block falls when all that held it have.
class TowerDependency : public Component {
 public:
  std::vector<Ref<TowerDependency>> dependencyToDestroy;  // these rest on it
  std::vector<Ref<TowerPart>> requiredDestructions;       // these hold it
  FIELDS(TowerDependency, Component, dependencyToDestroy, requiredDestructions)

  void DestroyDependencys();
  Ref<TowerPart> Part() const;
  const std::vector<Ref<TowerDependency>>& BackReferences() const { return backDependancies; }

  void OnStart() override;

 private:
  std::vector<Ref<TowerDependency>> backDependancies;
};

}  // namespace Logic::Towers
