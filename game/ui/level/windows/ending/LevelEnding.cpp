/*
 * Holds the steps that the ending windows share: muting the tank, striking the badge, paying gold
 * and doubling it for an advert. They are free functions that keep no state of their own; they
 * work on the window they are given and on the game's managers.
 */
#include "game/ui/level/windows/ending/LevelEnding.h"

#include "game/core/sound/SoundsManager.h"
#include "game/data/progress/DataManager.h"
#include "game/data/records/CurrencyType.h"
#include "game/meta/map/windows/UIOverlayShopButton.h"
#include "game/monetisation/GameMessages.h"
#include "game/monetisation/IAPStoreManager.h"
#include "game/monetisation/analytics/DodIrAreZezuzuvirIrarar.h"
#include "game/monetisation/offers/PaywallAdIAPLogic.h"
#include "game/tutorials/legacy/TutorialManager.h"
#include "runtime/content/Content.h"
#include "runtime/time/Tween.h"

namespace UICanvas::Window::LevelEnding {

void MuteTankUnder(AWindowBase& window) {
  // Shared by both handlers below, so that closing can stop the fade that opening began.
  auto fader = std::make_shared<Tween>();
  auto volumes = []() -> ExtraValuesCollection& { return SoundsManager::instance->OutputTank().VolumeMultipliers(); };
  int id = window.Id();
  window.Opening.Add(Ref(window), [=, owner = Ref(window)](IWindow&) {
    fader->Kill();
    auto set = [=](double volume) { volumes().Set(id, static_cast<float>(volume)); };
    *fader = TweenValue(1.0f, 0, 0.3f, set).Clock(Clock::Real).Owner(owner);
  });
  window.Closed.Add(SoundsManager::instance, [=](IWindow&) {
    // The fade has to stop before the entry is removed, or its next step would set the volume
    // under this id again.
    fader->Kill();
    volumes().Remove(id);
  });
}

UIWindowManager::WindowRaycastBlocker& BlockerOf(AWindowBase& window, Ref<UIOverlayShopButton> overlay) {
  // The overlay is optional; when there is one, its blocker takes precedence over the window's.
  return overlay ? overlay->RaycastBlocker() : window.RaycastBlocker();
}

void StrikeBadge(Ref<SceneObject> badge) {
  // Set before the badge is shown, so that it first appears at five times its size and then drops
  // to 1.
  badge->transform.SetLocalScale(badgeScaleBeforeStrike);
  badge->SetActive(true);
  ScaleTo(badge->transform, 1, badgeTime);
}

Ref<SceneObject> PointFingerAt(Ref<Transform> button) {
  return Copy(Content::LoadTemplate("Tutorials/ButtonFinger"), button);
}

void HideTutorialFingers() {
  if (!TutorialManager::instance) return;
  TutorialManager::instance->HideBonusLevelFinger();
  TutorialManager::instance->HideFinger();
}

void PayGold(int amount) {
  // Adds the gold and reports it in one go; ReportGoldEarned alone adds nothing to the purse.
  Logic::Global::DataManager::instance->AddMoney(amount, true);
  ReportGoldEarned(amount);
}

void ReportGoldEarned(int amount) {
  Logic::Additional::Modules::DodIrAreZezuzuvirIrarar::CurrencyEarned(Model::CurrencyType::Gold, amount, false);
}

void CountDoublingAdvert() {
  if (IAPStoreManager::instance) IAPStoreManager::instance->paywallAdIap->AdWatched(Logic::IAP::AdsType::RewardedX2);
}

void WatchToDouble(Ref<Object> window, const std::function<void()>& inWindow, int gold) {
  // Runs when the advert has been watched, perhaps after the window is gone, so it holds copies
  // and checks the window first. An open window has to pay and count the advert itself in
  // inWindow.
  auto reward = [=] {
    if (window) return inWindow();
    PayGold(gold);
    CountDoublingAdvert();
  };
  GamePurchaseManager::instance->ShowRewardedAd(reward, {});
}

bool MayDoubleByAdvert() {
  const Logic::Global::DataManager& player = *Logic::Global::DataManager::instance;
  return !player.MoneyDoublingActive() || player.IsOldUserForX2();
}

void Reporting(const std::string& prefix, const std::function<void()>& step) {
  // Catches only what derives from std::exception. What the step did before the error stays done,
  // and errors after a wait in the calling routine are not covered.
  try {
    step();
  } catch (const std::exception& error) {
    GameMessages::Report(prefix + error.what());
  }
}

}  // namespace UICanvas::Window::LevelEnding
