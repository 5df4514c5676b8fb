#pragma once
#include "runtime/object/SceneObject.h"

class ScrollView;

// On the content of a scroll view, with a child for each page: lets the view come to rest on a page.
class UISwipeSlideshow : public Component {
 public:
  Ref<ScrollView> scrollBar;     // its place from left to right counts
  float sensitivityMul = 1.03f;  // the nearer to 1, the shorter a swipe that turns the page
  float smoothness = 0.15f;      // the share of the way that is made in a step
  FIELDS(UISwipeSlideshow, Component, scrollBar, sensitivityMul, smoothness)

  int actualElementId = 0;

  // Not while it slides.
  void SetPage(int page);
  void OnPointerDown() { isClickMouseOverContent = true; }
  void OnPointerUp() { isClickMouseOverContent = false; }
  OPERATIONS(Component, SetPage, OnPointerDown, OnPointerUp)

  void OnStart() override;
  void OnFrame() override;

 private:
  bool Captures(int page) const;
  void Select(int page);
  void Approach();

  std::vector<float> elementPos;
  float scollbarValue = 0;
  float distance = 0;
  bool isSelectingElement = false, isSliding = false, isClickMouseOverContent = false;
};
