#pragma once
#include "runtime/object/SceneObject.h"

namespace Logic::Projectile {

class ProjectileDebrisParticle;

// The crumbs that take the place of a projectile when it breaks.
class ProjectileDebris : public Component {
 public:
  std::vector<Ref<ProjectileDebrisParticle>> particleList;  // all below it, unless content names them
  FIELDS(ProjectileDebris, Component, particleList)

  void InitParticle(Ref<Transform> parent);
  void ActivateDebris(const Transform& projectile, Vector2 velocity, bool fasterDestroy);
  void SetFrozen();
  void DestroyAllParts();  // each when it is next cleared away
  void ForceDeactivate();
  bool HasProjectile() const { return static_cast<bool>(initialParent); }

 private:
  Ref<Transform> initialParent;
};

}  // namespace Logic::Projectile
