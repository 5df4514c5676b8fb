/*
 * Handles a present box on the map: its animation, its taps and the tip with its contents. A tap
 * that passes the checks for windows and map state is led by the present's status: a closed one
 * toggles the tip, an available one is opened in a reward window, and an opened one just clicks.
 * Opening suspends both map dragging and the currency counters, and closing the window restores
 * them. The tip has no flag of its own; its scale tells whether it is shown.
 */
#include "game/meta/progression/event/presents/PresentBoxOnMap.h"

#include "game/core/scenes/InputManager.h"
#include "game/core/sound/SoundsManager.h"
#include "game/economy/display/RewardDataFactory.h"
#include "game/economy/rewards/windows/UIPresentsWindow.h"
#include "game/meta/map/MainMapCameraController.h"
#include "game/meta/map/MainMapController.h"
#include "game/meta/progression/event/GameEventAnalytics.h"
#include "game/meta/progression/event/GameEventsManager.h"
#include "game/meta/progression/event/map/MapDragging.h"
#include "game/meta/progression/event/presents/UIPresentBoxTip.h"
#include "game/monetisation/GameMessages.h"
#include "game/tutorials/legacy/TutorialManager.h"
#include "game/ui/framework/windows/WindowHandler.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "runtime/animation/Animator.h"
#include "runtime/input/Input.h"
#include "runtime/math/Random.h"
#include "runtime/storage/Saved.h"

namespace Logic::Global::GameEvents {
namespace {
void EndPresentHint() {
  constexpr const char* key = "EventOnPresentClicked";
  // The finger is hidden on every opening, but the tutorial step is reported once, as the saved
  // key marks it done.
  TutorialManager::Instance().HideFinger();
  if (Saved::Has(key)) return;
  Saved::SetInt(key, 1);
  TutorialManager::Instance().TutorialClicked(TutorialManager::ShopTutorialState::MAP_EVENT_PRESENT, key);
}

void ShowOpenedPresent(UIPresentsWindow& window, const GameEventPresentsModel::Rewards& rewards) {
  auto shopButton = [self = Ref(window)] { return self ? self->ShopButtonOverlay() : nullptr; };
  std::vector<RewardData> cards;
  for (const auto& reward : rewards)
    if (auto card = RewardDataFactory::GetRewardData(reward, shopButton)) cards.push_back(*card);
  window.Initialize(cards, window.chestPrefabs.Box, true);
  window.Closed.Add(Ref(window), [](auto&) {
    GameEventPresentsModel::ResumeCounters();
    SuspendMapDragging(false);
  });
}
}  // namespace

void PresentBoxOnMap::OnCreated() {
  animator = GetBelow<Animator>();
  // The animation stands still until WakeUp sets the speed to 1 after its random wait.
  animator->speed = 0;
}

PresentStatus PresentBoxOnMap::Status() const {
  return GameEventsManager::PresentsModel()->GetPresentStatus(rewardPackId);
}

// Each begins a little later, so that they don't all hop in step.
Routine PresentBoxOnMap::WakeUp() {
  if (Status() == PresentStatus::Opened) animator->Play("Opened");
  co_await Seconds(Random::Shared().Range(0.1f, 0.5f));
  animator->speed = 1;
  if (Status() == PresentStatus::Available) animator->Play("Win");
}

void PresentBoxOnMap::OnFrame() {
  if (Input::PointerDown() && tipsPanel->LocalScale().x > 0) CloseNoAccessTips();
}

void PresentBoxOnMap::OnTap() {
  if (InputManager::IsPointerOverUIElement() || !MainMapController::IsMapStateEpisode()) return;
  if (!InputManager::Instance().isMapBlockInput) OnClickOnPresent();
}

void PresentBoxOnMap::OnClickOnPresent() {
  if (UIBase::IsWindowOpening() || WindowManager::Utility::IsAnyWindowOpened()) return;
  switch (Status()) {
    case PresentStatus::Closed: return Tease();
    case PresentStatus::Available: return Open();
    case PresentStatus::Opened:
      SoundsManager::PlaySound("Click");
      GameMessages::SendAnalyticsEvent("ChristmasClOpenedPresent", {});
  }
}

void PresentBoxOnMap::Open() {
  EndPresentHint();
  auto rewards = GameEventsManager::PresentsModel()->OpenPresent(rewardPackId);
  if (!rewards) return;
  // Dragging is suspended only once there are rewards, because the window's closing is what allows
  // it again. Done before the return above, it would leave the map stuck.
  SuspendMapDragging(true);
  WindowManager::CreateWindowImmediate(WindowHandler::RewardsChestWindow,
                                       [rewards](UIPresentsWindow& window) { ShowOpenedPresent(window, *rewards); });
  animator->Play("Opened");
  GameEventsManager::Analytics().OnPresentOpened(rewardPackId);
}

void PresentBoxOnMap::Tease() {
  animator->Play("idle_tap");
  if (tipsPanel->LocalScale() == tipsScale) return CloseNoAccessTips();
  auto rewards = GameEventsManager::PresentsModel()->GetRewardsForUserProgress(rewardPackId);
  // Only a tip that has shrunk fully to 0 is shown again, so a tap while it grows or shrinks does
  // not start another.
  if (rewards && tipsPanel->LocalScale().x == 0) ShowNoAccessTips(*rewards);
}

void PresentBoxOnMap::ShowNoAccessTips(const GameEventPresentsModel::Rewards& rewards) {
  tipsPanel->Get<UIPresentBoxTip>()->SetItemsIcon(rewards);
  opening = ScaleTo(tipsPanel, tipsScale, 0.5f).Ease(Ease::OutBounce).Clock(Clock::Real);
}

void PresentBoxOnMap::CloseNoAccessTips() {
  // Further presses during the 0.2 second shrink must not start it anew.
  if (closing.IsActive()) return;
  // A tip may be closed while still growing, and two tweens would then pull at the same scale.
  opening.Kill();
  closing = ScaleTo(tipsPanel, 0, 0.2f).Ease(Ease::Linear).Clock(Clock::Real);
}
}  // namespace Logic::Global::GameEvents
