#pragma once
#include "game/core/util/Singleton.h"
#include "game/meta/progression/event/GameEventModel.h"

namespace Logic::Global::GameEvents {
// Least form: holds the main model of the event.
class GameEventsManager : public Singleton<GameEventsManager> {
 public:
  Ref<GameEventModel> mainModel;
  FIELDS(GameEventsManager, Singleton, mainModel)

  static Ref<GameEventModel> MainModel() { return instance ? instance->mainModel : nullptr; }
};
}  // namespace Logic::Global::GameEvents
