#pragma once
#include "runtime/object/Fields.h"

namespace Logic::Global::GameEvents {
// What a saved game keeps of all events.
struct EventsSaveGameContainer {
  int amountArtefacts = 0;
  RECORD(amountArtefacts)

  void CollectData();
  void OverwriteData() const;
};

// What it keeps of the winter event.
struct ChristmasEventSaveGameContainer {
  int lastOpenedLevel = 0;
  std::vector<int> levelStatistics, presentsStatus;
  int isFirstDirigableAway = 0, isFirstDirigableShow = 0;
  RECORD(lastOpenedLevel, levelStatistics, presentsStatus, isFirstDirigableAway, isFirstDirigableShow)

  void CollectData();
  void OverwriteData() const;
};
}  // namespace Logic::Global::GameEvents
