#pragma once
#include "game/core/util/Singleton.h"

// Least form: no finger is shown yet.
class TutorialManager : public Singleton<TutorialManager> {
  FIELDS(TutorialManager, Singleton)

 public:
  bool isTutorialActive = false;
  bool IsShowTutorail() const { return false; }
  static bool IsShowingAim() { return instance && instance->IsShowTutorail(); }

  void ShowFingerAndAiming() {}
  void DestroyFingerAndAiming() {}
  void HideFinger() {}
  void DisableFinger() {}
  void HideBonusLevelFinger() {}
  void TutorialRequest() {}
  void TutorialClicked() {}
};
