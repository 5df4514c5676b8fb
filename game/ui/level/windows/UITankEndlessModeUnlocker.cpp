/*
 * Offers to open a locked mode early in return for a rewarded advert. Initialize keeps the reward
 * callback and writes the level into the localized sentence. The advert's button follows whether a
 * video is loaded, asked at opening and again on RewardedAdLoaded while the window is enabled. A
 * click blocks touches until the second callback lifts the block and closes the window.
 */
#include "game/ui/level/windows/UITankEndlessModeUnlocker.h"

#include "game/core/text/LocalizationManager.h"
#include "game/monetisation/GamePurchaseManager.h"
#include "game/monetisation/adverts/Start_Ads.h"
#include "game/ui/framework/windows/adapters/WindowRaycastBlocker.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/text/Format.h"

void UITankEndlessModeUnlocker::OnCreated() {
  AWindowBase::OnCreated();
  close->clicked.Add(Ref(this), [this] { Close(); });
  watchAd->clicked.Add(this, &Self::WathAd);
  Opening.Add(Ref(this), [this](IWindow&) { EnableAdButton(); });
}

void UITankEndlessModeUnlocker::OnEnabled() { Start_Ads::RewardedAdLoaded.Add(this, &Self::EnableAdButton); }
void UITankEndlessModeUnlocker::OnDisabled() { Start_Ads::RewardedAdLoaded.Remove(this, &Self::EnableAdButton); }

void UITankEndlessModeUnlocker::EnableAdButton() {
  if (watchAd) watchAd->interactable = Start_Ads::instance && Start_Ads::instance->RewardVideoIsLoaded();
}

void UITankEndlessModeUnlocker::Initialize(int unlockLevel, std::function<void()> onReward) {
  onAdRewardEarned = std::move(onReward);
  UpdateLabel(unlockLevel, LocalizationManager::GetTextByKey("TankEndlessLockedReason"));
}

void UITankEndlessModeUnlocker::UpdateLabel(int level, const std::string& text) {
  // Turns a colour share into a byte for the hex tag: the default 0, 1, 0 gives 00FF00.
  auto byte = [](float share) { return std::lround(share * 255); };
  number = level;
  messageLabel->text = Format(
      text, FormatFixed("<color=#{0:X2}{1:X2}{2:X2}><size={3}>{4}</size></color>", byte(numberColor.r),
                        byte(numberColor.g), byte(numberColor.b), messageLabel->style.size * numberSize, number));
}

void UITankEndlessModeUnlocker::WathAd() {
  ClickSoundPlay();
  RaycastBlocker().ActivationStack.Activate(Id());
  watchAd->interactable = false;
  // Copies the callback instead of reaching for the window, so the reward doesn't depend on the
  // window still existing.
  auto onReward = [unlock = onAdRewardEarned] {
    if (unlock) unlock();
  };
  GamePurchaseManager::instance->ShowRewardedAd(onReward, [self = Ref(this)] {
    if (!self) return;
    self->RaycastBlocker().ActivationStack.TryDeactivate(self->Id());
    self->watchAd->object.SetActive(false);
    self->Close();
  });
}
