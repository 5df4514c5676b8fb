/*
 * Picks the sprite of a stickman's eyes anew in each late frame from the state of whoever stands
 * above them in the hierarchy. OnCreated looks up that owner and the head; Mood then ranks the
 * states, and the first that fits wins. The eyes also follow the head's sorting layer.
 */
#include "game/abilities/boosters/IAlive.h"
#include "game/characters/CharacterBase.h"
#include "game/data/inventory/AnimationManager.h"
#include "runtime/animation/Animator.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/object/Component.h"

class Sprite;

namespace Logic::Character {

// A stickman has no face but his eyes: they show how he fares.
class CharacterEyes : public Component {
 public:
  Ref<Sprite> atWork, afraid, glad, shut, beaten;
  FIELDS(CharacterEyes, Component, atWork, afraid, glad, shut, beaten)

  void OnCreated() override;
  void OnLateFrame() override;

 private:
  Ref<Sprite> Mood() const;

  Ref<CharacterBase> character;
  Ref<IAlive> guard;  // one of the tower's crew is no character
  Ref<SpriteRenderer> eyes, head;
};

void CharacterEyes::OnCreated() {
  character = GetAbove<CharacterBase>();
  guard = GetAbove<IAlive>();
  eyes = Get<SpriteRenderer>();
  // The eyes must sit directly below the object that draws the head.
  head = transform.Parent()->Get<SpriteRenderer>();
}

void CharacterEyes::OnLateFrame() {
  eyes->sprite = Mood();
  if (eyes->sortingLayer != head->sortingLayer) eyes->sortingLayer = head->sortingLayer;
}

Ref<Sprite> CharacterEyes::Mood() const {
  // Without a CharacterBase above, just two looks are possible: beaten once a guard is killed,
  // atWork otherwise.
  if (!character) return guard && guard->IsKilled() ? beaten : atWork;
  if (character->IsKilled() || character->IsActivRagdoll()) return beaten;
  if (character->IsEscaping() || character->IsFrozen() || character->IsOnFire() || character->IsUnderAcid())
    return afraid;
  if (character->AnimType() == CharacterAnimType::Blind) return shut;
  Ref<Animator> animator = character->AnimatorController();
  // Any controller other than the old one counts as dancing or cheering.
  bool dancesOrCheers = animator && animator->controller != character->OldAnimController();
  return dancesOrCheers ? glad : atWork;
}

}  // namespace Logic::Character
