/*
 * Shows the promoted game's picture and reports what the player does with it. The package name is
 * taken from BigPromoController on creation, and the picture each time the window is enabled.
 * Closing only reports and hides, while the download button also has the controller block this
 * game and open its store page.
 */
#include "game/monetisation/GameMessages.h"
#include "game/monetisation/analytics/Analytics.h"
#include "game/monetisation/promo/BigPromoController.h"
#include "game/ui/framework/windows/AAutoOpenWindow.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/graphics/Sprite.h"

// The picture of another game, and the way to its page in the store.
class UIBigPromo : public AAutoOpenWindow {
 public:
  Ref<Image> promoImage;
  FIELDS(UIBigPromo, AAutoOpenWindow, promoImage)

  void OnButtonClickCloseWindow() override;
  void OnButtonClickDownload();
  OPERATIONS(AAutoOpenWindow, OnButtonClickDownload)

  void OnCreated() override;
  void OnEnabled() override;

 protected:
  void InternalBack() override { OnButtonClickCloseWindow(); }

 private:
  std::string item;  // the game's package
};

using BigPromo::BigPromoController;
using PromoAnalytics = Grindle::Assets::Scripts::Analytics::Analytics;

void UIBigPromo::OnCreated() {
  AAutoOpenWindow::OnCreated();
  // A copy, so the later reports name the game this window was created for.
  item = BigPromoController::instance->GetBigPromoBundle();
  Opened.Add(Ref(this), [this](IWindow&) { PromoAnalytics::BigPromo_opened(item); });
}

void UIBigPromo::OnEnabled() {
  AAutoOpenWindow::OnEnabled();
  std::string name;
  promoImage->sprite = BigPromoController::instance->LoadingLocalImage(name);
  // Tells the controller that this run's showing has been seen, which moves its run counter on.
  BigPromoController::instance->BigPromoOpened();
}

void UIBigPromo::OnButtonClickCloseWindow() {
  GameMessages::BigPromoClosed(item);
  ClickSoundPlay();
  HideWindow(false);
}

void UIBigPromo::OnButtonClickDownload() {
  // A tap while the window is still opening is dropped, before it can block the game.
  if (IsWindowOpening()) return;
  ClickSoundPlay();
  HideWindow(false);
  BigPromoController::instance->BigPromoClickItem();
  PromoAnalytics::BigPromo_closed(item);
}
