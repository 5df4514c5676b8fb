#pragma once
#include <utility>
#include <vector>

#include "runtime/object/Ref.h"

class Collider;
class SceneObject;
namespace Logic::Weapon {
class WeaponGeneric;
}

// Lets what comes loose from a flier fall past the island that he hovers before, and from a parasite past its host's: it
// would hang in the rock.
class IslandPassage {
 public:
  void Open(const Logic::Weapon::WeaponGeneric* unit, const SceneObject& piece);

 private:
  std::vector<std::pair<Ref<Collider>, Ref<Collider>>> passed;  // in this fall: a shape of the piece, and the rock
};
