/*
 * Turns a list of notices into cards and runs the window's opening, effects and redirect panel.
 * SetData drops the notices that belong to another scene, makes cards for the rest through
 * AddView, then settles layout, analytics and the title key that ShowTitle reads on Opening. It
 * uses the animation component found in OnCreated, so the window must have been created first. On
 * disabling, the manager is told whether the window was forced.
 */
#include "game/economy/rewards/windows/UIItemOpenedWindow.h"

#include "game/core/scenes/SceneIndex.h"
#include "game/core/sound/SoundsManager.h"
#include "game/economy/rewards/windows/UIItemOpenedWindowItem.h"
#include "game/monetisation/analytics/Analytics.h"
#include "game/ui/framework/text/SetLocalizationText.h"
#include "game/ui/framework/windows/animations/ChainUnlockOpen.h"
#include "game/ui/level/notices/ShopUnlockMessageManager.h"
#include "game/ui/level/notices/UnlockItem.h"
#include "runtime/canvas/Canvas.h"
#include "runtime/canvas/RectTransform.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/controls/ScrollView.h"
#include "runtime/time/Tween.h"

namespace UICanvas::Window {

using Logic::Additional::ShopUnlockMessageManager;

void UIItemOpenedWindow::OnCreated() {
  AAutoOpenWindow::OnCreated();
  glowParticles->SetActive(false);
  redirectWindow->SetEnabled(false);
  openEffect = Get<UIWindowManager::Adapters::Animations::Implementation::ChainUnlockOpen>();
  // Without an effect object nothing is subscribed, so PlayOpenedEffect needs no check of its own.
  if (windowOpenedEffect) openEffect->ActualOpeningAnimationStarted.Add(this, &Self::PlayOpenedEffect);
  Opening.Add(this, &Self::ShowTitle);
  Opened.Add(this, &Self::Celebrate);
  closeButton->clicked.Add(this, &Self::Close);
  redirectAgreeButton->clicked.Add(this, &Self::OnAgree);
  redirectDeclineButton->clicked.Add(this, &Self::OnDecline);
}

void UIItemOpenedWindow::OnDisabled() {
  AAutoOpenWindow::OnDisabled();
  // The manager may be gone by the time the window is disabled, hence the check.
  if (ShopUnlockMessageManager::instance) ShopUnlockMessageManager::instance->WindowClosed(forceShow);
}

bool UIItemOpenedWindow::PauseGameWhenOpen() const { return !IsActiveScene(SceneIndex::MainScene); }

void UIItemOpenedWindow::SetDefaultData(bool forced) {
  SetData(ShopUnlockMessageManager::instance->GetItems(), forced);
}

void UIItemOpenedWindow::SetData(std::vector<Notice> items, bool forced, const std::string& customTitleKey) {
  forceShow = forced;
  // A notice stays when its kind fits the scene: a TankShopUnlockItem in TankMode, other notices
  // elsewhere. The cast gives null, and so false, for those others.
  std::erase_if(items, [](const Notice& notice) {
    bool isForTank = dynamic_cast<Logic::Additional::TankShopUnlockItem*>(notice.get());
    return isForTank != IsActiveScene(SceneIndex::TankMode);
  });
  bool waitsForChains = false;
  std::vector<std::string> names;
  for (const Notice& notice : items) {
    // The |= calls AddView for every notice; a short-circuiting || would stop making cards after
    // the first chained one.
    waitsForChains |= AddView(notice);
    names.push_back(notice->ToString());
  }
  // With no chains to wait for, the window fades in at once and the chain animation is skipped
  // when the 0.1 s fade is over. The delay runs in real time because this window can pause the
  // game.
  if (!waitsForChains) {
    ShowWindow(valueFade, 1, 0.1f);
    CallAfter(0.1f, Clock::Real, this, [this] { openEffect->SkipAnimation(); });
  }
  UpdateScroll(static_cast<int>(items.size()));
  Grindle::Assets::Scripts::Analytics::Analytics::ItemOpenMessage_Open(names);
  if (!customTitleKey.empty()) titleKey = customTitleKey;
}

bool UIItemOpenedWindow::AddView(const Notice& notice) {
  static const std::map<std::string, std::string> chainedButtons = {
      {"EndlessUnlock", "SingleBtn"}, {"MultiplayerUnlock", "MultiplayerBtn"}, {"TankEndless", "TankEndlessButton"}};
  // The first entry with the notice's group wins. A group with no entry or no template gets no
  // card and launches no chain.
  auto entry = std::ranges::find(itemViews, notice->GroupId, &ItemView::ID);
  if (entry == itemViews.end() || !entry->view) return false;
  bool isChained = chainedButtons.contains(notice->GroupId);
  if (isChained) openEffect->LaunchChainAnimation(chainedButtons.at(notice->GroupId));
  Ref<UIItemOpenedWindowItem> view = Copy(entry->view, windowScrollRect->content)->Get<UIItemOpenedWindowItem>();
  // The window goes in before SetData, which may already run the notice's ShowAction.
  view->SetWindowReference(this);
  view->SetData(notice);
  return isChained;
}

// What does not scroll stands in the middle.
void UIItemOpenedWindow::UpdateScroll(int count) {
  // Two notices give side 0.5, so the content is anchored and pivoted at the middle; three give
  // side 0, so it starts at the left edge and scrolls.
  bool scrolls = count > 2;
  windowScrollRect->across = scrolls;
  shadows->SetActive(scrolls);
  laurels->SetActive(!scrolls);  // their leaves would stick out between the cards
  float side = scrolls ? 0 : 0.5f;
  windowScrollRect->content->SetAnchors({side, 0}, {side, 1});
  windowScrollRect->content->SetPivot({side, 0.5f});
  windowScrollRect->content->SetPlace({});
}

void UIItemOpenedWindow::ShowTitle(IWindow&) { itemTitle->SetLocalizationDynamic(titleKey); }
void UIItemOpenedWindow::PlayOpenedEffect() { windowOpenedEffect->SetActive(true); }
void UIItemOpenedWindow::EnableEffect() { glowParticles->SetActive(true); }

void UIItemOpenedWindow::Celebrate(IWindow&) {
  EnableEffect();
  SoundsManager::PlaySound("UnlockBonusLevel");
}

void UIItemOpenedWindow::ShowRedirectPanel(std::function<void()> onAgree, std::function<void()> onDecline) {
  redirectAgree = std::move(onAgree);
  redirectDecline = std::move(onDecline);
  redirectWindow->SetEnabled(true);
}

// The answer is taken by value, so it stays alive while it runs even if it replaces the stored one
// through ShowRedirectPanel. An empty answer just closes the panel.
void UIItemOpenedWindow::Redirect(std::function<void()> answer) {
  if (answer) answer();
  redirectWindow->SetEnabled(false);
}

}  // namespace UICanvas::Window
