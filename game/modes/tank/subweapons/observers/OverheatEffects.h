/*
 * Declares the component that shows a weapon's heat through sound, particles and barrel colour.
 * The same class is defined next to its method bodies, so a change to its members has to be made
 * in both places.
 */
#pragma once
#include "game/core/sound/PlaySoundSettings.h"
#include "game/modes/tank/subweapons/observers/WeaponEffects.h"
#include "runtime/time/Gradient.h"

class ParticleSystem;
class SpriteRenderer;

namespace AutomaticWeapons {

// Naming the event types is enough here, since the handlers take them by reference.
struct OverheatChangedEventArgs;
struct OverheatEndsEventArgs;
struct OverheatEventArgs;

// The barrel glows with its heat, and hisses and steams when that is too much.
class OverheatEffects : public WeaponEffects {
 public:
  PlaySoundSettings sfx;
  Ref<ParticleSystem> overheatFx;
  Ref<SpriteRenderer> barrelRenderer;
  // The keys span heat from 0 to 1, the scale on which the handler looks up its colour.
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

}  // namespace AutomaticWeapons
