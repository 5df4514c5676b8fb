#pragma once
#include "game/tutorials/legacy/windows/TutorialBase.h"

// A lesson that stops the map once its camera has arrived.
class TutorialMapSecretLevel : public TutorialBase {
  FIELDS(TutorialMapSecretLevel, TutorialBase)

 public:
  void OnStart() override;
};
