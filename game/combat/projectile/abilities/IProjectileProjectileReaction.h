#pragma once
#include "runtime/object/Type.h"

class SceneObject;

namespace Logic::Projectile {

// A projectile that lets its detector tell it of the others that it meets.
class IProjectileProjectileReaction {
 public:
  virtual ~IProjectileProjectileReaction() = default;
  virtual void ProjectileProjectileReaction(SceneObject& projectile) = 0;
};
INTERFACE(IProjectileProjectileReaction)

}  // namespace Logic::Projectile
