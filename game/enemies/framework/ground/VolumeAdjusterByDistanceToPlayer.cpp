/*
 * Scales a sound source's volume by the horizontal distance between unit and player.
 */
#include "game/enemies/framework/ground/VolumeAdjusterByDistanceToPlayer.h"

#include "game/combat/effects/SoundSource.h"
#include "runtime/audio/AudioSource.h"
#include "runtime/graphics/Camera.h"

namespace Logic::Weapon {

void VolumeAdjusterByDistanceToPlayer::SetSoundSource(Ref<::SoundSource> newSource) {
  source = newSource;
  if (source && source->Source) initialVolume = source->Source->volume;
}

void VolumeAdjusterByDistanceToPlayer::Adjust() const {
  if (!UnitPosition || !PlayerPosition || !source || !source->Source || !Settings) return;
  float width = Camera::Main()->View().width;
  // 5 apart in a view 20 wide gives 0.25. A width near zero is replaced by 1 to avoid the
  // division.
  float distance = std::fabs(UnitPosition->Position().x - PlayerPosition->Position().x) / (width > 1e-6f ? width : 1);
  // Starts from the initial volume, so repeated calls do not compound.
  source->Source->volume =
      Settings->VolumeAdjustMultiplier * Settings->VolumeByDistanceToPlayer.At(distance) * initialVolume;
}

}  // namespace Logic::Weapon
