/*
 * Describes a sound as an asset and passes its settings to SoundsManager, with the caller's
 * instance id to tell one player of the sound from another.
 */
#pragma once
#include "game/core/sound/SoundsManager.h"
#include "game/core/values/OptionalField.h"
#include "runtime/content/Content.h"

namespace UI::Subscriptions {

// A sound that the animation of a frame starts and stops.
class SubscriptionPromoSound : public Asset {
 public:
  ::SoundName soundName;
  OptionalField<std::string> useTargetSound;
  bool loop = true;
  float volume = 1;
  int maxAmountOnScene = 0;
  float pitch = 1;
  SoundChanel chanel = SoundChanel::Default;
  FIELDS(SubscriptionPromoSound, Asset, soundName, useTargetSound, loop, volume, maxAmountOnScene, pitch, chanel)

  void Play(int instanceId) const {
    SoundsManager::PlaySound(soundName, useTargetSound.Value(), instanceId,
                             loop ? SoundRepeat::Loop : SoundRepeat::Once, {volume, maxAmountOnScene, pitch, chanel});
  }

  void Stop(int instanceId) const {
    // Stop must get the id that Play got. A sound that does not loop is left to run out.
    if (loop) SoundsManager::StopSound(soundName, instanceId);
  }
};

}  // namespace UI::Subscriptions
