/*
 * Remembers how a bow looked when the component was created and restores that look when the
 * character on the same object is killed. It listens to the character's Killed event from creation
 * to destruction.
 */
#include "game/characters/CharacterBase.h"
#include "runtime/graphics/renderers/LineRenderer.h"
#include "runtime/object/SceneObject.h"

namespace Logic::Character {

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

void ResetBowOnCharacterDeath::OnCreated() {
  if (toResetTransform) localPos = toResetTransform->LocalPosition();
  // A copy of the points, so drawing the string later does not alter it. The bow must be at rest
  // at this moment, or the drawn shape is what comes back.
  if (toResetPositions) cachedPos = toResetPositions->points;
  character = Get<CharacterBase>();
  if (character) character->Killed.Add(this, &ResetBowOnCharacterDeath::OnKilled);
}

void ResetBowOnCharacterDeath::OnDestroyed() {
  if (character) character->Killed.Remove(this, &ResetBowOnCharacterDeath::OnKilled);
}

void ResetBowOnCharacterDeath::OnKilled(CharacterBase&) {
  if (toResetTransform) toResetTransform->SetLocalPosition({localPos.x, localPos.y, 0});
  if (toResetPositions) toResetPositions->points = cachedPos;
}

}  // namespace Logic::Character
