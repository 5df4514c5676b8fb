/*
 * Plays a sound and spawns a pooled flash for each shot event that the weapon's states raise. The
 * base class decides when to register with the state machine. The flash is optional, the sound is
 * not.
 */
#include "game/combat/effects/EffectData.h"
#include "game/combat/effects/ParticleEmitControl.h"
#include "game/core/sound/PlaySoundSettings.h"
#include "game/core/sound/SoundsManager.h"
#include "game/modes/tank/subweapons/firing/ProjectileSingleShooter.h"
#include "game/modes/tank/subweapons/observers/WeaponEffects.h"

namespace AutomaticWeapons {

struct ShotEventArgs;

// The bang and the flash of each shot.
class ShotEffects : public WeaponEffects {
 public:
  PlaySoundSettings sfx{.soundName = {"CannonShoot"}};
  Ref<EffectData> fx;
  Ref<Transform> fxPosition;
  bool attachToPosition = false;
  // Handed to the pool's builder, which takes the flash back by itself; nothing here returns it.
  float fxAutoReturnDelay = 3;
  FIELDS(ShotEffects, WeaponEffects, sfx, fx, fxPosition, attachToPosition, fxAutoReturnDelay)

 protected:
  void Register(StateMachine& machine) override;
  void Unregister(StateMachine& machine) override;

 private:
  void OnShot(const ShotEventArgs&);
};

void ShotEffects::Register(StateMachine& machine) {
  machine.RegisterCallback(EventCallback(this, &ShotEffects::OnShot));
}

void ShotEffects::Unregister(StateMachine& machine) {
  machine.UnregisterCallback(EventCallback(this, &ShotEffects::OnShot));
}

void ShotEffects::OnShot(const ShotEventArgs&) {
  SoundsManager::PlaySound(sfx);
  if (!fx) return;
  Pooling::InitializationSettings flash = fx->BuilderAutoReturned(fxAutoReturnDelay);
  // Without a position, the flash keeps whatever placement the builder gives it.
  if (fxPosition) {
    flash.WithPosition(fxPosition->Position())
        .WithRotation(fxPosition->Rotation())
        .WithLossyScale(fxPosition->WorldScale());
    // Attached, the flash has the position as its parent; otherwise it only starts there.
    if (attachToPosition) flash.WithParent(fxPosition);
  }
  // An effect without this component is still shown, but is not told the weapon's side.
  if (auto particles = flash.GetOrCreate()->Get<ParticleEmitControl>())
    particles->InitializeParticle(weapon->GameSide());
}

}  // namespace AutomaticWeapons
