#pragma once
#include "runtime/object/SceneObject.h"

enum class ShieldType : int;

// The player's launcher, as everything outside it sees it.
class IPlayerWeapon {
 public:
  virtual ~IPlayerWeapon() = default;
  virtual Ref<Transform> GetShieldSpawnPosition(ShieldType type) = 0;
  // For a lesson that needs the dots.
  virtual void EnableAimForTutorial() = 0;
  virtual void DisableAimForTutorial() = 0;
};
INTERFACE(IPlayerWeapon)
