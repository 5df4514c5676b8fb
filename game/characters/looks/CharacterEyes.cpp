#include "game/characters/looks/CharacterEyes.h"

#include "game/characters/CharacterBase.h"
#include "game/data/inventory/AnimationManager.h"
#include "runtime/animation/Animator.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"

namespace Logic::Character {

void CharacterEyes::OnCreated() {
  character = GetAbove<CharacterBase>();
  eyes = Get<SpriteRenderer>();
  head = transform.Parent()->Get<SpriteRenderer>();
}

void CharacterEyes::OnLateFrame() {
  eyes->sprite = character ? Mood() : atWork;
  if (eyes->sortingLayer != head->sortingLayer) eyes->sortingLayer = head->sortingLayer;
}

Ref<Sprite> CharacterEyes::Mood() const {
  if (character->IsKilled() || character->IsActivRagdoll()) return beaten;
  if (character->IsEscaping() || character->IsFrozen() || character->IsOnFire() || character->IsUnderAcid())
    return afraid;
  if (character->AnimType() == CharacterAnimType::Blind) return shut;
  Ref<Animator> animator = character->AnimatorController();
  bool dancesOrCheers = animator && animator->controller != character->OldAnimController();
  return dancesOrCheers ? glad : atWork;
}

}  // namespace Logic::Character
