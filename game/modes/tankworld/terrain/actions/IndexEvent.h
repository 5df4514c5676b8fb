#pragma once
#include "game/modes/tankworld/terrain/actions/ActionSerializationData.h"

namespace QuickTerrain2D {

// A line of the terrain's script: at which blocks, how likely, and what happens there.
struct IndexEvent {
  // At one block; at every step-th; from start to end; from start on; at none.
  INNER_ENUM(EType, single = 0, repeat = 1, range = 2, ray = 3, firstBlock = 4)

  bool fold = true;
  std::vector<std::shared_ptr<EventAction>> actions;
  EType type = EType::single;
  int start = 1, end = 0, step = 1;
  float probability = 1;  // a single event always happens
  Seed seed;
  std::string name = "unnamed";
  ActionSerializationData serialization_data;
  RECORD(fold, type, start, end, step, probability, seed, name, serialization_data)

  // Files and copies know the actions only in their stored form. Whoever changes them by hand stores them again.
  void StoreActions() { serialization_data.prepare_to_serialization(actions); }
  void RestoreActions() { actions = serialization_data.get_data(); }

  // Runs the actions if this is one of its blocks.
  void Check(int index, QuickTerrain& qt);
  std::string get_label() const;

  bool single_predicate(int i) const { return i == start; }
  bool repeat_predicate(int i) const { return step == 0 ? i == 0 : i % step == 0; }
  bool range_predicate(int i) const { return ray_predicate(i) && (step > 0 ? i <= end : i >= end); }
  bool ray_predicate(int i) const {
    return step != 0 && (step > 0 ? i >= start : i <= start) && (i - start) % step == 0;
  }
  bool range_wasted(int i) const { return step > 0 ? i >= end || i <= start : step < 0 && (i <= end || i >= start); }

 private:
  bool Matches(int index) const;
  void do_stuff(QuickTerrain& qt, int index);
};

}  // namespace QuickTerrain2D
