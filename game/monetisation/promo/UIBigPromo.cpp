#include "game/monetisation/promo/UIBigPromo.h"

#include "game/monetisation/GameMessages.h"
#include "game/monetisation/analytics/Analytics.h"
#include "game/monetisation/promo/BigPromoController.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/graphics/Sprite.h"

using BigPromo::BigPromoController;
using PromoAnalytics = Grindle::Assets::Scripts::Analytics::Analytics;

void UIBigPromo::OnCreated() {
  AAutoOpenWindow::OnCreated();
  item = BigPromoController::instance->GetBigPromoBundle();
  Opened.Add(Ref(this), [this](IWindow&) { PromoAnalytics::BigPromo_opened(item); });
}

void UIBigPromo::OnEnabled() {
  AAutoOpenWindow::OnEnabled();
  std::string name;
  promoImage->sprite = BigPromoController::instance->LoadingLocalImage(name);
  BigPromoController::instance->BigPromoOpened();
}

void UIBigPromo::OnButtonClickCloseWindow() {
  GameMessages::BigPromoClosed(item);
  ClickSoundPlay();
  HideWindow(false);
}

void UIBigPromo::OnButtonClickDownload() {
  if (IsWindowOpening()) return;
  ClickSoundPlay();
  HideWindow(false);
  BigPromoController::instance->BigPromoClickItem();
  PromoAnalytics::BigPromo_closed(item);
}
