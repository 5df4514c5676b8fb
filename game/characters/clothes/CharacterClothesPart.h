#pragma once
#include "runtime/math/Vector.h"
#include "runtime/object/Component.h"

class Body;
class Sprite;
class SpriteRenderer;
namespace Logic::Projectile {
class BaseProjectile;
}

namespace Logic::Character {

class CharacterRessettablePart;

// Stands on a body part whose armour arrows and spears must wear through, until it falls off.
class CharacterClothesPart : public Component {
 public:
  Ref<SpriteRenderer> clothesSprite;
  Ref<SpriteRenderer> additionalClothesSprite;  // the cloak
  FIELDS(CharacterClothesPart, Component, clothesSprite, additionalClothesSprite)

  void SetClothesSprite(Ref<Sprite> sprite, int points, Ref<Sprite> additionalSprite);
  void ChangeJustSprite(Ref<Sprite> sprite);
  bool CheckClothPierced(Projectile::BaseProjectile& projectile);  // whether it reaches the body
  void CheckClothesKnocking(Vector2 velocity);
  void ResetClothesPart();
  void FixDependencies();

  void OnCreated() override;

 private:
  Ref<::Body> clothesRigidbody;
  Ref<CharacterRessettablePart> ressettablePart;
  int currentHitPoints = 0;  // in arrows; a spear counts two
  bool canBeKnockedDown = false;
};

}  // namespace Logic::Character
