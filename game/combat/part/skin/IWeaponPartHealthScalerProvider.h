#pragma once
#include <memory>
#include "runtime/object/Type.h"

class WeaponPart;

namespace Logic::Part {

// Knows how much stronger the parts of a weapon are at its upgrade. Many parts may share one.
class IWeaponPartHealthScalerProvider {
 public:
  virtual ~IWeaponPartHealthScalerProvider() = default;
  virtual float GetHealthScalerFor(const WeaponPart& part) = 0;
};

class IHasHealthScalerProvider {
 public:
  virtual ~IHasHealthScalerProvider() = default;
  virtual IWeaponPartHealthScalerProvider& HealthScaleProvider() const = 0;
  virtual void SetHealthScaleProvider(
      std::shared_ptr<IWeaponPartHealthScalerProvider> provider) = 0;  // none: the default
};
INTERFACE(IHasHealthScalerProvider)

}  // namespace Logic::Part
