#include "game/modes/tank/subweapons/observers/ShotEffects.h"

#include "game/combat/effects/EffectData.h"
#include "game/combat/effects/ParticleEmitControl.h"
#include "game/core/sound/SoundsManager.h"
#include "game/modes/tank/subweapons/firing/ProjectileSingleShooter.h"

namespace AutomaticWeapons {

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
  if (fxPosition) {
    flash.WithPosition(fxPosition->Position())
        .WithRotation(fxPosition->Rotation())
        .WithLossyScale(fxPosition->WorldScale());
    if (attachToPosition) flash.WithParent(fxPosition);
  }
  if (auto particles = flash.GetOrCreate()->Get<ParticleEmitControl>())
    particles->InitializeParticle(weapon->GameSide());
}

}  // namespace AutomaticWeapons
