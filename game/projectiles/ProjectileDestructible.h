#pragma once
#include "runtime/object/Component.h"

namespace Logic::Projectile {

// How hard a projectile is when it meets another one. The last capital letter is a Cyrillic one, as content writes it.
ENUM(ProjectileDestroyСhance, VeryEasy = 0, Easy = 5, Medium = 10, Hard = 15, VeryHard = 20, Indestructible = 999)

class ProjectileDestructible : public Component {
 public:
  ProjectileDestroyСhance chance = ProjectileDestroyСhance::Medium;
  FIELDS(ProjectileDestructible, Component, chance)

  int GetIntChance() const { return static_cast<int>(chance); }
};

}  // namespace Logic::Projectile
