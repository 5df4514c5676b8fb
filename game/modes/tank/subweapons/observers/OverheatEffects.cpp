/*
 * Turns the overheating events of a weapon's states into sound, particles and barrel colour. The
 * base class calls Register once the weapon has its state machine and Unregister when the
 * component is disabled. The machine then hands the callbacks to its states, which raise the
 * events.
 */
#include "game/core/sound/PlaySoundSettings.h"
#include "game/core/sound/SoundsManager.h"
#include "game/modes/tank/subweapons/firing/Overheater.h"
#include "game/modes/tank/subweapons/observers/WeaponEffects.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/time/Gradient.h"

namespace AutomaticWeapons {

struct OverheatChangedEventArgs;
struct OverheatEndsEventArgs;
struct OverheatEventArgs;

// The barrel glows with its heat, and hisses and steams when that is too much.
class OverheatEffects : public WeaponEffects {
 public:
  PlaySoundSettings sfx;
  // This and the barrel renderer are used unchecked by the handlers, so both must be assigned.
  Ref<ParticleSystem> overheatFx;
  Ref<SpriteRenderer> barrelRenderer;
  // White at heat 0, red at heat 1.
  Gradient heatColor{{{0, {1, 1, 1, 1}}, {1, {1, 0, 0, 1}}}};
  FIELDS(OverheatEffects, WeaponEffects, sfx, overheatFx, barrelRenderer, heatColor)

 protected:
  void Register(StateMachine& machine) override;
  void Unregister(StateMachine& machine) override;

 private:
  void OnOverheated(const OverheatEventArgs&);
  void OnOverheatEnds(const OverheatEndsEventArgs&);
  void OnHeatChanged(const OverheatChangedEventArgs& heat);
};

void OverheatEffects::Register(StateMachine& machine) {
  // The three calls differ only in their handler, whose parameter type tells the events apart.
  machine.RegisterCallback(EventCallback(this, &OverheatEffects::OnOverheated));
  machine.RegisterCallback(EventCallback(this, &OverheatEffects::OnOverheatEnds));
  machine.RegisterCallback(EventCallback(this, &OverheatEffects::OnHeatChanged));
}

void OverheatEffects::Unregister(StateMachine& machine) {
  // A new callback object does here, because the stored clone is found by Equals and not by
  // identity. Each handler registered above needs its counterpart in this list.
  machine.UnregisterCallback(EventCallback(this, &OverheatEffects::OnOverheated));
  machine.UnregisterCallback(EventCallback(this, &OverheatEffects::OnOverheatEnds));
  machine.UnregisterCallback(EventCallback(this, &OverheatEffects::OnHeatChanged));
}

// The sound is started once for each event, while the particles are left running for
// OnOverheatEnds to stop.
void OverheatEffects::OnOverheated(const OverheatEventArgs&) {
  SoundsManager::PlaySound(sfx);
  overheatFx->Play();
}

void OverheatEffects::OnOverheatEnds(const OverheatEndsEventArgs&) { overheatFx->Stop(); }

void OverheatEffects::OnHeatChanged(const OverheatChangedEventArgs& heat) {
  barrelRenderer->color = heatColor.At(heat.NormalizedOverheatValue);
}

}  // namespace AutomaticWeapons
