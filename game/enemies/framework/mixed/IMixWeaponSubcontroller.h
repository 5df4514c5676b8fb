#pragma once
#include "runtime/object/Ref.h"
#include "runtime/object/Type.h"

namespace Logic::Weapon {

class MixWeaponGeneric;

// One form of a mixed unit. Its end is the end of the whole.
class IMixWeaponSubcontroller {
 public:
  virtual ~IMixWeaponSubcontroller() = default;
  virtual Ref<MixWeaponGeneric> MainController() const = 0;
  virtual void SetMainController(MixWeaponGeneric& unit) = 0;
};
INTERFACE(IMixWeaponSubcontroller)

}  // namespace Logic::Weapon
