/*
 * Queues the amounts announced by EventManager::moneyPopup and shows them from OnFrame, at most
 * one per frame and with a pause between them. Disabling the component stops the listening but
 * keeps the amounts that already wait. The indicator is looked up in OnCreated, and Show needs it
 * for the icon that it makes jump.
 */
#include <queue>

#include "game/combat/effects/EffectManager.h"
#include "game/core/events/EventManager.h"
#include "game/core/pools/ObjectPools.h"
#include "game/level/statistics/StatisticController.h"
#include "game/ui/framework/currency/UICurrencyIndicator.h"
#include "game/ui/framework/widgets/notices/FloatingText.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/object/SceneObject.h"
#include "runtime/time/Tween.h"

namespace UICanvas::Window {

// Shows beside the gold counter each amount that is won or lost in a level, one at a time.
class UICoinsPopUps : public Component {
 public:
  Ref<Transform> popupPositionProvider;
  FIELDS(UICoinsPopUps, Component, popupPositionProvider)

  bool isEffectPlay = false;  // one has been shown
  Ref<UICurrencyIndicator> Indicator() const { return indicator; }

  void OnCreated() override;
  void OnEnabled() override;
  void OnFrame() override;
  void OnDisabled() override;

 private:
  void Enqueue(int amount);
  void Show(int amount);

  float popupTime = 0;  // until the next may come
  std::queue<int> coinsQueue;
  Tween tween;
  Ref<UICurrencyIndicator> indicator;
};

void UICoinsPopUps::OnCreated() {
  Logic::Global::StatisticController::Instance().isKilled = false;
  indicator = Get<UICurrencyIndicator>();
}

void UICoinsPopUps::OnEnabled() { EventManager::moneyPopup.Add(this, &Self::Enqueue); }

void UICoinsPopUps::OnDisabled() { EventManager::moneyPopup.Remove(this, &Self::Enqueue); }

void UICoinsPopUps::Enqueue(int amount) { coinsQueue.push(amount); }

void UICoinsPopUps::OnFrame() {
  // It also runs while nothing waits: an amount that comes right after the last one would cover it.
  if (popupTime > 0) popupTime -= Time::frame;
  if (coinsQueue.empty() || popupTime > 0) return;
  int amount = coinsQueue.front();
  coinsQueue.pop();
  // Three amounts that arrive together thus come out about 0.5 apart on the Time::frame clock, in
  // the order of arrival.
  popupTime = 0.5f;
  Show(amount);
}

void UICoinsPopUps::Show(int amount) {
  isEffectPlay = true;
  // Rotation, position and scale are all set, so the popup sits squarely on its provider whatever
  // state the effect comes in.
  Ref<View::FloatingText> popup = EffectManager::GetEffectWithInit(EffectManager::EffectsType::PopupMoney)
                                      .WithParent(popupPositionProvider, false)
                                      .WithLocalRotation({})
                                      .WithLocalPosition({})
                                      .WithLocalScale({1, 1, 1})
                                      .WithAutoReturn(2, true)
                                      .GetOrCreate()
                                      ->Get<View::FloatingText>();
  if (amount < 0) popup->PlaySubtractAnimation();
  // A negative number brings its own minus: 5 gives "+5", -5 gives "-5" and 0 stays "0".
  popup->SetText((amount >= 1 ? "+" : "") + std::to_string(amount));
  // A punch that is still running is finished first, so the next one starts from the icon's
  // resting scale.
  tween.Complete();
  tween = PunchScale(indicator->iconCurrency->transform, {0.2f, 0.2f, 0.2f}, 1, 1, 1);
}

}  // namespace UICanvas::Window
