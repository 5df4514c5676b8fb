#pragma once
#include "runtime/object/SceneObject.h"

class Collider;
class Sprite;
class WeaponPart;

namespace Logic::Weapon::UniversalWeapon {

// Lends the shape of one stage of a barrel to the collider of the whole, for as long as that stage stands.
class MultiStagWeaponPartAdapter : public Component {
 public:
  Ref<WeaponPart> target;
  Ref<Collider> colliderCopy;  // on an object of its own; it is only a shape, and stays switched off
  FIELDS(MultiStagWeaponPartAdapter, Component, target, colliderCopy)

  void Initialize(SceneObject& root);  // which carries the composite collider
  void Restore();
  void Release();

 private:
  void OnUpdateCollider(Ref<Sprite> sprite);
  void OnPartBroken(Ref<WeaponPart>) { Contribute(false); }
  void Contribute(bool isPartOfWhole);
  Ref<Collider> OwnCollider() const;

  Ref<SceneObject> whole;
};

}  // namespace Logic::Weapon::UniversalWeapon
