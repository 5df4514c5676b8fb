#pragma once
#include "game/shop/BarStates.h"
#include "runtime/math/Color.h"
#include "runtime/object/Component.h"

class Animator;
class Image;
class RectTransform;
class Sprite;

// How a bar looks when it measures one thing.
struct BarIcons {
  BarStates barState = BarStates::None;
  Ref<Sprite> barImage;
  Color barColor, barPrevievColor;
  RECORD(barState, barImage, barColor, barPrevievColor)
};

// A value of a good, and behind it in another colour what the next upgrade makes of it.
class ProgressBarControl : public Component {
 public:
  using BarStates = ::BarStates;

  Ref<Image> barFiller, barFillerPreview, barIcon;
  std::vector<Ref<RectTransform>> BarDividers;
  std::vector<BarIcons> possibleState;
  FIELDS(ProgressBarControl, Component, barFiller, barFillerPreview, barIcon, BarDividers, possibleState)

  BarStates currentState = BarStates::None;

  void ResetBar();
  void SetBarView();
  void SetBarSizes(BarStates state, float fillAmount);
  void PreviewUpgradeInBar(float newValue);
  void CancelBarPreview() { PreviewUpgradeInBar(0); }
  void SetBarState(bool state);

  void OnDisabled() override { CancelBarPreview(); }
};
