#pragma once
#include "game/combat/damage/ProjectileDamagesData.h"
#include "game/core/values/OptionalField.h"

ENUM_AHEAD(ProjectileType)

namespace Logic::Weapon::UniversalWeapon {

// What a module or a pet shoots.
struct ProjectileSettings {
  ProjectileSettings();

  OptionalField<bool> PlayTrailEffect;
  bool isPreload = false;  // it is seen on the launcher before the shot
  float preloadRotationOffset = 0;
  float scaleFactor = 1;
  ProjectileType type;  // a steel ball at first: a stone stands for whatever the enemies of this level shoot
  std::vector<Projectile::ProjectileOverrideDamageData> overrideData;  // how it hurts, where that differs from its kind
  RECORD(PlayTrailEffect, isPreload, preloadRotationOffset, scaleFactor, type, overrideData)
};

}  // namespace Logic::Weapon::UniversalWeapon
