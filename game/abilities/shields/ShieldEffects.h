#pragma once
#include "game/combat/effects/EffectManager.h"

class ParticleEmitControl;

// What shields and the tower's shield skills do alike.
namespace ShieldEffects {

inline constexpr Vector3 bulge{0.2f, 0.2f, 0};  // by which a dome swells beyond its scale

// These keep their pace in slow motion.
Ref<SceneObject> Play(EffectManager::EffectsType type, Vector2 place, float seconds);
// What is left of a thing that came with this velocity drifts on.
void PlayPlasma(EffectManager::EffectsType type, Vector2 place, Vector2 velocity, float seconds);
Vector2 VelocityOf(const SceneObject& thing);

// Shows an effect that has left its shield. When it is over it is put away, or removed if the shield is gone by then.
void ShowUntilOver(ParticleEmitControl& effect, Ref<Component> shield, std::function<void()> putAway);

// To the peak and on to the end, each ever faster. The step is the share of a leg that this frame covers.
Routine Swell(Ref<Transform> dome, Vector3 peak, Vector3 end, float (*step)());

// Does nothing to any other part.
void RepelWormTail(SceneObject& part);

}  // namespace ShieldEffects
