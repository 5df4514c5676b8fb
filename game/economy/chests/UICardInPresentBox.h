#pragma once
#include <functional>
#include "runtime/object/Component.h"

class Image;
class Sprite;
class Text;

namespace Logic::Global {

// One reward out of a chest: its picture and its amount.
class UICardInPresentBox : public Component {
 public:
  Ref<Image> imgIcon;
  Ref<Text> txtAmount;
  Ref<SceneObject> cardPlacedParticles;
  FIELDS(UICardInPresentBox, Component, imgIcon, txtAmount, cardPlacedParticles)

  void SetVisual(Ref<Sprite> icon, int amount);
  void Place();
  void DoubleVisualCount(std::function<void()> onComplete);
  void CountDown(int amount) { Count(amount, 0, 1); }  // while it flies off

 private:
  void Count(int from, int to, float seconds, std::function<void()> onComplete = {});

  int cachedAmount = 0;
};

}  // namespace Logic::Global
