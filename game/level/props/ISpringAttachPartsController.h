#pragma once
#include "runtime/object/Type.h"

class WeaponPart;

// Names the parts that a drawn rope hangs on. With the first of them that is lost, the rope goes.
class ISpringAttachPartsController {
 public:
  virtual ~ISpringAttachPartsController() = default;
  virtual const std::vector<Ref<WeaponPart>>& GetAttachedToStringParts() const = 0;
};
INTERFACE(ISpringAttachPartsController)
