#pragma once
#include "runtime/graphics/Material.h"

class SpriteRenderer;

namespace Logic::Weapon {

// A sail or a flag whose material lets the wind play in it. Frost stops it as it is in that instant.
class WindyCloth {
 public:
  void Attach(Ref<SpriteRenderer> cloth);
  void Freeze(Ref<Material> frozenMaterial);
  void Thaw();
  bool IsFrozen() const { return isFrozen; }

 private:
  Ref<SpriteRenderer> renderer;
  Ref<Material> material;
  std::vector<Material::Value> wind;
  bool isFrozen = false;
};

}  // namespace Logic::Weapon
