/*
 * Fills the stars map once when it is created, then moves between its pages. The page buttons and
 * the opening handler only ask the slideshow for a page, through GoTo. The slideshow's change
 * event then comes back to OnPageChanged, which stores the new page and refreshes the rewards. So
 * currentPage follows the slideshow and is never set by a button. A small banner that was up on
 * the map scene is hidden while the window lives and restored when it is disabled.
 */
#include "game/modes/tank/starsmap/UIStarsMap.h"

#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/scenes/LoadingScreen.h"
#include "game/modes/tank/starsmap/StarsMapRewards.h"
#include "game/modes/tank/starsmap/UIMapStarsAchievements.h"
#include "game/modes/tank/starsmap/UIMapStarsLevel.h"
#include "game/modes/tankworld/models/TankModeLevelModel.h"
#include "game/modes/tankworld/models/TankModeManager.h"
#include "game/monetisation/adverts/Start_Ads.h"
#include "game/ui/framework/layout/UISwipeSlideshow.h"
#include "runtime/canvas/controls/Button.h"

namespace Logic::Global::GameMode::TankMode {
namespace {
// Integer division gives a page that counts from zero: were LevelsOnPage 10, level 23 would give
// page 2.
int PageOfLastOpenedLevel() {
  return TankModeManager::LevelsModel()->LastOpenedLevel() / StarsMapRewards::LevelsOnPage;
}
}  // namespace

void UIStarsMap::OnCreated() {
  AAutoOpenWindow::OnCreated();
  std::vector<Ref<UIMapStarsLevel>> levels = GetAllBelow<UIMapStarsLevel>(Inactive::Include);
  slideshowComponent = GetBelow<UISwipeSlideshow>(Inactive::Include);
  maxAmountPages = static_cast<int>(levels.size()) / StarsMapRewards::LevelsOnPage;
  // A level's number is its position in this list, so the order in which the level objects are
  // found decides which stars each one shows.
  for (int i = 0; i < std::ssize(levels); i++) levels[i]->Show(i, StarsMapRewards::StarsOfLevel(i));
  RefreshRewards();
  previousPageBtn->clicked.Add(this, &UIStarsMap::PreviousPage);
  nextPageBtn->clicked.Add(this, &UIStarsMap::NextPage);
  firstPageBtn->clicked.Add(this, &UIStarsMap::FirstPage);
  lastPageBtn->clicked.Add(this, &UIStarsMap::LastPage);
  Opening.Add(this, &UIStarsMap::OnOpening);
  // Remembered so that OnDisabled brings back only a banner that was hidden here.
  bannerWasShown = IsActiveScene(SceneIndex::MapScene) && Start_Ads::instance && Start_Ads::instance->IsBannerShown();
  if (bannerWasShown) Start_Ads::instance->Hide_Small_Baner(false);
}

void UIStarsMap::OnEnabled() {
  EventManager::AddListener(GameEventType::ON_SWIPE_SCROLL_ITEM_CHANGED, this, &UIStarsMap::OnPageChanged);
}

void UIStarsMap::OnDisabled() {
  // Must come before the early returns below, or the listener would stay registered whenever there
  // is no banner to restore.
  EventManager::RemoveListener(GameEventType::ON_SWIPE_SCROLL_ITEM_CHANGED, this, &UIStarsMap::OnPageChanged);
  if (!bannerWasShown || !Start_Ads::instance || !LoadingScreen::instance) return;
  if (IsActiveScene(SceneIndex::MapScene) && !LoadingScreen::instance->IsLoading())
    Start_Ads::instance->Show_Small_Banner();
}

// The slideshow counts its pages at its own start, which may still be to come in this frame.
void UIStarsMap::OnOpening(UIWindowManager::IWindow&) {
  // A page with an uncollected reward takes precedence; without one the map opens where the player
  // last got to. The page is fixed now and captured by value for the later call.
  int page = StarsMapRewards::FirstPageWithWaitingReward(maxAmountPages).value_or(PageOfLastOpenedLevel());
  CallAfter(0, Clock::Real, this, [this, page] { GoTo(page); });
}

// The clamp lets PreviousPage and NextPage pass a page beyond either end: with 5 pages, -1 becomes
// 0 and 5 becomes 4.
void UIStarsMap::GoTo(int page) { slideshowComponent->SetPage(std::clamp(page, 0, maxAmountPages - 1)); }

// It stops once on the way, where the player stands.
void UIStarsMap::LastPage() {
  // With 10 pages and the player on page 3, a tap on page 1 goes to 3, and a tap on 3 goes to 9.
  // From page 5, already past the player's own, a tap does nothing.
  int played = PageOfLastOpenedLevel();
  if (currentPage <= played) GoTo(currentPage == played ? maxAmountPages - 1 : played);
}

void UIStarsMap::OnPageChanged(const Hashtable& message) {
  currentPage = message.Get<int>("SelectedElementId");
  RefreshRewards();
}

void UIStarsMap::RefreshRewards() {
  for (Ref<UIMapStarsAchievements> reward : achievements) reward->ShowPage(currentPage);
}

}  // namespace Logic::Global::GameMode::TankMode
