/*
 * Keeps the shape of one stage inside the composite collider of the whole while the stage stands,
 * and takes it out once it breaks. Initialize has to run first, because it sets the object whose
 * composite is used later; it adds no shape itself, Restore does. That object must already carry
 * its composite when Restore, Release or a break comes, as Contribute uses it unchecked.
 */
#include "game/enemies/modules/cannons/MultiStagWeaponPartAdapter.h"

#include "game/combat/part/SimpleWeaponPart.h"
#include "runtime/graphics/Sprite.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/physics/colliders/CompositeCollider.h"
#include "runtime/physics/colliders/PolygonCollider.h"

namespace Logic::Weapon::UniversalWeapon {

void MultiStagWeaponPartAdapter::Initialize(SceneObject& root) {
  whole = root;
  colliderCopy->transform.SetParent(root.transform);
  target->BrokenBase.Add(this, &Self::OnPartBroken);
  auto* part = dynamic_cast<SimpleWeaponPart*>(target.Get());
  if (!part || !part->updateColliderBySprite) return;
  part->UpdateColliderRequested.Add(this, &Self::OnUpdateCollider);
  // The collider may have been updated before this handler was added, so the shape is taken over
  // at once.
  if (Ref<Sprite> sprite = part->GetSpriteRenderer()->sprite; sprite && part->ColliderUpdated) OnUpdateCollider(sprite);
}

void MultiStagWeaponPartAdapter::OnUpdateCollider(Ref<Sprite> sprite) {
  auto* polygon = dynamic_cast<PolygonCollider*>(colliderCopy.Get());
  // Only the first outline counts. With no outline, or a copy that is not a polygon, the old shape
  // stays.
  if (polygon && !sprite->Outline().empty()) polygon->SetPaths({sprite->Outline().front()});
}

void MultiStagWeaponPartAdapter::Restore() {
  if (Ref<Collider> own = OwnCollider()) own->SetEnabled(false);
  Contribute(true);
}

// A stage that stands as its unit falls lies on the ground by itself.
void MultiStagWeaponPartAdapter::Release() {
  Ref<Collider> own = OwnCollider();
  if (!own || target->IsDestroyed()) return;
  Contribute(false);
  own->SetEnabled(true);
}

// On the last stage it is the whole.
Ref<Collider> MultiStagWeaponPartAdapter::OwnCollider() const {
  Ref<Collider> own = target->Get<Collider>();
  return dynamic_cast<CompositeCollider*>(own.Get()) ? nullptr : own;
}

void MultiStagWeaponPartAdapter::Contribute(bool isPartOfWhole) {
  colliderCopy->SetEnabled(false);
  Ref<CompositeCollider> composite = whole->Get<CompositeCollider>();
  // Taken out first in either case, so two calls of Restore in a row don't add the shape twice.
  composite->Remove(*colliderCopy);
  if (isPartOfWhole) composite->Add(*colliderCopy);
}

}  // namespace Logic::Weapon::UniversalWeapon
