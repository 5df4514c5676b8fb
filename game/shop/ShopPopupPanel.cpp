/*
 * Places a panel at one of two spots and tweens it between them; panelShowed takes the wanted
 * state as soon as a slide begins, not when it ends.
 */
#include "game/shop/ShopPopupPanel.h"

#include "game/core/text/LocalizationManager.h"
#include "runtime/canvas/RectTransform.h"
#include "runtime/canvas/graphics/Text.h"

void ShopPopupPanel::OnCreated() {
  constexpr int goldUntilTold = 350;
  RectTransform::Of(transform).SetPlace(startEnabled ? showedPosition : hidedPosition);
  panelShowed = startEnabled;
  ShowOffer(goldUntilTold);
}

void ShopPopupPanel::ShowOffer(int gold) {
  if (getText) getText->text = LocalizationManager::GetTextByKey("Get") + " " + std::to_string(gold);
}

void ShopPopupPanel::ShowPanel(std::optional<float> offset, std::optional<float> height) {
  RectTransform& rect = RectTransform::Of(transform);
  // Both places get the same height, so after the jump to the hidden one the slide runs sideways
  // only: an offset of -40 gives both y = -40.
  if (offset) {
    showedPosition.y = hidedPosition.y = *offset;
    rect.SetPlace(hidedPosition);
  }
  if (height) rect.SetSize(Axis::Down, *height);
  Slide(true);
}

void ShopPopupPanel::HidePanel() { Slide(false); }

void ShopPopupPanel::Slide(bool in) {
  panelShowed = in;
  // The old slide must end first, or two tweens would move the panel. The new one starts from the
  // present place, so turning back halfway makes no jump.
  slide.Kill();
  RectTransform& rect = RectTransform::Of(transform);
  auto move = [&rect](Vector2 place) { rect.SetPlace(place); };
  slide = TweenValue(rect.Place(), in ? showedPosition : hidedPosition, effectTime, move)
              .Ease(Ease::InOutQuart)
              .Owner(this);
}
