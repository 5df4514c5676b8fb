#pragma once
#include "runtime/object/Component.h"

class Animator;
class Image;
class Sprite;
class Text;

namespace View {

// An amount with its icon that floats away, as when something is paid.
class FloatingText : public Component {
 public:
  Ref<Text> floatingText;
  Ref<Image> coins;
  Ref<Animator> AnimatorController;
  FIELDS(FloatingText, Component, floatingText, coins, AnimatorController)

  void SetText(const std::string& text);
  void SetIcon(Ref<Sprite> icon);
  void PlaySubtractAnimation();
  OPERATIONS(Component, SetText, PlaySubtractAnimation)
};

}  // namespace View
