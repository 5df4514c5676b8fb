#pragma once
#include "runtime/object/SceneObject.h"
#include "runtime/time/Curve.h"

class SoundSource;

namespace Logic::Weapon {

struct VolumeAdjustSettings {
  Curve VolumeByDistanceToPlayer;  // the distance in widths of the view
  float VolumeAdjustMultiplier = 1;
  RECORD(VolumeByDistanceToPlayer, VolumeAdjustMultiplier)
};

// Makes a unit's running sound louder the nearer it comes to the player.
class VolumeAdjusterByDistanceToPlayer {
 public:
  std::optional<VolumeAdjustSettings> Settings;
  Ref<Transform> UnitPosition, PlayerPosition;

  Ref<::SoundSource> SoundSource() const { return source; }
  void SetSoundSource(Ref<::SoundSource> newSource);  // its present volume is the full one
  void Adjust() const;

 private:
  float initialVolume = 1;
  Ref<::SoundSource> source;
};

}  // namespace Logic::Weapon
