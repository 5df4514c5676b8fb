#include "game/core/scenes/InputManager.h"
#include "game/tutorials/legacy/windows/TutorialBase.h"
#include "runtime/time/Tween.h"

// A lesson that stops the map once its camera has arrived.
class TutorialMapSecretLevel : public TutorialBase {
  FIELDS(TutorialMapSecretLevel, TutorialBase)

 public:
  void OnStart() override;
};

void TutorialMapSecretLevel::OnStart() {
  TutorialBase::OnStart();
  CallAfter(1.5f, Clock::Game, this, [] { InputManager::Instance().isMapBlockInput = true; });
}
