/*
 * Fills the three star rows, shows or hides them together with the timer's holder, and writes the
 * time.
 */
#include "game/meta/map/windows/StarsHelpPanel.h"

#include "game/core/text/LocalizationManager.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/text/Format.h"

void StarsHelpPanel::Initialize(const HelpData& one, const HelpData& two, const HelpData& three) {
  oneStar->Initialize(one);
  twoStars->Initialize(two);
  threeStars->Initialize(three);
}

void StarsHelpPanel::SetShown(bool shown) {
  for (const Ref<StarHelpItem>& row : {oneStar, twoStars, threeStars}) row->object.SetActive(shown);
  timerPanelHolder->SetActive(shown);
}

void StarsHelpPanel::SetTimerValue(float seconds) {
  int whole = static_cast<int>(seconds);
  // Fractions are dropped: 125.9 gives "02:05". Minutes wrap at the hour, so 3725 seconds give
  // "02:05" as well.
  timerLabel->text = Format("{0:00}:{1:00}", whole / 60 % 60, whole % 60);
}

// No star asks for more than two things.
void StarHelpItem::Initialize(const StarsHelpPanel::HelpData& data) {
  std::vector<std::string> values = data.FormattingArgs;
  // Missing values become empty strings and those past the second are dropped, so both indexes
  // below exist.
  values.resize(2);
  label->text = Format(LocalizationManager::GetTextByKey(data.DescripionKey), values[0], values[1]);
}
