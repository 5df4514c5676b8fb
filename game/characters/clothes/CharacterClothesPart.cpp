/*
 * Lets a piece of armour take hits for the body part beneath it and fly off when its points are
 * used up. SetClothesSprite gives it points, CheckClothPierced spends them, and
 * CheckClothesKnocking detaches it once none are left. ResetClothesPart puts it back but without
 * points, so SetClothesSprite has to follow it.
 */
#include "game/characters/clothes/CharacterClothesPart.h"

#include "game/characters/CharacterRessettablePart.h"
#include "game/core/Tags.h"
#include "game/core/sound/SoundsManager.h"
#include "game/level/props/ObjectDisabler.h"
#include "game/projectiles/StoneProjectile.h"
#include "game/projectiles/arrows/StickmanProjectileArrow.h"
#include "game/projectiles/arrows/StickmanProjectileSpear.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/physics/Body.h"

namespace Logic::Character {

void CharacterClothesPart::OnCreated() {
  if (!clothesSprite) return;
  clothesSprite->object.SetTag(Tags::Clothes);
  clothesRigidbody = clothesSprite->Get<::Body>();
  // InitResetPart needs the component that this call finds or adds.
  FixDependencies();
  ressettablePart->InitResetPart(nullptr);
}

void CharacterClothesPart::FixDependencies() {
  ressettablePart = clothesSprite->Get<CharacterRessettablePart>();
  if (!ressettablePart) ressettablePart = clothesSprite->object.Add<CharacterRessettablePart>();
  View::ObjectDisabler::Of(clothesSprite->object);
}

void CharacterClothesPart::SetClothesSprite(Ref<Sprite> sprite, int points, Ref<Sprite> additionalSprite) {
  ChangeJustSprite(sprite);
  canBeKnockedDown = static_cast<bool>(sprite);
  // Without a sprite there is nothing to wear through, whatever points were passed.
  currentHitPoints = sprite ? points : 0;
  if (additionalClothesSprite) additionalClothesSprite->sprite = additionalSprite;
}

void CharacterClothesPart::ChangeJustSprite(Ref<Sprite> sprite) { clothesSprite->sprite = sprite; }

bool CharacterClothesPart::CheckClothPierced(Projectile::BaseProjectile& projectile) {
  if (!canBeKnockedDown || currentHitPoints <= 0) return true;
  bool isSpear = dynamic_cast<Projectile::StickmanProjectileSpear*>(&projectile);
  if (isSpear || dynamic_cast<Projectile::StickmanProjectileArrow*>(&projectile)) {
    currentHitPoints -= isSpear ? 2 : 1;
    CheckClothesKnocking(projectile.GetBody()->Velocity());
  } else if (dynamic_cast<Projectile::StoneProjectile*>(&projectile)) {
    SoundsManager::PlaySound("HitStoneOfArmour");
  }
  // With 1 point left, an arrow brings it to 0: the piece falls off but has stopped the arrow. A
  // spear brings it to -1 and reaches the body as well. A stone costs no points, so it is held
  // off.
  return currentHitPoints < 0;
}

void CharacterClothesPart::CheckClothesKnocking(Vector2 velocity) {
  if (!ressettablePart || !ressettablePart->object.IsActive() || currentHitPoints >= 1 || !clothesRigidbody) return;
  clothesSprite->transform.SetParent(nullptr);
  clothesRigidbody->SetSimulated(true);
  clothesRigidbody->SetKind(BodyKind::Dynamic);
  // It flies off in the projectile's direction at a fixed speed of 7: a velocity of (3, 4) has
  // length 5 and becomes (4.2, 5.6). A near-zero velocity gives zero, which avoids the division.
  clothesRigidbody->SetVelocity(velocity.Length() < 1e-5f ? Vector2() : velocity * (7 / velocity.Length()));
  clothesRigidbody->ApplySpinImpulse(10);
  ressettablePart->RelatedDisabler()->EnableClearing(-1);
}

void CharacterClothesPart::ResetClothesPart() {
  canBeKnockedDown = false;
  currentHitPoints = 0;
  if (!ressettablePart) return;
  if (clothesRigidbody) {
    clothesRigidbody->Stop();
    clothesRigidbody->SetKind(BodyKind::Kinematic);
    clothesRigidbody->SetSimulated(false);  // it rides on him, also when he falls
  }
  ressettablePart->ResetPart();
  ressettablePart->object.SetActive(true);
}

}  // namespace Logic::Character
