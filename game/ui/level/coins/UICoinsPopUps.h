#pragma once
#include <queue>

#include "runtime/object/SceneObject.h"
#include "runtime/time/Tween.h"

namespace UICanvas::Window {

class UICurrencyIndicator;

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

}  // namespace UICanvas::Window
