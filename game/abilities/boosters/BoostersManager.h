#pragma once
#include "game/abilities/boosters/catalogue/BoosterId.h"
#include "game/core/util/Singleton.h"

enum class LevelType : int;

// Least form: its catalogue is empty.
class BoostersManager : public Singleton<BoostersManager> {
  FIELDS(BoostersManager, Singleton)

 public:
  // What it gives is true while the window is open.
  static std::function<bool()> ShowSelectionWindow(LevelType, bool /*activateBoostersOnApply*/,
                                                   std::function<void()> /*onApply*/,
                                                   std::function<void()> /*onCancel*/,
                                                   const std::vector<BoosterId>& /*availableBoosters*/) {
    return [] { return false; };
  }
  static Ref<SceneObject> TemplateOf(BoosterId) { return nullptr; }
};
