// From the display's creation to the moment when the player may act.
#include "game/abilities/boosters/BoostersManager.h"
#include "game/core/events/EventManager.h"
#include "game/core/scenes/InitController.h"
#include "game/core/scenes/LoadingScreen.h"
#include "game/core/scenes/PauseStack.h"
#include "game/core/text/LocalizationManager.h"
#include "game/core/util/helper/Helper.h"
#include "game/data/tuning/GameConsts.h"
#include "game/economy/offers/GoldOffersModule.h"
#include "game/economy/offers/IngameProposalManager.h"
#include "game/economy/rewards/windows/UIItemOpenedWindow.h"
#include "game/meta/map/windows/UIOfferX2Window.h"
#include "game/meta/progression/WeaponTestDriveManager.h"
#include "game/meta/progression/secret/SecretLevelManager.h"
#include "game/monetisation/IAPStoreManager.h"
#include "game/monetisation/offers/SpecialPackIAPLogic.h"
#include "game/monetisation/offerwindows/UISpecialOfferNoAds.h"
#include "game/monetisation/offerwindows/UISpecialPackIAPPropose.h"
#include "game/monetisation/rookiepacks/RookiePacksLogic.h"
#include "game/monetisation/tankpacks/TankPackData.h"
#include "game/monetisation/tankpacks/TankPacksManager.h"
#include "game/monetisation/tankpacks/TankPacksOffers.h"
#include "game/monetisation/tankpacks/UITankPack.h"
#include "game/tutorials/legacy/TutorialManager.h"
#include "game/ui/framework/currency/CurrencyPanels.h"
#include "game/ui/framework/currency/UICurrencyIndicator.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "game/ui/level/LevelTitle.h"
#include "game/ui/level/coins/UIOneLevelCoinsPanel.h"
#include "game/ui/level/displays/UIMainLevel.h"
#include "game/ui/level/notices/ShopUnlockMessageManager.h"
#include "game/ui/level/slots/LevelScene_TowerSpecialControlSlot.h"
#include "game/ui/level/slots/UISkills.h"
#include "runtime/canvas/controls/Slider.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/content/Content.h"
#include "runtime/storage/Saved.h"

namespace UICanvas::Window {
namespace {

using Logic::IAP::TankPacks::TankPacksManager;
using Logic::IAP::TankPacks::TankPacksOffers;
using Logic::IAP::TankPacks::UI::UITankPack;

void KeepLevelBright(AWindowBase& window) { AWindowBaseExtensions::SetupBackgroundFade(window); }

// The check has a side effect: a refusal also calls CleatTerms. As the queue stops at the first
// window that is due, this does not happen when an earlier one opens.
bool IsGoldOfferForced() {
  if (GoldOffersModule::ForceOfferToShow()) return true;
  GoldOffersModule::CleatTerms();
  return false;
}

void QueueUnlockedItems(::UI::MainLevel::MainLevelQueue& queue) {
  auto isDue = [] {
    auto notices = Logic::Additional::ShopUnlockMessageManager::instance;
    return notices && notices->HasItemsToShow();
  };
  queue.Add(isDue, WindowHandler::ItemOpenedWindow, [](AWindowBase& window) {
    KeepLevelBright(window);
    // A window of another class is left without data, where a cast to a reference would throw.
    if (auto* notice = dynamic_cast<UIItemOpenedWindow*>(&window)) notice->SetDefaultData(false);
  });
}

void QueueNoAdsOffer(::UI::MainLevel::MainLevelQueue& queue, int level, const std::string& shownKey) {
  auto isDue = [=] {
    bool isDiscounted = false;
    return IngameProposalManager::CanProposeOnLevel(level, shownKey, isDiscounted);
  };
  queue.Add(isDue, WindowHandler::SpecialOfferNoAds, [=](AWindowBase& window) {
    bool isDiscounted = false;
    // Asked a second time because the window may open later than the check, and the discount found
    // by the check was local to it.
    IngameProposalManager::CanProposeOnLevel(level, shownKey, isDiscounted);
    dynamic_cast<UISpecialOfferNoAds&>(window).Initialize(isDiscounted);
    KeepLevelBright(window);
    // The key is marked when the window opens, not when it is queued, so an offer that never gets
    // its turn is not used up.
    window.Opened.Add(Ref(window), [=](UIWindowManager::IWindow&) { IngameProposalManager::SetShown(shownKey); });
  });
}

// A pack is on offer from its day on, and waits in the menu; its window opens here only when no other is due.
void QueuePacksOfTheDay(::UI::MainLevel::MainLevelQueue& queue) {
  Ref<IAPStoreManager> store = IAPStoreManager::instance;
  if (!store) return;
  // The real conditions are tested below, while the queue is being built, so whatever is added
  // here counts as due. That is why these packs must stay last: anything added after them would
  // not be reached.
  auto isDue = [] { return true; };
  if (Ref packs = store->specialPackIAP; packs && packs->CanForceShowWindow()) {
    auto& window =
        packs->IsUsingNewWindow() ? WindowHandler::SpecialPackIAPProposeNew : WindowHandler::SpecialPackIAPPropose;
    queue.Add(isDue, window, &KeepLevelBright);
  }
  if (Ref packs = store->rookieIAP; packs && packs->CanForceShowWindow())
    queue.Add(isDue, WindowHandler::RookiePackPropose, &KeepLevelBright);
}

void QueueTankPacks(::UI::MainLevel::MainLevelQueue& queue, int level, const std::string& shownKey) {
  // A function rather than a list, so the packs are looked up afresh both for the check and when
  // the window is filled.
  auto packs = [=] { return TankPacksManager::GetAvailableToProposeInLevel(shownKey, level); };
  auto isDue = [=] { return InitController::instance->levelType == LevelType::TankMode && !packs().empty(); };
  queue.Add(isDue, WindowHandler::TankPack, [=](AWindowBase& window) {
    TankPacksManager::InitializePackWindow(dynamic_cast<UITankPack&>(window), packs(), shownKey, true);
    KeepLevelBright(window);
  });
}

// To read them when the fight ends would cost it a frame or two.
void ReadWindowsOfEnd() {
  using W = WindowHandler;
  std::vector<IWindowHandler> windows{W::Win, W::Lost, W::LevelModeContinuationPropose, W::RewardChestWithAdWindow};
  // Tank mode replaces the whole list with its own windows; the two added below are read in both
  // cases.
  if (Helper::IsActiveScene(SceneIndex::TankMode))
    windows = {W::TankModeWin, W::TankModeLost, W::TankModeContinuationPropose, W::BossRewards};
  windows.insert(windows.end(), {W::OverlayShopButton, W::RateUs});
  for (const IWindowHandler& window : windows) Content::LoadTemplate(window.ResourcesPath());
}

}  // namespace

// Only the campaign and tank mode are interrupted for offers.
void UIMainLevel::PrepareWindowQueue() {
  if (!InitController::instance) return;  // the scene was opened by itself
  bool isCampaign = InitController::instance->levelType == LevelType::Simpl;
  // The type is tested only inside the ordinary level scene. Tank mode has another type but also a
  // scene of its own, and so passes.
  if (Helper::IsActiveScene(SceneIndex::LevelScene) && !isCampaign) return;
  if (Helper::IsActiveScene(SceneIndex::ChristmasLevelScene)) return;
  // A map level of 4 gives level 5 and the key "level-5", under which the offers below remember
  // that they were shown.
  int level = InitController::instance->currentMapLevel + 1;
  std::string shownKey = "level-" + std::to_string(level);
  // The order of these calls is the order of priority, since only the first window that is due
  // will open.
  windowQueue.Add(&UIOfferX2Window::CanShow, WindowHandler::OfferX2Window, &KeepLevelBright);
  QueueUnlockedItems(windowQueue);
  windowQueue.Add(&IsGoldOfferForced, WindowHandler::SpecialOffer, &KeepLevelBright);
  QueueNoAdsOffer(windowQueue, level, shownKey);
  QueueTankPacks(windowQueue, level, shownKey);
  QueuePacksOfTheDay(windowQueue);
}

void UIMainLevel::PrepareWindowsCache() {
  ReadWindowsOfEnd();
  TankOffersRequest();
  // The flag is read when StartLevel asks, not here, so the request above has until then to change
  // it.
  auto isDue = [] { return TankPacksOffers::HasOfferToShowInLevel; };
  windowQueueMultiple.Add(isDue, TankPacksManager::PacksWindowHandler(), [](AWindowBase& window) {
    TankPacksOffers::InitializePackWindow(dynamic_cast<UITankPack&>(window), {TankPacksOffers::Pack});
    KeepLevelBright(window);
  });
}

// Resets the display, lets the player choose boosters in a bonus level, then opens the windows
// that are due and waits for them to close. Only after that does BeginPlay hand over control.
Routine UIMainLevel::StartLevel() {
  using Windows = WindowManager::Utility;
  if (TutorialManager::instance) TutorialManager::instance->isTutorialActive = false;
  isPaused = isEndgame = isPlayerKilled = isPlayerWin = false;
  if (progressBar) progressBar->fill = 0;
  multiKillPopupText.clear();
  if (dayNumberText) ShowDayCaption();
  popupTextStartWinLevel->SetActive(false);

  // Other types get a function that answers false, so isBoostesWindowOpened can be called whatever
  // the level.
  if (InitController::instance->levelType == LevelType::Bonus)
    co_await ChooseBoosters();
  else
    isBoostesWindowOpened = [] { return false; };

  // Kept in a statement of its own: placed after the || below, it would be skipped whenever the
  // queue opened a window.
  bool anyOfCache = windowQueueMultiple.CreateOrEnqueueAllValid();
  if (windowQueue.TryOpenAny() || anyOfCache) {
    EventManager::UIMainLevelWindowQueueStarts();
    SetCanvasEnabled(false);
    // Gives the windows time to appear; otherwise the loop below could find none open and end at
    // once.
    co_await RealSeconds(0.25f);
    co_await While([] { return Windows::IsAnyWindowOpened() || Windows::IsAnyWindowInMotion(); });
    co_await RealSeconds(0.15f);
    // A window may have sent the player to another scene. The display then stays off and play does
    // not begin here.
    if (LoadingScreen::instance->IsLoading()) co_return;
    SetCanvasEnabled(true);
  }
  BeginPlay();
}

void UIMainLevel::ShowDayCaption() {
  LevelType type = InitController::instance->levelType;
  // Notes that this bonus level has been entered, under a key of its own: map level 7 gives
  // "EnterInBonusLevel_7".
  if (type == LevelType::Bonus)
    Saved::SetInt("EnterInBonusLevel_" + std::to_string(InitController::instance->currentMapLevel), 1);
  if (type != LevelType::TankModeEndless)  // there it names the wave
    dayNumberText->text = LevelTitle({.secret = "SecretLevel", .testDrive = "TestDriveLevel_DayNumber"});
  if (bonusDayBackground) bonusDayBackground->SetActive(type == LevelType::Bonus || type == LevelType::Secret);
  // What follows is for a test drive alone, which shows neither the gold nor the parent of
  // sliderSword.
  if (!WeaponTestDriveManager::IsInTestDrive()) return;
  if (Ref gold = CurrencyPanels::Gold()) gold->VisibilityDisabler().Activate(Id());
  sliderSword->transform.Parent()->object.SetActive(false);
}

Routine UIMainLevel::ChooseBoosters() {
  co_await NextFrame();
  std::vector offered{BoosterId::BonusLevelProjectilesCount, BoosterId::CatapultHealth, BoosterId::SimplifyEnemies};
  // The call returns a function that tells whether the selection is still open; the loop below
  // asks it until it answers false.
  isBoostesWindowOpened =
      Logic::Boosters::BoostersManager::Instance().ShowSelectionWindow(LevelType::Bonus, true, {}, {}, offered);
  co_await While([this] { return isBoostesWindowOpened(); });
  PauseStack::ForceRestoreAndUnpause();
}

// Runs once the start windows are closed or when none was due. The slots are refreshed here rather
// than earlier because those windows may have changed what the player owns.
void UIMainLevel::BeginPlay() {
  queuePassed = true;
  // With a delayStartLevel of 3 the popup comes after 2 seconds; at 1 or less the floor of 0.0001
  // keeps the delay above zero.
  CallAfter(std::max<float>(GameConsts::delayStartLevel - 1, 0.0001f), Clock::Real, this, [this] { ShowStartPopup(); });
  if (skillButton) skillButton->RefreshEquippedSkills();
  if (towerSpecialWeaponSlot) towerSpecialWeaponSlot->InitializeSlot();  // a pack may have changed the tower
  if (blockInputPanel) blockInputPanel->SetActive(false);
  StartTutorial();
  // Started for every type of level, because the routine itself checks the type after its wait.
  StartRoutine(ShowSecretLevelTutorial());
  CheckOwlTutorial();
  if (Ref gold = CurrencyPanels::Gold())
    if (Ref levelGold = gold->Get<UIOneLevelCoinsPanel>()) levelGold->GameStarted();
  StartRoutine(WatchFocus());
}

void UIMainLevel::ShowStartPopup() {
  LevelType type = InitController::instance->levelType;
  // The endless tank mode keeps the text it already has, but still plays the "StartDay" state
  // below.
  if (type != LevelType::TankModeEndless)
    SetPopupText(LevelTitle({.day = IsThereBossInLevel() ? "StartBossDay" : "StartDay", .bonus = "StartBonusDay"}));
  PlayPopup(type == LevelType::Bonus ? "StartBonusDay" : "StartDay");
}

}  // namespace UICanvas::Window
