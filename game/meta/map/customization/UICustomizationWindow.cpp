#include "game/meta/map/customization/UICustomizationWindow.h"

#include "game/meta/map/customization/UIDecoration.h"
#include "game/ui/framework/widgets/buttons/UIButton.h"
#include "game/ui/framework/widgets/tabs/UITabControl.h"
#include "runtime/canvas/RectTransform.h"
#include "runtime/canvas/graphics/Text.h"

namespace UI::Customization {

void UICustomizationWindow::OnTabChanged(int /*nextTab*/) {
  decorationBlock->object.SetActive(true);
  decorationBlock->OnTabOpened();
}

void UICustomizationWindow::OnHideUIButtonClick() {
  uiHidden = !uiHidden;
  Slide(rightBlockTween, rightWindowBlock, {uiHidden ? 400.f : 0, 0});
  Slide(leftBlockTween, bottomLeftWindowBlock, {uiHidden ? -400.f : 0, 0});
  if (bottomInfoShowed) Slide(bottomBlockTween, bottomWindowBlock, {0, uiHidden ? -100.f : 0});
}

void UICustomizationWindow::ToggleBottomInfo(bool state, const std::string& text) {
  if (std::exchange(bottomInfoShowed, state) == state) return;
  if (state) bottomWindowBlockText->text = text;
  Slide(bottomBlockTween, bottomWindowBlock, {0, state ? 0 : -100.f});
}

void UICustomizationWindow::OnEnabled() {
  decorationBlock->Initialize(this);
  tabControl->Initialize([this](int tab) { OnTabChanged(tab); });
  tabControl->OnTabButtonClicked(0);
  windowBackButton->ClearListeners();
  windowBackButton->onButtonClick.Add(this, &UICustomizationWindow::InternalBack);
  hideUiButton->ClearListeners();
  hideUiButton->onButtonClick.Add(this, &UICustomizationWindow::OnHideUIButtonClick);
  uiHidden = false;
}

void UICustomizationWindow::InternalBack() {
  if (uiHidden)
    OnHideUIButtonClick();
  else if (decorationBlock->CanClosePanel())
    AAutoOpenWindow::InternalBack();
  else
    decorationBlock->BackButtonClicked();
}

void UICustomizationWindow::Slide(Tween& motion, Ref<RectTransform> block, Vector2 place) {
  motion.Kill();
  motion = TweenValue(block->Place(), place, 0.25f, [block](Vector2 now) { block->SetPlace(now); }).Owner(block);
}

}  // namespace UI::Customization
