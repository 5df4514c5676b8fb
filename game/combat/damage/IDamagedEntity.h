#pragma once
#include "runtime/object/Event.h"
#include "runtime/object/Type.h"

enum class WeaponPartMaterial : int;

// Something of the tank's world whose end others wait for.
class IDestroyedNotifier {
 public:
  virtual ~IDestroyedNotifier() = default;
  Event<> OnDestroyedAction;
};

// One that takes damage without being a unit's part: a block, a barrel.
class IDamagedEntity : public virtual IDestroyedNotifier {
 public:
  virtual float Health() const = 0;
  virtual void OnHitOutside(float damage) = 0;
};
INTERFACE(IDamagedEntity)

// One that says what it is made of.
class IHasMaterial : public virtual IDestroyedNotifier {
 public:
  virtual WeaponPartMaterial Material() const = 0;
};
INTERFACE(IHasMaterial)
