#pragma once
#include "runtime/object/Component.h"
#include "runtime/time/Tween.h"

class Button;
class Image;
class ParticleSystem;
class Slider;
namespace UIWindowManager {
class WindowSortingGroup;
}

namespace UI::SingleMode {
class NewSingleBarItem;

// The day's rewards, five waves to a page, with the present for the whole page at its end.
class UINewSingleBarControl : public Component {
 public:
  Ref<Slider> progressSlider;
  Ref<Button> scrollLeftButton, scrollRightButton;
  std::vector<Ref<NewSingleBarItem>> barItems;
  std::vector<Ref<ParticleSystem>> burnEffect, presentEffect;
  Ref<Image> rightPresentImage, leftPresentImage;  // the one that stands, and the one that flies
  Ref<Image> presentAnimationScreenFader;
  Ref<UIWindowManager::WindowSortingGroup> prizeSotingGroup;
  FIELDS(UINewSingleBarControl, Component, progressSlider, scrollLeftButton, scrollRightButton, barItems, burnEffect,
         presentEffect, rightPresentImage, leftPresentImage, presentAnimationScreenFader, prizeSotingGroup)

  void InitializeBar();
  void SetBarSliderData();
  void RecheckAllRewards();
  void RollbackSlider(std::function<void()> onComplete);  // the part of the lost wave burns away, once
  void StartPresentEffect(std::function<void()> onComplete);
  void OverrideBlockIndex(int newIndex);
  void OnScrollItemClicked() { DropFinger(); }
  void CheckBarButtons();
  void SetBurnEffectState(bool isOn);
  void SetPresentEffectState(bool isOn);
  void CheckTutorialFinger();

  void OnCreated() override;
  void OnDisabled() override;

 private:
  float SliderValue(float partOfWave) const;
  void Scroll(int pages);
  void DropFinger();

  int currentWaveIndex = 0, targetStartIndex = 0, currentStartIndex = 0, blockIndex = 0;
  bool rollbackStarted = false, fingerShowed = false;
  Tween rollbackTween, presentSequence, fingerDelayTween;
  Ref<SceneObject> tutorialFinger;
};
}  // namespace UI::SingleMode
