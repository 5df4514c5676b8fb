#pragma once
#include "runtime/object/Component.h"
#include "runtime/time/Tween.h"

class Animator;
class Button;
class Image;
class Text;

namespace UI::SingleMode {
// The player's tickets as a row of cards. One flies away when he enters.
class UISingleCardControl : public Component {
 public:
  std::vector<Ref<Image>> singleCards;
  std::vector<Ref<Animator>> singleCardsAnimators;
  Ref<SceneObject> timeLeftTextHolder, cardOverlay;  // the second is shown without tickets
  Ref<Text> timeLeftText, cardOverlayLockText;
  Ref<Button> buyCardsButton;
  float effectDuration = 0.5f;
  FIELDS(UISingleCardControl, Component, singleCards, singleCardsAnimators, timeLeftTextHolder, timeLeftText,
         buyCardsButton, cardOverlay, cardOverlayLockText, effectDuration)

  void InitializeControl();
  void ResetControl();
  void CheckPurchaseButton();
  void ONTicketCountChanged(int newCount);
  void OnBuyCardsButtonClick();

  // The cards stand still from the preparation on, for the count changes before the effect starts.
  void PrepareCardUseEffect() { effectPrepared = true; }
  void CancelEffectPreparation() { effectPrepared = false; }
  void StartCardUseEffect(std::function<void()> onComplete);

  void OnTimerExpired();
  void OnTimerTick(const std::string& text);
  void OnCardPurchased();

  void OnEnabled() override;
  void OnDisabled() override;

 private:
  Routine UseCard(int index, bool withLeadIn);

  bool effectPrepared = false, effectWorking = false, timerLocked = false;
  std::function<void()> effectCallback;
  std::vector<Tween> cardEffects;
  Tween timerEffect;
};
}  // namespace UI::SingleMode
