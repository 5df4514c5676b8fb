#include "game/meta/map/bonus/UIBonusLevelsWindow.h"

#include "game/core/scenes/InputManager.h"
#include "game/data/progress/DataManager.h"
#include "game/data/tuning/GameConsts.h"
#include "game/meta/map/MainMapController.h"
#include "game/meta/map/bonus/BonusLevelItem.h"
#include "game/meta/map/bonus/MainMapBonusMarker.h"
#include "game/monetisation/GameMessages.h"
#include "game/monetisation/bonusitems/BonusLevelChest.h"
#include "game/monetisation/offers/BonusLevelIAPLogic.h"
#include "game/services/bundles/AssetBundleManager.h"
#include "game/tutorials/legacy/TutorialManager.h"
#include "game/ui/level/notices/ShopUnlockMessageManager.h"
#include "runtime/canvas/Canvas.h"
#include "runtime/graphics/renderers/Renderer.h"
#include "runtime/storage/Saved.h"
#include "runtime/time/Tween.h"

void UIBonusLevelsWindow::OnCreated() {
  AWindowBase::OnCreated();
  ShowEffects(false);
  Ref<UIBonusLevelsWindow> self = this;
  Opening.Add(self, [this](IWindow&) { ShowEffectsAfter(LastShowDuration / 2, true); });
  Opened.Add(self, [this](IWindow&) { ShowEffects(true); });
  Closing.Add(self, [this](IWindow&) { ShowEffectsAfter(animationHideDuration / 2, false); });
  // Jewels pay for a chest in the currency shop, over this window.
  Logic::IAP::BonusLevelIAPLogic::bonusReceived.Add(self, [this](PurchaseType) { ShowChests(); });
}

void UIBonusLevelsWindow::OnEnabled() {
  windowOpened = true;
  InputManager::Instance().isMapBlockInput = true;
  bannerBreak.Begin();
  Logic::Additional::ShopUnlockMessageManager::Instance().BonusWindowOpened();
}

void UIBonusLevelsWindow::OnStart() {
  SetBonusLevelItem();
  ShowTutorial();
  GameMessages::BonusWindowOpened();
}

void UIBonusLevelsWindow::OnDisabled() {
  windowOpened = false;
  if (InputManager::instance) InputManager::instance->isMapBlockInput = false;
  if (TutorialManager::instance) TutorialManager::instance->HideFinger();
  bannerBreak.End();
}

void UIBonusLevelsWindow::SetBonusLevelItem() {
  const MainMapController& map = *MainMapController::instance;
  for (size_t i = 0; i < items.size(); i++) {
    items[i]->SetState(map.StarsValue(), map.bonusMarker->AmountStarsForLevel().at(i));
    items[i]->SetStars(starSprite, itemSprite);
  }
  for (int block = 0; block < std::ssize(bonusLocks); block++) {
    bool isLocked = !IsBlockDelivered(block);
    bonusLocks[block]->SetActive(isLocked);
    for (int i = 0; isLocked && i < BonusBlock::levels; i++)
      items.at(block * BonusBlock::levels + i)->PartialSeasonBlock();
  }
  ShowChests();
}

void UIBonusLevelsWindow::ShowChests() {
  for (Ref<View::BonusLevelChest> chest : chests) chest->SetState(this);
}

// An island that comes in a bundle may bring only some of its bonus levels.
bool UIBonusLevelsWindow::IsBlockDelivered(int block) const {
  int min = 0, max = 0;
  if (!AssetBundleManager::Instance().TryGetBonusLevels(MainMapController::instance->CurrentIsland(), min, max))
    return true;
  int first = items.at(block * BonusBlock::levels)->GetBonusLevelIndex() + 1;
  return first >= min && first + BonusBlock::levels - 1 <= max;
}

// It waits for the stars that open the first level: a finger on chains would lead nowhere.
void UIBonusLevelsWindow::ShowTutorial() {
  if (items.front()->IsLocked()) return;
  std::string key = BonusLevelItem::EnteredKey(0);
  if (Saved::Has(key) || Saved::Has("BonusLevelMarker")) return;
  // A game that was restored on another device knows what is won there, but not what was entered.
  if (Logic::Global::DataManager::instance->GetBonusLevelStatistics(0) > 0) return;
  Vector2 place = Vector2(items.front()->transform.Position()) + fingerOffset;
  TutorialManager::Instance().ShowFinger(place.x, place.y, TutorialManager::ShopTutorialState::SIMPLE_FINGER,
                                         fingerScale, nullptr, 1, 0, "UI");
  TutorialManager::Instance().TutorialRequest(key);
  StartRoutine(RaiseFinger());
}

// It is made below all windows, and where the level stood before its row was laid out.
Routine UIBonusLevelsWindow::RaiseFinger() {
  Ref<SceneObject> older = TutorialManager::Instance().finger;
  co_await Until([older] { return TutorialManager::Instance().finger && TutorialManager::Instance().finger != older; });
  Ref<SceneObject> finger = TutorialManager::Instance().finger;
  finger->transform.SetPosition(items.front()->transform.Position() + Vector3(fingerOffset));
  int order = Canvas()->order;
  for (Ref<Renderer> look : finger->GetAllBelow<Renderer>()) look->order = ++order;
}

void UIBonusLevelsWindow::ShopRedirect() {
  InputManager::Instance().isMapBlockInput = false;  // or the way to the shop is closed too
  OnButtonClickShop();
}

void UIBonusLevelsWindow::ShowEffects(bool areShown) {
  for (Ref<SceneObject> effect : effectsWaitToWindowOpened) effect->SetActive(areShown);
}

void UIBonusLevelsWindow::ShowEffectsAfter(float seconds, bool areShown) {
  CallAfter(seconds, Clock::Real, this, [this, areShown] { ShowEffects(areShown); });
}
