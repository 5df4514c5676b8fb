/*
 * Draws a value as a filled bar whose colours and icon depend on what it measures. Setting a value
 * first clears the bar, then picks the look and fills it; the preview is a second fill that is set
 * afterwards, because clearing empties it too.
 */
#include "game/shop/info/ProgressBarControl.h"

#include "runtime/canvas/RectTransform.h"
#include "runtime/canvas/graphics/Image.h"

void ProgressBarControl::ResetBar() {
  barFiller->fill = barFillerPreview->fill = 0;
  // With None, SetBarView hides the whole object and leaves the colours alone.
  currentState = BarStates::None;
  SetBarView();
  for (const Ref<RectTransform>& divider : BarDividers) divider->object.SetActive(false);
}

void ProgressBarControl::SetBarView() {
  SetBarState(currentState != BarStates::None);
  auto look = std::ranges::find(possibleState, currentState, &BarIcons::barState);
  // A state without an entry in possibleState still shows the bar, in the look it had before.
  if (currentState == BarStates::None || look == possibleState.end()) return;
  barFiller->color = look->barColor;
  barFillerPreview->color = look->barPrevievColor;
  barIcon->sprite = look->barImage;
}

void ProgressBarControl::SetBarSizes(BarStates state, float fillAmount) {
  // Has to come before the new state is stored, since it sets the state back to None.
  ResetBar();
  currentState = state;
  SetBarView();
  // Takes a share of 1, not a percentage: 0.45 fills 45%, 1.2 fills the bar.
  barFiller->fill = std::clamp(fillAmount, 0.f, 1.f);
}

void ProgressBarControl::PreviewUpgradeInBar(float newValue) {
  if (barFillerPreview) barFillerPreview->fill = std::clamp(newValue, 0.f, 1.f);
}

void ProgressBarControl::SetBarState(bool state) { object.SetActive(state); }
