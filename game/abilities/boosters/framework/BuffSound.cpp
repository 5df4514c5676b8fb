/*
 * Runs a looping sound by two delayed calls on the booster, and remembers the sound and the
 * booster's id, by which the loop is found again.
 */
#include "game/abilities/boosters/framework/BuffSound.h"

#include "game/core/sound/SoundsManager.h"
#include "game/core/util/CoroutineExtensions.h"

namespace Logic::Boosters::Implementations {

void BuffSound::Start(Ref<Component> booster, const PlaySoundSettings& sound) {
  // Must come before the new values, as an earlier loop can only be stopped by its own.
  Stop();
  playing = sound;
  id = booster->Id();
  starter = InvokeDelayed(booster, 0.5f, [this] { SoundsManager::PlayLoop(playing, id); });
  soundDisabler = InvokeDelayed(booster, 5, [this] { SoundsManager::StopSound(playing, id, 1); });
}

void BuffSound::Stop() {
  StopAndNullify(starter);
  StopAndNullify(soundDisabler);
  // The id is 0 until the first Start, when there is nothing to stop.
  if (id != 0) SoundsManager::StopSound(playing, id);
}

}  // namespace Logic::Boosters::Implementations
