#pragma once
#include "game/combat/damage/IDamagedEntity.h"
#include "game/combat/part/WeaponPartMaterial.h"
#include "game/modes/tank/traps/TankModeTrapPart.h"
#include "runtime/object/SceneObject.h"

// A piece of a broken trap. It is hidden until then, and tells whatever burns on it when it is cleared away.
class TankModeTrapDestroyedPart : public TankModeTrapPart, public IHasMaterial {
  FIELDS(TankModeTrapDestroyedPart, TankModeTrapPart)

 public:
  void Initialize(WeaponPartMaterial ofTrap) override {
    material = ofTrap;
    object.SetActive(false);
  }
  WeaponPartMaterial Material() const override { return material; }

  void OnDisabled() override { OnDestroyedAction(); }

 protected:
  WeaponPartMaterial material = WeaponPartMaterial::Wood;
};
