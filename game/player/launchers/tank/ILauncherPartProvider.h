#pragma once
#include "runtime/object/Component.h"

class WeaponPart;

// Names the parts of a weapon that turn when it is aimed.
class ILauncherPartProvider {
 public:
  virtual ~ILauncherPartProvider() = default;
  virtual std::vector<Ref<WeaponPart>> LauncherParts() const = 0;
};
INTERFACE(ILauncherPartProvider)
