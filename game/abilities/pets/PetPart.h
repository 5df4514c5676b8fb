#pragma once
#include "game/combat/damage/IFreezable.h"
#include "game/core/caching/CachedValues.h"
#include "game/data/records/SpriteSheet.h"
#include "runtime/object/SceneObject.h"

class Body;
class PetDestroyedPartsHolder;
class PetWeaponGeneric;

// One body of a pet, with the debris that takes its place. Its object has the tag "PlayerPetPart".
class PetPart : public Component, public IFreezablePart {
 public:
  Ref<PetDestroyedPartsHolder> destroyedPartsHolder;
  int spriteIndexInAtlas = SpriteSheet::OwnSprite;
  FIELDS(PetPart, Component, destroyedPartsHolder, spriteIndexInAtlas)

  Ref<PetWeaponGeneric> weaponGeneric;
  Ref<::Body> Body;

  void Wear(const SpriteSheet& whole, const SpriteSheet& destroyed);
  void Initialize(PetWeaponGeneric& pet);
  void ResetPart();
  void LaunchDebris();
  void PartDestroyed();
  bool IsGround() const;
  void SetPace(float scaler);  // lighter and quicker to fall, by so many times its authored values

  void SetPartFrozen();
  void SetPartUnFrozen();
  bool IsFrozen() const override { return looksFrozen; }
  void SetIsFrozen(bool frozen) override;
  void Freeze(float) override { SetPartFrozen(); }
  void Unfreeze() override { SetPartUnFrozen(); }

  void OnContactEnter(const Contact& contact) override;

 private:
  void ClearRoad();
  void MeetEnemy(const SceneObject& other);

  std::optional<CachedValues> cachedValues;
  float baseMass = 1, baseGravityScale = 1;
  bool looksFrozen = false;
};
