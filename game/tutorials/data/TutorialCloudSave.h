/*
 * Stores tutorials as plain integers under fixed field names, so a saved game holds number pairs
 * rather than enum types.
 */
#pragma once
#include "game/tutorials/data/TutorialName.h"
#include "runtime/object/Fields.h"

namespace GameTutorial::Data {

class TutorialCloudSaveItem {
 public:
  TutorialCloudSaveItem() = default;
  TutorialCloudSaveItem(TutorialName name, bool completed) : name(static_cast<int>(name)), state(completed) {}
  RECORD_AS("_name, _state", name, state)

  TutorialName Name() const { return static_cast<TutorialName>(name); }
  // Only exactly 1 counts as completed: a default item, with state 0, or a loaded 2 reads as not
  // completed.
  bool TutorialState() const { return state == 1; }

 private:
  int name = 0, state = 0;
};

// Which tutorials are completed, as it travels in a saved game.
struct TutorialCloudSave {
  std::vector<TutorialCloudSaveItem> items;
  RECORD_AS("_items", items)

  void CollectData();
  void OverwriteData() const;
};

}  // namespace GameTutorial::Data
