#include "game/characters/aiming/ResetBowOnCharacterDeath.h"

#include "game/characters/CharacterBase.h"
#include "runtime/graphics/renderers/LineRenderer.h"

namespace Logic::Character {

void ResetBowOnCharacterDeath::OnCreated() {
  if (toResetTransform) localPos = toResetTransform->LocalPosition();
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
