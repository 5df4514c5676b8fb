/*
 * Keeps a wave label and a progress bar in step with the endless run. Kills reported through
 * EnemyKilled move the bar to the share beaten so far, while the module's wave-completed event
 * renews the label and runs the bar back to zero. Both moves share one tween, so the latest target
 * wins.
 */
#include "game/modes/endless/windows/EndlessWaveProgress.h"

#include "game/core/text/LocalizationManager.h"
#include "game/level/statistics/StatisticController.h"
#include "game/modes/endless/EndlessAccessModule.h"
#include "runtime/canvas/controls/Slider.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/text/Format.h"

// It listens anew whenever the display comes back, as after a continue.
void EndlessWaveProgress::OnEnabled() { EndlessAccessModule::onWaveCompleted.Add(this, &Self::OnEndlessWaveCompleted); }

void EndlessWaveProgress::OnDisabled() {
  EndlessAccessModule::onWaveCompleted.Remove(this, &Self::OnEndlessWaveCompleted);
  barTween.Kill();
}

void EndlessWaveProgress::Initialize() {
  UpdateBarText();
  progressSlider->low = 0;
  progressSlider->high = 1;
  progressSlider->SetValue(0);
  fillImage->fill = 0;
}

void EndlessWaveProgress::UpdateBarText() {
  progressText->text =
      Format("{0} {1}", LocalizationManager::GetTextByKey("WaveName"), EndlessAccessModule::CurrentWaveIndex() + 1);
}

void EndlessWaveProgress::OnEndlessWaveCompleted(int) {
  UpdateBarText();
  DoBarEffect(0);
}

void EndlessWaveProgress::EnemyKilled() {
  // The count is zero until UpdateEnemyCount sets it, and there is no share to show before that.
  if (maxCount == 0) return;
  // With 5 of 20 enemies killed the target is 0.25; the cast keeps the division from dropping the
  // fraction.
  DoBarEffect(static_cast<float>(Logic::Global::StatisticController::Instance().enemiesKilledInSublevel) / maxCount);
}

void EndlessWaveProgress::DoBarEffect(float value) {
  barTween.Kill();
  // It starts from the value now shown, so a kill during the slide carries on without a jump.
  barTween = TweenValue(progressSlider->Value(), value, 0.5f, [this](float shown) {
               progressSlider->SetValue(shown);
               fillImage->fill = progressSlider->Value();
             }).Owner(this);
}
