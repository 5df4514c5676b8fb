#pragma once
#include "game/ui/framework/widgets/slider/UIInfoSliderData.h"
#include "game/ui/framework/windows/AAutoOpenWindow.h"

class Button;
class ScrollView;

namespace UICanvas::Window::Common {

// Explains something in pages that are swiped through.
class UIInfoSliderWindow : public AAutoOpenWindow {
 public:
  Ref<Text> windowTitleText;
  Ref<ScrollView> scrollRect;
  Ref<Transform> dotsContainer, sliderContainer;
  Ref<Button> closeWindowButton;
  float sensitivity = 0.5f;  // at 0 a swipe must go half a page to turn it, at 1 any will do
  FIELDS(UIInfoSliderWindow, AAutoOpenWindow, windowTitleText, scrollRect, dotsContainer, sliderContainer,
         closeWindowButton, sensitivity)

  void SetData(const UIInfoSliderData& data);
  void MoveToElement(int index);
  void ActivateDot(int dotIndex);
  void OnCloseWindowButtonClick();

  void OnCreated() override;
  void OnFrame() override;

 private:
  Routine BeginScrolling();
  float PagesScrolled() const;
  int PageToRestOn() const;

  std::vector<Ref<UIInfoSliderWindowDot>> dotList;
  bool isInitialized = false;
  float itemStep = 0;
  int activeIndex = 0;
  Tween scrollTween;
};

}  // namespace UICanvas::Window::Common
