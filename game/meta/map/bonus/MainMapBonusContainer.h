#pragma once
#include "runtime/object/Component.h"
#include "runtime/time/Tween.h"

class Text;

// A panel that slides onto the map with the stars of thirty days.
class MainMapBonusContainer : public Component {
 public:
  Ref<Text> starsIndicatorText;
  FIELDS(MainMapBonusContainer, Component, starsIndicatorText)

  void ReshowPanel(int bonusBlockStep);
  void SetStarsCounter();

  void OnStart() override { StartRoutine(ShowWhenMapRests()); }

 private:
  Routine ShowWhenMapRests();
  Tween Slide(float from, float to);

  Tween movingTween;
  int lastStep = 0;  // which thirty
};
