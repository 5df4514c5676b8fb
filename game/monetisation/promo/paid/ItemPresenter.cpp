/*
 * Writes a product's count and discount into its labels and switches its badges on or off by the
 * slot's flags.
 */
#include "game/monetisation/promo/paid/ItemPresenter.h"

#include "game/core/text/Wording.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/text/Format.h"

namespace UI::Iap::Promotions {
void ItemPresenter::Present(int amount, float share, ElementsVisibilities visibility) {
  ShowCount(FormatNumber(amount, countFormat));
  for (const Ref<Text>& label : discount)
    if (label) label->text = Wording::Percent(FormatNumber(share, discountFormat));

  using enum ElementsVisibilities;
  auto show = [visibility](Ref<SceneObject> element, ElementsVisibilities flag) {
    // Elements without their flag are switched off: a visibility of 5 leaves TopLeft and TopRight
    // on.
    if (element) element->SetActive(HasFlag(visibility, flag));
  };
  show(topLeft, TopLeft);
  show(topCenter, TopCenter);
  show(topRight, TopRight);
  show(bottomCenter, BottomCenter);
  for (const Ref<SceneObject>& decoration : decorations) show(decoration, Decorated);
}

void ItemPresenter::ShowCount(const std::string& text) {
  size_t next = 0;
  for (const Ref<Text>& label : useMonoSpace ? textPerMonoSpaceChar : count) {
    if (label && !useMonoSpace) label->text = text;
    // Only a label that exists uses up a character, so "25" over a label, a gap and a label still
    // reads 2, 5.
    if (label && useMonoSpace && next < text.size()) label->text = text.substr(next++, 1);
  }
}
}  // namespace UI::Iap::Promotions
