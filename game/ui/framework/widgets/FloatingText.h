#pragma once
#include "runtime/animation/Animator.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"

namespace View {

// A text that rises from where something has happened, such as the gold of a kill.
class FloatingText : public Component {
 public:
  Ref<Text> floatingText;
  Ref<Image> coins;
  Ref<Animator> AnimatorController;
  FIELDS(FloatingText, Component, floatingText, coins, AnimatorController)

  void SetText(const std::string& text) { floatingText->text = text; }
  void SetIcon(Ref<Sprite> sprite) {
    if (coins) coins->sprite = sprite;
  }
  void PlaySubtractAnimation() { AnimatorController->Play("PopupSubtract"); }
};

}  // namespace View
