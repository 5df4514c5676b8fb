/*
 * Helpers that play pooled effects, pulse a dome and push a worm's tail away. PlayPlasma builds on
 * Play, and ShowUntilOver and Swell spread their work over later frames.
 */
#include "game/abilities/shields/ShieldEffects.h"

#include "game/combat/effects/ParticleEmitControl.h"
#include "game/level/paths/DrillWormPath.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/joints/HingeJoint.h"
#include "runtime/time/Tween.h"

namespace ShieldEffects {

Ref<SceneObject> Play(EffectManager::EffectsType type, Vector2 place, float seconds) {
  Ref<SceneObject> effect = EffectManager::GetEffect(type, place, seconds, false);
  if (Ref<ParticleEmitControl> control = effect->Get<ParticleEmitControl>())
    control->InitializeParticle(GameSide::Player1);
  return effect;
}

void PlayPlasma(EffectManager::EffectsType type, Vector2 place, Vector2 velocity, float seconds) {
  // The remains keep a quarter of the speed: a velocity of 8 drifts on at 2.
  if (Ref<Body> body = Play(type, place, seconds)->Get<Body>()) body->SetVelocity(velocity / 4);
}

Vector2 VelocityOf(const SceneObject& thing) {
  Ref<Body> body = thing.Get<Body>();
  return body ? body->Velocity() : Vector2();
}

void ShowUntilOver(ParticleEmitControl& effect, Ref<Component> shield, std::function<void()> putAway) {
  Ref<SceneObject> shown = effect.object;
  shown->SetActive(true);
  // The wait belongs to the effect, not the shield, so it still ends when the shield has been
  // destroyed.
  CallAfter(shown->GetBelow<ParticleSystem>()->duration, Clock::Game, shown, [shown, shield, putAway] {
    if (shield)
      putAway();
    else
      Destroy(shown);
  });
}

Routine Swell(Ref<Transform> dome, Vector3 peak, Vector3 end, float (*step)()) {
  const std::array goals{peak, end};
  for (Vector3 goal : goals)
    for (float t = 0; t < 1;) {
      t += step();
      // Each step starts from the current scale, so the pace grows. With steps of 0.25, a leg from
      // 1 to 2 passes 1.25, 1.625 and 1.90625 before it reaches 2.
      dome->SetLocalScale(Lerp(dome->LocalScale(), goal, t));
      co_await NextFrame();
    }
}

void RepelWormTail(SceneObject& part) {
  auto tail = part.Get<Logic::Additional::DrillWormEndOfTail>();
  Ref<Body> body = part.Get<Body>();
  if (!tail || !body) return;
  body->Stop();
  // The joined body is halted as well, or its motion would drag on the tail through the hinge.
  if (Ref<HingeJoint> hinge = part.Get<HingeJoint>(); hinge && hinge->ConnectedBody()) hinge->ConnectedBody()->Stop();
  body->ApplyImpulse(tail->ShieldReactVelocity);
}

}  // namespace ShieldEffects
