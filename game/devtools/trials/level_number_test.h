#pragma once
#include "runtime/object/Component.h"

class Text;

// A label that counts up to the number of a level.
class level_number_test : public Component {
 public:
  Ref<Text> textComponent;
  float lvl = 71;
  int maxLevel = 70;
  float levelDelta = 130;  // a second
  FIELDS(level_number_test, Component, textComponent, lvl, maxLevel, levelDelta)

  void startLevelsCount();
  OPERATIONS(Component, startLevelsCount)

  void OnFrame() override;
};
