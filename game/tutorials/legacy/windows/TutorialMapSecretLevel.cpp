#include "game/tutorials/legacy/windows/TutorialMapSecretLevel.h"

#include "game/core/scenes/InputManager.h"
#include "runtime/time/Tween.h"

void TutorialMapSecretLevel::OnStart() {
  TutorialBase::OnStart();
  CallAfter(1.5f, Clock::Game, this, [] { InputManager::Instance().isMapBlockInput = true; });
}
