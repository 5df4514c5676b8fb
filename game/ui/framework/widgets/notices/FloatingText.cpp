/*
 * Fills a floating label and starts its animation; the icon's image is optional, and without one
 * SetIcon leaves the label as it is.
 */
#include "game/ui/framework/widgets/notices/FloatingText.h"

#include "runtime/animation/Animator.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"

namespace View {

void FloatingText::SetText(const std::string& text) { floatingText->text = text; }

void FloatingText::SetIcon(Ref<Sprite> icon) {
  if (coins) coins->sprite = icon;
}

void FloatingText::PlaySubtractAnimation() { AnimatorController->Play("PopupSubtract"); }

}  // namespace View
