#pragma once
#include "game/data/records/SpriteSheet.h"
#include "runtime/object/SceneObject.h"
#include "runtime/time/Tween.h"

// A piece of a pet's wreck. It lies about for some seconds, and is put back when the pet next enters.
class PetDestroyedPart : public Component {
 public:
  int spriteIndexInAtlas = SpriteSheet::OwnSprite;
  FIELDS(PetDestroyedPart, Component, spriteIndexInAtlas)

  void Initialize(int petSortingOrder);
  void ResetPart();
  void Activate();
  void SetPartFrozen();

  void OnDisabled() override { addObjectDisablerTween.Kill(); }

 private:
  Vector3 initialParticlePosition;
  Quaternion initialParticleRotation;
  Ref<Transform> initialParticleParent;
  bool isActive = false;
  Tween addObjectDisablerTween;
};

// The pieces that one part leaves.
class PetDestroyedPartsHolder : public Component {
 public:
  std::vector<Ref<PetDestroyedPart>> parts;
  FIELDS(PetDestroyedPartsHolder, Component, parts)

  void Initialize(int petSortingOrder);
  void ResetParts();
  void ActivateAllParts();
};
