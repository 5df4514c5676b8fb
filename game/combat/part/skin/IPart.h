#pragma once
#include "runtime/object/Type.h"

class SceneObject;
class SpriteRenderer;

namespace Logic::Part {

// A piece of a machine.
class IPart {
 public:
  virtual ~IPart() = default;
  virtual Ref<SceneObject> GO() const = 0;
};
INTERFACE(IPart)

// One that can be given another picture.
class ISpriteRendererPart : public IPart {
 public:
  virtual std::string PartName() const = 0;
  virtual Ref<::SpriteRenderer> SpriteRenderer() const = 0;
};
INTERFACE(ISpriteRendererPart)

// Says which sprite of its weapon is its own.
class IWeaponPartSpriteIndexProvider {
 public:
  virtual ~IWeaponPartSpriteIndexProvider() = default;
  virtual std::string PartName() const = 0;
  virtual int SpriteIndexInAtlas() const = 0;
};
INTERFACE(IWeaponPartSpriteIndexProvider)

// A part that a tank's modules can dress.
class ITankModeWeaponPart : public IWeaponPartSpriteIndexProvider, public ISpriteRendererPart {
 public:
  std::string PartName() const override = 0;
};
INTERFACE(ITankModeWeaponPart)

// An object's name up to its first blank: "Wheel (2)" wears the sprite of "Wheel".
inline std::string ValidatePartName(const std::string& name) {
  size_t start = name.find_first_not_of(' ');
  return start == std::string::npos ? "" : name.substr(start, name.find(' ', start) - start);
}

}  // namespace Logic::Part
