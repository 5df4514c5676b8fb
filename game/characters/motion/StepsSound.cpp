#include "game/core/sound/SoundName.h"
#include "game/core/sound/SoundsManager.h"
#include "runtime/object/Component.h"
#include "runtime/time/Tween.h"

namespace Logic::Character {

// The footsteps that a walking clip calls for, but not every one of them.
class StepsSound : public Component {
 public:
  SoundName SoundFolder;
  float DelayToNextPlay = 0.9f;  // in real seconds
  FIELDS(StepsSound, Component, SoundFolder, DelayToNextPlay)

  void PlayStepSound();
  OPERATIONS(Component, PlayStepSound)

 private:
  bool isStepSoundActive = false;
};

void StepsSound::PlayStepSound() {
  if (std::exchange(isStepSoundActive, true)) return;
  SoundsManager::PlaySound(SoundFolder);
  CallAfter(DelayToNextPlay, Clock::Real, this, [this] { isStepSoundActive = false; });
}

}  // namespace Logic::Character
