#pragma once
#include "game/devtools/panel/ObservableValue.h"
#include "runtime/object/SceneObject.h"

namespace IngameDebug {

class GameDebugSettings;

// What the debug panels share. The game itself reads none of it.
// Least form: only the switches that a panel uses; there are no commands and buttons yet.
class GameDebugControl : public Component {
  FIELDS(GameDebugControl, Component)

 public:
  static inline ObservableValue<bool> debugMenuShowed{false}, isLevelStatsVisible{false}, isEventDatesVisible{false};
  static inline Ref<GameDebugSettings> settings;
  static inline float levelTime = 0;
  static inline int enemyKilled = 0;
};

}  // namespace IngameDebug
