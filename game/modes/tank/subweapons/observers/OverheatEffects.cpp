#include "game/modes/tank/subweapons/observers/OverheatEffects.h"

#include "game/core/sound/SoundsManager.h"
#include "game/modes/tank/subweapons/firing/Overheater.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"

namespace AutomaticWeapons {

void OverheatEffects::Register(StateMachine& machine) {
  machine.RegisterCallback(EventCallback(this, &OverheatEffects::OnOverheated));
  machine.RegisterCallback(EventCallback(this, &OverheatEffects::OnOverheatEnds));
  machine.RegisterCallback(EventCallback(this, &OverheatEffects::OnHeatChanged));
}

void OverheatEffects::Unregister(StateMachine& machine) {
  machine.UnregisterCallback(EventCallback(this, &OverheatEffects::OnOverheated));
  machine.UnregisterCallback(EventCallback(this, &OverheatEffects::OnOverheatEnds));
  machine.UnregisterCallback(EventCallback(this, &OverheatEffects::OnHeatChanged));
}

void OverheatEffects::OnOverheated(const OverheatEventArgs&) {
  SoundsManager::PlaySound(sfx);
  overheatFx->Play();
}

void OverheatEffects::OnOverheatEnds(const OverheatEndsEventArgs&) { overheatFx->Stop(); }

void OverheatEffects::OnHeatChanged(const OverheatChangedEventArgs& heat) {
  barrelRenderer->color = heatColor.At(heat.NormalizedOverheatValue);
}

}  // namespace AutomaticWeapons
