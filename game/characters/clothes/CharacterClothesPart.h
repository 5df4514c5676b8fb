#pragma once
#include "runtime/object/Component.h"

namespace Logic::Projectile {
class BaseProjectile;
}

namespace Logic::Character {

// A piece of armour that arrows and spears must wear through.
// Least form: what a hit calls, still abstract.
class CharacterClothesPart : public Component {
  FIELDS(CharacterClothesPart, Component)

 public:
  virtual bool CheckClothPierced(Projectile::BaseProjectile& projectile) = 0;  // whether it reaches the body
};

}  // namespace Logic::Character
