#pragma once
#include "runtime/object/SceneObject.h"

namespace Logic::Weapon {
class WeaponGeneric;
}

// The endless mode makes its units anew, so it gathers what they leave behind. An additional unit is pooled, and keeps
// its pieces. In other scenes this does nothing.
void KeepAsSpentDebris(Transform& piece, Ref<Logic::Weapon::WeaponGeneric> owner);
