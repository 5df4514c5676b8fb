#pragma once
#include <vector>

#include "runtime/object/Ref.h"
#include "runtime/object/Type.h"

class WeaponPart;

// A main weapon that tells which of its parts throw the shot.
class ILauncherPartProvider {
 public:
  virtual ~ILauncherPartProvider() = default;
  virtual std::vector<Ref<WeaponPart>> LauncherParts() const = 0;
};
INTERFACE(ILauncherPartProvider)
