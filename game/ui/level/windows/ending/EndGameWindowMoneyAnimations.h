/*
 * Declares the helper that an ending window uses to show its gold going into the purse. The window
 * hands in functions that read its sum and write its figure, so the helper needs to know nothing
 * of the window's type. TryToLeaveWindow is the usual way out, and Dispose ends what is still
 * running.
 */
#pragma once
#include "runtime/object/Component.h"
#include "runtime/time/Tween.h"

namespace UIWindowManager {
class WindowRaycastBlocker;
}

namespace UICanvas::Window {
class UICurrencyIndicator;
class UIOneLevelCoinsPanel;
}  // namespace UICanvas::Window

namespace UICanvas::Window::UIEndLevelWindowsUtils {

// Each value is a bit of its own, so they can be combined: 4 and 8 together count down both
// figures without a flight.
FLAGS(AnimationTypes, FlyEffect = 1, DecrementCounter = 4, OneLevelMoney = 8)

// Lets the player see a level's gold arrive in his purse before the scene changes. Who presses again leaves at once.
class EndGameWindowMoneyAnimations {
 public:
  using Action = std::function<void()>;
  using BlockerProvider = std::function<UIWindowManager::WindowRaycastBlocker&()>;

  EndGameWindowMoneyAnimations(Ref<Component> holder, Ref<UICurrencyIndicator> coinsIndicator,
                               BlockerProvider raycastBlockerProvider, Ref<Transform> coinsPositionProvider,
                               std::function<int()> moneyValueGetter, std::function<void(float)> coinsAmountSetter,
                               AnimationTypes typeFlags, float onCompleteActionDelay,
                               std::function<void(Ref<SceneObject>)> flyMoneyEffectInstanceInitializer = {});

  void TryToLeaveWindow(Action onCompleted);
  // Skips the show and calls the action before it returns.
  void ForceLeaveWindow(const Action& onCompleted);
  void TryStartFlyMoneyAnimation(int moneyValue);
  void TryStopFlyMoneyAnimation();
  void Dispose();

 private:
  Routine TakeRewardAnim(int valueMoney, Vector2 pos);
  void ShowWhatIsLeft(float value);
  void FillPurse(int valueMoney, Vector2 pos);

  Ref<Component> holder;
  Ref<UICurrencyIndicator> coinsIndicator;
  Ref<UIOneLevelCoinsPanel> oneLevelCoinsIndicator;
  BlockerProvider raycastBlockerProvider;
  Ref<Transform> coinsPositionProvider;
  std::function<int()> moneyValueGetter;
  std::function<void(float)> coinsAmountSetter;
  AnimationTypes typeFlags;
  float onCompleteActionDelay;
  std::function<void(Ref<SceneObject>)> flyMoneyEffectInstanceInitializer;

  bool isLeavingWindow = false;
  RoutineHandle leaveWindowActionDelayer;
  // Empty means that a flight may start. The end of the routine does not empty it; only
  // TryStopFlyMoneyAnimation does.
  std::optional<RoutineHandle> flyingMoney;
  Tween counterMoneyChange;
};

}  // namespace UICanvas::Window::UIEndLevelWindowsUtils
