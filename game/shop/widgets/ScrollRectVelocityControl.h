#pragma once
#include "runtime/object/Component.h"

class Image;
class ScrollView;

// Stops a list that only drifts, and shows by two arrows where there is more of it.
class ScrollRectVelocityControl : public Component {
 public:
  Ref<Image> arrowAtStart, arrowAtEnd;
  Ref<::ScrollView> cachedScroll;  // none: that of its own object
  bool controlVelocity = false;
  bool controlArrows = false;
  bool invertArrows = false;  // an arrow shows only where the list has ended
  float minimumVelocity = 50;
  Vector2 stopSpeed;
  FIELDS(ScrollRectVelocityControl, Component, arrowAtStart, arrowAtEnd, cachedScroll, controlVelocity, controlArrows,
         invertArrows, minimumVelocity, stopSpeed)

  void SetControlState(bool state);

  void OnCreated() override;
  void OnFrame() override;

 private:
  void UpdateArrows();
  void ShowArrows(bool atStart, bool atEnd);
};
