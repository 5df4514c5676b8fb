#pragma once
#include "runtime/object/SceneObject.h"

enum class ShieldType : int;

// Least form: says where on the player's weapon a shield is raised; no weapon implements it yet.
class IPlayerWeapon {
 public:
  virtual ~IPlayerWeapon() = default;
  virtual Ref<Transform> GetShieldSpawnPosition(ShieldType type) = 0;
};
INTERFACE(IPlayerWeapon)
