/*
 * Shows a tip that invites the player to sign in. OnStart asks the shared tip data whether a tip
 * is allowed and which one, fills in its picture and text, and schedules the panel. ShowInfoPanel
 * waits for open windows, records the tip as shown and brings in shade, panel and finger; hiding
 * or disabling takes finger and shade away again.
 */
#include "game/core/text/LocalizationManager.h"
#include "game/monetisation/currencyshop/InfoButtonControl.h"
#include "game/services/saves/PlayService_SavedGame.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/content/Content.h"

class Sprite;

namespace View {
// A tip in the menu that gives a reason to sign in, once no window is in the way.
class ServiceLoginInfo : public Shop::Donation::InfoButtonControl {
 public:
  Ref<Image> tipBackground, tipImage;
  Ref<Text> tipText;
  Ref<Sprite> saveTipImage, leaderTipImage, achievTipImage;
  Ref<Transform> tipFingerPosition;
  float fadeValue = 0.65f;
  FIELDS(ServiceLoginInfo, InfoButtonControl, tipBackground, tipImage, tipText, saveTipImage, leaderTipImage,
         achievTipImage, tipFingerPosition, fadeValue)

  void CheckPossibleStates();

  void OnCreated() override;
  void OnStart() override;
  void OnDisabled() override;

 protected:
  Routine ShowInfoPanel() override;
  Routine HideInfoPanel() override;

 private:
  void Fill(Ref<Sprite> picture, const std::string& textKey);
  void RemoveFingerAndBackground();

  Ref<SceneObject> tipFinger;
  std::string currentTip;
};

namespace {
constexpr float tipMotionTime = 0.5f;

ServiceLoginTipData& Tips() { return PlayService_SavedGame::Instance().tipData; }
}  // namespace

void ServiceLoginInfo::OnCreated() {
  InfoButtonControl::OnCreated();
  tipBackground->object.SetActive(false);
}

void ServiceLoginInfo::OnStart() { Tips().IsLoginTipAllowed() ? CheckPossibleStates() : object.SetActive(false); }

void ServiceLoginInfo::CheckPossibleStates() {
  currentTip = Tips().WhatCanBeShown();
  // With no tip to give, the whole object is switched off and no panel is scheduled.
  if (currentTip.empty()) return object.SetActive(false);
  if (currentTip == "Save") Fill(saveTipImage, "Connect_1");
  if (currentTip == "Leaderboard") Fill(leaderTipImage, "Connect_2");
  if (currentTip == "Achievement") Fill(achievTipImage, "Connect_3");
  CallAfter(2, Clock::Game, this, [this] { ShowPanel(); });
}

void ServiceLoginInfo::Fill(Ref<Sprite> picture, const std::string& textKey) {
  tipImage->sprite = picture;
  tipText->text = LocalizationManager::GetTextByKey(textKey);
}

Routine ServiceLoginInfo::ShowInfoPanel() {
  // Waits until no window is open, then one second more in case another follows. This happens at
  // most twice: if a window opens during the second pause as well, the method goes on regardless.
  // With no window open at the start there is no wait.
  for (int waits = 0; waits < 2 && amountWindowOpen() > 0; waits++) {
    co_await Until([] { return amountWindowOpen() == 0; });
    co_await Seconds(1);
  }
  Tips().TipShowed(currentTip);
  // Asked again because the answer may have changed since OnStart.
  if (!Tips().IsLoginTipAllowed()) co_return;
  tipBackground->object.SetActive(true);
  // Fade, scaling and the wait below all use the real clock, so they keep in step even if game
  // time is slowed.
  FadeTo(tipBackground, fadeValue, tipMotionTime).Clock(Clock::Real);
  scaleTween = ScaleTo(panelTransform, {1, 1, 0}, tipMotionTime).Ease(Ease::OutBounce).Clock(Clock::Real).Owner(this);
  scaleTween.OnEnd([this] { panelShowed = true; });
  co_await RealSeconds(tipMotionTime);
  // Comes after the wait, so the finger appears when the panel has had time to grow; the test
  // avoids a second finger.
  if (!tipFinger)
    tipFinger = Copy(Content::LoadTemplate("Prefabs/Tutorials/FingerTutotialShop"), tipFingerPosition->Position(), {});
}

Routine ServiceLoginInfo::HideInfoPanel() {
  RemoveFingerAndBackground();
  co_await InfoButtonControl::HideInfoPanel();
}

void ServiceLoginInfo::OnDisabled() {
  InfoButtonControl::OnDisabled();
  RemoveFingerAndBackground();
}

// Both hiding and disabling call this, so it has to bear a finger or shade that is already gone.
void ServiceLoginInfo::RemoveFingerAndBackground() {
  if (tipFinger) Destroy(tipFinger);
  if (!tipBackground) return;
  // The callback holds the shade itself and not this component, so it doesn't rely on the
  // component when the fade ends.
  FadeTo(tipBackground, 0, tipMotionTime).Clock(Clock::Real).OnEnd([shade = tipBackground] {
    shade->object.SetActive(false);
  });
}
}  // namespace View
