#pragma once
#include "runtime/object/Component.h"
#include "runtime/time/Tween.h"

class Image;
class Slider;
class Text;

// Names the wave that is being fought, and shows how much of it is beaten.
class EndlessWaveProgress : public Component {
 public:
  Ref<Text> progressText;
  Ref<Slider> progressSlider;
  Ref<Image> fillImage;
  FIELDS(EndlessWaveProgress, Component, progressText, progressSlider, fillImage)

  int maxCount = 0;  // the wave's enemies, its boss included

  void Initialize();
  void UpdateBarText();
  void UpdateEnemyCount(int count) { maxCount = count; }
  void OnEndlessWaveCompleted(int newWaveIndex);
  void EnemyKilled();
  void DoBarEffect(float value);

  void OnEnabled() override;
  void OnDisabled() override;

 private:
  Tween barTween;
};
