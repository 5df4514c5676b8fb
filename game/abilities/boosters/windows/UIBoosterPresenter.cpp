/*
 * Draws one booster tile from a booster and its stock, and turns button clicks into the callbacks
 * it was given. Present stores the data, and Refresh redraws from it then and after each toggle.
 */
#include "game/abilities/boosters/windows/UIBoosterPresenter.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/text/Format.h"

namespace Logic::Boosters::UI {

void UIBoosterPresenter::Present(const BoosterData& data, int count, Action onBuyRequested, Action onShowInfo,
                                 Action onCantSelect, Action onSelectionClick) {
  booster = data;
  Refresh(count);
  Rewire(*infoButton, onShowInfo);
  Rewire(*buyButton, onBuyRequested);
  // The handler keeps the count of this Present, so a changed stock is seen only after Present
  // runs again.
  Rewire(*selectButton, [=, this] {
    if (count < 1) return onCantSelect();
    IsSelected = !IsSelected;
    Refresh(count);
    onSelectionClick();
  });
}

void UIBoosterPresenter::Refresh(int count) {
  // An empty stock forces the selection off before anything is drawn from it.
  if (count < 1) IsSelected = false;
  icon->sprite = IsSelected ? booster.icon : booster.iconGrayscale;
  selectedOverlay->SetActive(IsSelected);
  counterImage->sprite = IsSelected ? counterIconSelected : counterIconDefault;
  plusLabel->SetActive(count < 1);
  counterLabel->object.SetActive(count >= 1);
  counterLabel->text = FormatNumber(count, "0");
}

void UIBoosterPresenter::Rewire(Button& button, Action action) {
  // Without the clear, each new Present would stack another handler on the button.
  button.clicked.Clear();
  button.clicked.Add(Ref(this), std::move(action));
}

}  // namespace Logic::Boosters::UI
