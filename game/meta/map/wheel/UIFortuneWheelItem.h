/*
 * Declares two kinds of sector: one shows a prize, the other a factor. UIFortuneWheel fills the
 * prize sectors and uses their Rotation to find the angle at which the wheel must stop.
 */
#pragma once
#include "runtime/object/Transform.h"

class FortuneWheelReward;
class Image;
class Text;

namespace UI::FortuneWheelWindow {

// The prize in one sector of the wheel.
class UIFortuneWheelItem : public Component {
 public:
  Ref<Transform> itemContent;  // flips
  Ref<Image> itemImage;
  Ref<Text> itemCountText, itemCountTextMultiplier;
  Ref<SceneObject> multiplierHolder;
  FIELDS(UIFortuneWheelItem, Component, itemContent, itemImage, itemCountText, itemCountTextMultiplier,
         multiplierHolder)

  float Rotation() const { return transform.LocalAngle(); }
  // The picture's own transform, from whose position the won prize flies off.
  Ref<Transform> IconPosition() const;

  void SetData(const FortuneWheelReward& reward);
  void ChangeData(const FortuneWheelReward& reward);
};

// A sector that multiplies a prize.
class UIFortuneWheelMultiplierItem : public Component {
 public:
  Ref<Text> multiplierText;
  FIELDS(UIFortuneWheelMultiplierItem, Component, multiplierText)

  float Rotation() const { return transform.LocalAngle(); }
  void SetData(int multiplier);
};

}  // namespace UI::FortuneWheelWindow
