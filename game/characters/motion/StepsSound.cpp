#include "game/characters/motion/StepsSound.h"

#include "game/core/sound/SoundsManager.h"
#include "runtime/time/Tween.h"

namespace Logic::Character {

void StepsSound::PlayStepSound() {
  if (std::exchange(isStepSoundActive, true)) return;
  SoundsManager::PlaySound(SoundFolder);
  CallAfter(DelayToNextPlay, Clock::Real, this, [this] { isStepSoundActive = false; });
}

}  // namespace Logic::Character
