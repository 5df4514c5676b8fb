#include "game/devtools/trials/level_number_test.h"

#include "runtime/Log.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/text/Format.h"
#include "runtime/time/Time.h"

void level_number_test::startLevelsCount() {
  lvl = 0;
  Log::Note("start");
}

void level_number_test::OnFrame() {
  auto last = static_cast<float>(maxLevel);
  if (lvl >= last) return;
  Log::Note(FormatNumber(lvl));
  lvl = std::min(lvl + levelDelta * Time::frame, last);
  textComponent->text = std::to_string(static_cast<int>(lvl));
}
