#pragma once
#include "runtime/object/SceneObject.h"

class LineRenderer;

namespace Logic::Character {

class CharacterBase;

// Lets a drawn bow spring back when the stickman on its object dies. Either target may be missing.
class ResetBowOnCharacterDeath : public Component {
 public:
  Ref<Transform> toResetTransform;
  Ref<LineRenderer> toResetPositions;
  FIELDS(ResetBowOnCharacterDeath, Component, toResetTransform, toResetPositions)

  void OnCreated() override;
  void OnDestroyed() override;

 private:
  void OnKilled(CharacterBase&);

  Vector2 localPos;
  std::vector<Vector3> cachedPos;
  Ref<CharacterBase> character;
};

}  // namespace Logic::Character
