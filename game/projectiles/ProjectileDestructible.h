#pragma once
#include "runtime/object/SceneObject.h"

namespace Logic::Projectile {

// How hard a projectile is when it meets another one. The last capital letter is a Cyrillic one, as content writes it.
ENUM(ProjectileDestroyСhance, VeryEasy = 0, Easy = 5, Medium = 10, Hard = 15, VeryHard = 20, Indestructible = 999)

class ProjectileDestructible : public Component {
 public:
  ProjectileDestroyСhance chance = ProjectileDestroyСhance::Medium;
  FIELDS(ProjectileDestructible, Component, chance)

  int GetIntChance() const { return static_cast<int>(chance); }

  // On one that is at least as hard. Without this component a projectile neither breaks nor is broken.
  static bool BreaksOn(const SceneObject& projectile, const SceneObject& other) {
    Ref<ProjectileDestructible> own = projectile.Get<ProjectileDestructible>(),
                                others = other.Get<ProjectileDestructible>();
    return own && others && own->chance != ProjectileDestroyСhance::Indestructible && others->chance >= own->chance;
  }
  static bool BreaksOnGround(const SceneObject& projectile) {
    Ref<ProjectileDestructible> own = projectile.Get<ProjectileDestructible>();
    return own && own->chance < ProjectileDestroyСhance::Medium;
  }
};

}  // namespace Logic::Projectile
