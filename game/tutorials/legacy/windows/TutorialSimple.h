#pragma once
#include "game/tutorials/legacy/windows/TutorialBase.h"

namespace UIWindowManager {
class IWindow;
}

// A text and a button that ends the lesson.
class TutorialSimple : public TutorialBase {
  FIELDS(TutorialSimple, TutorialBase)

 public:
  void OnButtonClickHideWindow() override;
  void OnStart() override;
  void OnFocus(bool focused) override;

 private:
  void ClearAway(UIWindowManager::IWindow&);
};
