/*
 * Animates a counter from zero to a maximum at a fixed rate, writing whole numbers into a label.
 */
#include "runtime/Log.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/object/Component.h"
#include "runtime/text/Format.h"
#include "runtime/time/Time.h"

// A label that counts up to the number of a level.
class level_number_test : public Component {
 public:
  Ref<Text> textComponent;
  // Starts above maxLevel, so nothing counts until startLevelsCount sets it to 0.
  float lvl = 71;
  int maxLevel = 70;
  float levelDelta = 130;  // a second
  FIELDS(level_number_test, Component, textComponent, lvl, maxLevel, levelDelta)

  void startLevelsCount();
  OPERATIONS(Component, startLevelsCount)

  void OnFrame() override;
};

void level_number_test::startLevelsCount() {
  lvl = 0;
  Log::Note("start");
}

void level_number_test::OnFrame() {
  auto last = static_cast<float>(maxLevel);
  if (lvl >= last) return;
  Log::Note(FormatNumber(lvl));
  // At 130 a second, 70 is reached after about 0.54 seconds, and the minimum prevents
  // overshooting.
  lvl = std::min(lvl + levelDelta * Time::frame, last);
  textComponent->text = std::to_string(static_cast<int>(lvl));
}
