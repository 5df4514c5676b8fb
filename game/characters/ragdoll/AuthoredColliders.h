#pragma once
#include "runtime/object/Component.h"

namespace Logic::Character {

// The colliders of a limb, switched off while they are not needed, and back to what its template said.
class AuthoredColliders {
 public:
  AuthoredColliders() = default;
  explicit AuthoredColliders(const SceneObject& limb);

  void Disable() const;
  void Restore() const;

 private:
  std::vector<std::pair<Ref<Collider>, bool>> colliders;
};

}  // namespace Logic::Character
