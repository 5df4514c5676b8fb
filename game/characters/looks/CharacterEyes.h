#pragma once
#include "runtime/object/Component.h"

class Sprite;
class SpriteRenderer;

namespace Logic::Character {

class CharacterBase;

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
  Ref<SpriteRenderer> eyes, head;
};

}  // namespace Logic::Character
