/*
 * Offers clips one operation, which plays the sound whose name is set in the field.
 */
#pragma once
#include "game/core/sound/SoundsManager.h"

// Lets a clip play a sound.
class PlaySoundByAnimEvent : public Component {
 public:
  SoundName nameSound = "LockBroken";
  FIELDS(PlaySoundByAnimEvent, Component, nameSound)

  void PlaySoundEvent() { SoundsManager::PlaySound(nameSound); }
  OPERATIONS(Component, PlaySoundEvent)
};
