#pragma once
#include "game/core/util/Singleton.h"

// Least form: no finger is shown yet.
class TutorialManager : public Singleton<TutorialManager> {
  FIELDS(TutorialManager, Singleton)

 public:
  void HideFinger() {}
  void DisableFinger() {}
};
