#pragma once
#include "runtime/object/SceneObject.h"

// Least form: flames on a piece of debris; they set nothing else alight yet.
class FireDebris : public Component {
  FIELDS(FireDebris, Component)

 public:
  void Initialize() { PutOut(); }
  void ActivateFirePart();
  void DeactivateFirePart();  // and removes itself
  void DeactivateProjectilePart() { PutOut(); }

 private:
  void PutOut();

  Ref<SceneObject> fireEffect;
};
