#pragma once
#include "game/core/sound/SoundName.h"
#include "game/core/sound/SoundsManager.h"

// On an effect that is heard as it begins: once, however many parts it begins on.
class EffectSound : public Component {
 public:
  SoundName sound;
  FIELDS(EffectSound, Component, sound)

  void OnEnabled() override { SoundsManager::PlaySound(sound, {.maxAmountOnScene = 1}); }
};
