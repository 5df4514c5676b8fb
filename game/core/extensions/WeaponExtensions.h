#pragma once
#include "game/core/math/BoundingBox.h"
#include "runtime/object/Ref.h"

class Transform;
namespace Logic::Weapon {
class WeaponGeneric;
}

// The first critical part that still stands; there may be none.
Ref<Transform> GetRootTransform(const Logic::Weapon::WeaponGeneric& weapon);
// Around its parts and its crew.
BoundingBox GetLossyBounds(const Logic::Weapon::WeaponGeneric& weapon);
