/*
 * Keeps two lists of notices: what is still closed, and what has opened but has not been seen. The
 * checks fill the first from the saved progress, a won level makes RecheckItems move opened
 * notices to the second, and closing the window or opening the matching screen takes them out of
 * that. The multiplayer and endless modes bypass both lists: a saved key and a flag for the run
 * let each be announced once, in a window queued for the main menu. A rebuild clears both lists,
 * so it has to come before other additions.
 */
#include "game/ui/level/notices/ShopUnlockMessageManager.h"

#include "game/core/events/EventManager.h"
#include "game/core/scenes/InitController.h"
#include "game/core/scenes/LoadingScreen.h"
#include "game/core/util/helper/Helper.h"
#include "game/data/progress/DataManager.h"
#include "game/data/tuning/GameConsts.h"
#include "game/economy/rewards/windows/UIItemOpenedWindow.h"
#include "game/meta/map/MainMapController.h"
#include "game/meta/map/menu/UIMainMenu.h"
#include "game/meta/progression/secret/SecretLevelManager.h"
#include "game/modes/endless/EndlessAccessModule.h"
#include "game/modes/tankworld/models/TankModeEndlessModel.h"
#include "game/modes/tankworld/models/TankModeManager.h"
#include "game/modes/tankworld/models/TankModeModel.h"
#include "game/monetisation/GameMessages.h"
#include "game/services/bundles/AssetBundleManager.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "runtime/object/Search.h"
#include "runtime/storage/Saved.h"

using Logic::Global::DataManager;
using Logic::Global::GameMode::TankMode::TankModeManager;
using UICanvas::Window::UIItemOpenedWindow;

namespace Logic::Additional {

namespace {
using Notice = std::shared_ptr<UnlockItem>;

template <class Kind>
bool IsNoticeOf(const Notice& notice) {
  return dynamic_cast<Kind*>(notice.get()) != nullptr;
}

bool IsForThisScene(const Notice& notice) {
  return IsNoticeOf<TankShopUnlockItem>(notice) == Helper::IsActiveScene(SceneIndex::TankMode);
}

template <class Kind>
bool IsNoticeAbout(const Notice& notice, ShopPanelDataType dataType, int itemIndex) {
  auto* goods = dynamic_cast<Kind*>(notice.get());
  return goods && goods->DataType == dataType && goods->ItemIndex == itemIndex;
}

// It waits for the main menu, and counts as told once it has been on the screen.
void AnnounceModeOnce(const std::string& groupId, const std::string& shownKey, const std::string& titleKey,
                      UnlockItem::Action click) {
  auto notice = std::make_shared<UnlockItem>();
  notice->GroupId = groupId;
  notice->SetClickAction(std::move(click));
  // If the game ends before the window comes up, the key is still unset and the next run can queue
  // the notice again.
  notice->ShowAction = [shownKey] { Saved::SetInt(shownKey, 1); };
  auto fill = [notice, titleKey](UIItemOpenedWindow& window) { window.SetData({notice}, true, titleKey); };
  WindowManager::EnqueueOrScheduleWindow(SceneType::SceneMainMenu, WindowHandler::ItemOpenedWindow, fill, {}, true);
}
}  // namespace

void ShopUnlockMessageManager::OnEnabled() {
  EventManager::savegameLoaded.Add(this, &Self::RecheckPurchases);
  EventManager::levelCompleted.Add(this, &Self::OnLevelCompleted);
}

void ShopUnlockMessageManager::OnDisabled() {
  EventManager::savegameLoaded.Remove(this, &Self::RecheckPurchases);
  EventManager::levelCompleted.Remove(this, &Self::OnLevelCompleted);
}

// The inventories have read their saved values by then.
Routine ShopUnlockMessageManager::BeginWatching() {
  // Subscribed before the wait, so that an unlock forced during that second is not missed.
  if (Ref endless = TankModeManager::EndlessModeModel()) endless->ForceUnlocked.Add(this, &Self::CheckTankEndlessMode);
  co_await Seconds(1);
  // This clears the lists, so it must stay ahead of CheckTankMode, which adds its notice to one of
  // them.
  RecheckPurchases();
  CheckTankEndlessMode();
  CheckMultiplayerMode();
  CheckEndlessMode();
  CheckTankMode();
}

// The second list is cleared too: notices not yet seen are lost, and goods that are open in the
// loaded progress make no new ones.
void ShopUnlockMessageManager::RecheckPurchases() {
  items.clear();
  itemsToShow.clear();
  CheckPurchases();
}

// Expects empty lists, as the checks for goods and bonus levels add without looking for a notice
// that is already there.
void ShopUnlockMessageManager::CheckPurchases() {
  using enum ShopPanelDataType;
  for (ShopPanelDataType kind : {Weapons, Shields, TowerSlot, Skills, Armour, TowerSpecialSlot, GroundDefences,
                                 Spotlight, PassiveLight, Pets, Towers, TankMode_Weapons, TankMode_Skills,
                                 TankMode_Armour, TankMode_Shields, TankMode_Tank, TankMode_Equipment})
    CheckShopKind(kind);
  CheckPlayerBonusLevels();
  CheckSecretLevelState();
}

void ShopUnlockMessageManager::CheckPlayerBonusLevels() {
  for (int i = 0; i < DataManager::instance->allowedBonusLevelCount; i++) {
    if (DataManager::instance->GetBonusLevelStatistics(i) > 0 || BonusUnlockItem::AreStarsEnoughFor(i)) continue;
    auto notice = std::make_shared<BonusUnlockItem>();
    notice->GroupId = "BonusUnlock";
    notice->RequireBundle = true;
    notice->LevelIndex = i;
    notice->StarCount = BonusUnlockItem::StarsNeededFor(i);
    notice->SetClickAction([i] {
      InitController::instance->BonusLevelSelected(i);
      LoadingScreen::instance->LoadScene("LevelScene", true);
    });
    items.push_back(notice);
  }
}

// Can be called without a rebuild: it looks through both lists first, so that no second notice is
// added.
void ShopUnlockMessageManager::CheckSecretLevelState() {
  auto isSecret = IsNoticeOf<SecretUnlockItem>;
  if (SecretLevelManager::Instance().IsCardsCollectComplete()) return;
  if (std::ranges::any_of(items, isSecret) || std::ranges::any_of(itemsToShow, isSecret)) return;
  auto notice = std::make_shared<SecretUnlockItem>();
  notice->GroupId = "SecretUnlock";
  notice->SetClickAction([] { LoadingScreen::instance->LoadScene("PuzzleScene", true); });
  items.push_back(notice);
}

// Cards do not wait for a level to be won, so the notice moves over at once. It is copied to the
// second list before the erase, which invalidates the iterator.
void ShopUnlockMessageManager::SecretLevelCardsChanged() {
  auto secret = std::ranges::find_if(items, IsNoticeOf<SecretUnlockItem>);
  if (secret == items.end() || !(*secret)->IsUnlocked(0)) return;
  itemsToShow.push_back(*secret);
  items.erase(secret);
}

void ShopUnlockMessageManager::CheckTankMode() {
  if (TankModeManager::IsTankModeAvailable) return;
  auto notice = std::make_shared<TankModeUnlockItem>();
  notice->GroupId = "TankModeUnlock";
  notice->RequireBundle = true;
  notice->SetClickAction([] {
    InitController::instance->TankModeLevelSelected(0);
    LoadingScreen::instance->LoadScene(ToText(TankModeManager::MainModel()->gameScene), true);
    MainMapController::lastMapState = MainMapController::MapState::EPISODES;
    LoadingScreen::instance->ForceSetLastSceneToReturn(SceneIndex::MapScene);
  });
  items.push_back(notice);
}

void ShopUnlockMessageManager::OnLevelCompleted(int levelIndex, bool isBonus) {
  if (isBonus) return;
  RecheckItems(levelIndex);
  CheckMultiplayerMode();
  CheckEndlessMode();
  CheckTankEndlessMode();
}

// What has been bought is dropped without being shown, even if this win opened it. So is a notice
// that needs the bundle while that is not loaded, and it comes back just with a rebuild.
void ShopUnlockMessageManager::RecheckItems(int levelIndex) {
  bool hasBundle = AssetBundleManager::instance && AssetBundleManager::instance->IsPlayerBundleLoaded();
  // Going from the end keeps the indexes still to be visited right after an erase. It also turns
  // the order round within one win: of A, B and C with A and C opened, C goes over first, then A.
  // The index must be signed, as the loop ends at -1.
  for (auto i = std::ssize(items) - 1; i >= 0; i--) {
    Notice notice = items[i];
    bool isObsolete = (notice->RequireBundle && !hasBundle) || notice->IsPurchased();
    if (!isObsolete && !notice->IsUnlocked(levelIndex)) continue;
    if (!isObsolete) itemsToShow.push_back(notice);
    items.erase(items.begin() + i);
  }
}

// The flag covers the time between queueing and showing, when the key is not saved yet and a
// further win would queue another window.
void ShopUnlockMessageManager::CheckMultiplayerMode() {
  constexpr const char* shownKey = "Notify_MultiplayerBtnOpened";
  if (multiplayerScheduled || Saved::Has(shownKey)) return;
  // The constant counts from 1 and the statistics from 0, so a value of 10 would ask for day 9.
  if (DataManager::instance->GetLevelStatistics(GameConsts::needOpenLevelForEnterInMultiplayer - 1) <= 0) return;
  multiplayerScheduled = true;
  AnnounceModeOnce("MultiplayerUnlock", shownKey, "", [] {
    EventManager::enterInMiltiplayer();
    GameMessages::OnMultiplayerOpenedClick();
  });
}

// Its button keeps the chains until the player has been told.
void ShopUnlockMessageManager::CheckEndlessMode() {
  constexpr const char* shownKey = "Notify_SingleBtnOpened";
  Ref access = EndlessAccessModule::instance;
  // Without the access module nothing is marked as scheduled, so a later win tries again.
  if (endlessScheduled || Saved::Has(shownKey) || !access) return;
  if (DataManager::instance->GetLevelStatistics(access->UnlockLevel() - 1) <= 0) return;
  endlessScheduled = true;
  AnnounceModeOnce("EndlessUnlock", shownKey, "", [] {
    if (Ref menu = FindAny<UICanvas::Window::UIMainMenu>()) menu->OnButtonClickSinglePlay();
  });
}

// Runs at the start, after a win and when the mode is forced open; the flag keeps these from
// queueing the notice twice.
void ShopUnlockMessageManager::CheckTankEndlessMode() {
  constexpr const char* shownKey = "Notify_TankEndlessBtnOpened";
  Ref endless = TankModeManager::EndlessModeModel();
  if (tankScheduled || Saved::Has(shownKey) || !endless || !endless->IsUnlocked()) return;
  tankScheduled = true;
  AnnounceModeOnce("TankEndless", shownKey, "TankEndlessModeOpened",
                   [] { InitController::instance->LoadTankEndlessMode(); });
}

bool ShopUnlockMessageManager::HasItemsToShow() const { return std::ranges::any_of(itemsToShow, IsForThisScene); }

// The window is given the list as it is at the call, with the notices of both scenes in it;
// erasing from itemsToShow later does not touch that copy.
void ShopUnlockMessageManager::ShowWindow() {
  WindowManager::CreateWindowImmediate(
      WindowHandler::ItemOpenedWindow,
      [ready = itemsToShow](UIItemOpenedWindow& window) { window.SetData(ready, false, ""); });
}

// Notices for the other scene stay until their own window closes. With forceShow nothing is
// dropped, so the same notices can be shown again.
void ShopUnlockMessageManager::WindowClosed(bool forceShow) {
  if (!forceShow) std::erase_if(itemsToShow, IsForThisScene);
}

// The index is a position for the castle's goods and the tank's armour but a uid for the other
// tank goods, so it has to be compared together with the kind.
void ShopUnlockMessageManager::ItemShowed(ShopPanelDataType dataType, int itemIndex) {
  std::erase_if(itemsToShow, [=](const Notice& notice) {
    return IsNoticeAbout<ShopUnlockItem>(notice, dataType, itemIndex) ||
           IsNoticeAbout<TankShopUnlockItem>(notice, dataType, itemIndex);
  });
}

// Bonus levels that are still closed stay in the first list, so a later win can still bring up
// their notices.
void ShopUnlockMessageManager::BonusWindowOpened() { std::erase_if(itemsToShow, IsNoticeOf<BonusUnlockItem>); }
void ShopUnlockMessageManager::PuzzleSceneOpened() { std::erase_if(itemsToShow, IsNoticeOf<SecretUnlockItem>); }
void ShopUnlockMessageManager::TankModeOpened() { std::erase_if(itemsToShow, IsNoticeOf<TankModeUnlockItem>); }

}  // namespace Logic::Additional
