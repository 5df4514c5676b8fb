#pragma once
#include "game/tutorials/legacy/windows/TutorialBase.h"

namespace UIWindowManager {
class IWindow;
}

// Tells of the owls and then lets one fly. The lesson is over when that owl is gone.
class TutorialOwlKill : public TutorialBase {
  FIELDS(TutorialOwlKill, TutorialBase)

 public:
  void OnButtonClickHideWindow() override;
  void OnCreated() override;
  void OnStart() override;
  void OnFocus(bool focused) override;

 private:
  void LetOwlFly(UIWindowManager::IWindow&);
  static void SpawnOwl();
  static void OnOwlGone();
};
