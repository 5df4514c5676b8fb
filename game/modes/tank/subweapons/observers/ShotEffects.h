/*
 * Declares the component that answers each shot with a sound and, if one is set, a flash. Its
 * definition is repeated next to the method bodies, and both must stay the same.
 */
#pragma once
#include "game/core/sound/PlaySoundSettings.h"
#include "game/modes/tank/subweapons/observers/WeaponEffects.h"

class EffectData;

namespace AutomaticWeapons {

struct ShotEventArgs;

// The bang and the flash of each shot.
class ShotEffects : public WeaponEffects {
 public:
  PlaySoundSettings sfx{.soundName = {"CannonShoot"}};
  Ref<EffectData> fx;
  Ref<Transform> fxPosition;
  // Counts only when fxPosition is set.
  bool attachToPosition = false;
  float fxAutoReturnDelay = 3;
  FIELDS(ShotEffects, WeaponEffects, sfx, fx, fxPosition, attachToPosition, fxAutoReturnDelay)

 protected:
  void Register(StateMachine& machine) override;
  void Unregister(StateMachine& machine) override;

 private:
  void OnShot(const ShotEventArgs&);
};

}  // namespace AutomaticWeapons
