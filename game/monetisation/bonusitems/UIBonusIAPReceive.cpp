/*
 * Announces a received prize and lets the player follow it to the shop or close the window. The
 * two chained setters supply the picture, the count and the type. Either way out settles the
 * redirect in bonusIAP, by UseRedirect or by RedirectCancelled, and sets blockRedirect.
 */
#include "game/monetisation/bonusitems/UIBonusIAPReceive.h"

#include "game/core/scenes/SceneIndex.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/util/helper/Helper.h"
#include "game/data/inventory/PlayerTowerManager.h"
#include "game/monetisation/GameMessages.h"
#include "game/monetisation/IAPStoreManager.h"
#include "game/monetisation/offers/BonusLevelIAPLogic.h"
#include "runtime/canvas/RectTransform.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/time/Tween.h"

namespace UICanvas::Window {
void UIBonusIAPReceive::OnStart() {
  ShowWindow(backgroundFadeValue, 0.1f, 0.1f);
  redirectButton->clicked.Add(this, &Self::OnRedirectClicked);
  closeButton->clicked.Add(this, &Self::OnCloseClicked);
  CallAfter(0.25f, Clock::Real, this, [] { SoundsManager::PlaySound("Confeti"); });
}

UIBonusIAPReceive& UIBonusIAPReceive::SetupWindow(Ref<Sprite> itemSprite, int itemCount) {
  itemCountText->object.SetActive(itemCount > 0);
  itemCountText->text = std::to_string(itemCount);
  // Without a count the number is hidden and the picture moves to its zero place. A count of 5
  // shows "5" and leaves the picture where it was.
  if (itemCount < 1) itemImage->rect.SetPlace({});
  itemImage->sprite = itemSprite;
  return *this;
}

UIBonusIAPReceive& UIBonusIAPReceive::SetCachedItem(PurchaseType type) {
  cachedItem = type;
  return *this;
}

void UIBonusIAPReceive::OnRedirectClicked() {
  // The exchange returns the old value, so the first tap goes on and a second one stops. A tap
  // before the window is open returns earlier and does not use up the flag.
  if (!IsOpened() || std::exchange(blockRedirect, true)) return;
  Ref<Logic::IAP::BonusLevelIAPLogic> prizes = IAPStoreManager::instance->bonusIAP;
  if (Helper::IsActiveScene(SceneIndex::ShopScene)) {
    HideWindow(false);
    prizes->UseRedirect(true);
  } else {
    // The prize's own tower is for who follows it; who stays keeps his.
    auto& towers = Logic::Global::PlayerTowerManager::Instance();
    // Has to be read before UseRedirect, or cancelling would put back the prize's tower instead of
    // the player's.
    int towerBefore = towers.GetSelectedTower();
    prizes->UseRedirect(false);
    // The window may be gone by the time this runs, so the reference is checked.
    auto hide = [self = Ref<Self>(this)] {
      if (self) self->HideWindow(true);
    };
    // The first callback only hides the window. The second also drops the redirect and restores
    // the tower.
    OnButtonClickGoToShopCallback(hide, [=, &towers] {
      hide();
      prizes->RedirectCancelled();
      towers.EquipTower(towerBefore);
    });
  }
  GameMessages::BonusIAP_IAPWindow_Redirect(ToText(cachedItem));
}

void UIBonusIAPReceive::OnCloseClicked() {
  if (!IsOpened()) return;
  blockRedirect = true;
  IAPStoreManager::instance->bonusIAP->RedirectCancelled();
  OnButtonClickCloseWindow();
}

void UIBonusIAPReceive::InternalBack() {
  // Once a redirect or a close has begun, going back does nothing more.
  if (!blockRedirect) OnCloseClicked();
}
}  // namespace UICanvas::Window
