#pragma once
#include "runtime/object/SceneObject.h"

namespace Logic::Projectile {

class BaseProjectile;

// What the whirls of black holes and energetic balls do with the things that fall in.

bool CanBeSwallowed(Ref<BaseProjectile> projectile);  // any but a scarab
// Wreckage, the fallen and the other side's shots vanish; everything else stays.
void Swallow(const BaseProjectile& whirl, SceneObject& thing);
// Returns it to its pool after seconds that slow motion does not stretch.
Routine WaitForDeactivating(Ref<BaseProjectile> whirl, float workTime);

}  // namespace Logic::Projectile
