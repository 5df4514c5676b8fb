#pragma once
#include "game/core/util/Singleton.h"

namespace Logic::Global {

// Least form: holds nothing yet, so there is nothing to save.
class SkillsManager : public Singleton<SkillsManager> {
  FIELDS(SkillsManager, Singleton)

 public:
  void SaveDataToPlayerPrefs() {}
};

}  // namespace Logic::Global
