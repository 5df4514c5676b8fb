#pragma once
#include <memory>
#include "runtime/object/Type.h"

class Sprite;
class WeaponPart;

namespace Logic::Part {

class IWeaponPartSpriteIndexProvider;

// Knows how the parts of a weapon look at its upgrade. Many parts may share one.
class IWeaponPartSpriteProvider {
 public:
  virtual ~IWeaponPartSpriteProvider() = default;
  virtual Ref<Sprite> GetBrokenPartSpriteFor(const IWeaponPartSpriteIndexProvider& part) = 0;
  virtual Ref<Sprite> GetFullPartSpriteFor(const IWeaponPartSpriteIndexProvider& part) = 0;
  virtual bool TrySetSpriteTo(WeaponPart& part) = 0;  // false: the weapon has no such part at this upgrade
};

class IHasSpriteProvider {
 public:
  virtual ~IHasSpriteProvider() = default;
  virtual IWeaponPartSpriteProvider& SpriteProvider() const = 0;
  virtual void SetSpriteProvider(std::shared_ptr<IWeaponPartSpriteProvider> provider) = 0;  // none: the default
};
INTERFACE(IHasSpriteProvider)

}  // namespace Logic::Part
