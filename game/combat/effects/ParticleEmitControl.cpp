/*
 * Drives a group of particle systems as one effect. OnCreated records how each emitter was
 * authored, and InitializeParticle starts each use by recording parent, scale and pace and by
 * tying the player's effects to the slow motion events. From then on those events speed the
 * emitters up or set them back, until OnDisabled unties them. Pooled effects are switched back to
 * their authored emission by InitOnGotFromPool.
 */
#include "game/combat/effects/ParticleEmitControl.h"

#include "game/core/events/EventManager.h"
#include "game/core/pools/ObjectPools.h"
#include "game/core/scenes/SlowMotion.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/time/Time.h"

namespace {
constexpr float secondsToDieDown = 1.5f;
}

template <class Change>
void ParticleEmitControl::EachEmitter(Change change) {
  // An emitter may be destroyed while its record remains, so each is tested before use.
  for (Emitter& emitter : authored)
    if (emitter.system) change(emitter);
}

void ParticleEmitControl::EditorFillEmiters() { emitters = GetAllBelow<ParticleSystem>(Inactive::Include); }

void ParticleEmitControl::OnCreated() {
  if (emitters.empty()) EditorFillEmiters();
  // The pace stays empty until InitializeParticle records it, and the slow motion handlers leave
  // an empty pace alone.
  for (const Ref<ParticleSystem>& system : emitters)
    if (system) authored.push_back({system, system->emitting, system->rateByWay, std::nullopt});
  defaultScale = transform.LocalScale();
  defaultLocalPosition = transform.LocalPosition();
}

void ParticleEmitControl::InitOnGotFromPool() {
  // The last use may have ended in DisableEmittion, which would leave a reused effect silent.
  EachEmitter([](Emitter& emitter) { emitter.system->emitting = emitter.initialEmmisionEnabling; });
}

void ParticleEmitControl::InitializeParticle(GameSide referencedSide) {
  LeaveSlowMotion();  // or a pace that was raised for it would pass for the authored one
  initParent = transform.Parent();
  side = referencedSide;
  EachEmitter([](Emitter& emitter) { emitter.defaultSimulationSpeed = emitter.system->pace; });
  // Effects of other sides never subscribe, so they slow down with the scene.
  if (side == GameSide::Player1) {
    if (SlowMotion::IsOn())
      TimeSlowerActive();
    else
      EventManager::slowMotionStarted.Add(this, &ParticleEmitControl::TimeSlowerActive);
    EventManager::slowMotionPaused.Add(this, &ParticleEmitControl::TimeSlowerInactive);
    EventManager::slowMotionEnded.Add(this, &ParticleEmitControl::TimeSlowerInactive);
  }
  // Taken anew for each use, so ResetScale and ResetLocalPosition lead back to where this use
  // began, not to the values of OnCreated.
  defaultScale = transform.LocalScale();
  defaultLocalPosition = transform.LocalPosition();
}

void ParticleEmitControl::TimeSlowerActive() {
  // The pace is divided by the time scale below, so a stopped clock must not get through.
  if (isIgnoreSlowmo || Time::scale <= 0) return;
  EachEmitter([this](Emitter& emitter) {
    // Dividing cancels the slowdown: at a scale of 0.25 a pace of 1 becomes 4. Emission by
    // distance goes the other way, from 8 to 2. Both start from recorded values, so repeated calls
    // do not add up.
    if (emitter.defaultSimulationSpeed) emitter.system->pace = *emitter.defaultSimulationSpeed / Time::scale;
    if (inverceSlowmoEmissionOverDistance)
      emitter.system->rateByWay = emitter.initialEmmisionOverDistance * Time::scale;
  });
}

void ParticleEmitControl::TimeSlowerInactive() {
  if (isIgnoreSlowmo) return;
  EachEmitter([this](Emitter& emitter) {
    if (emitter.defaultSimulationSpeed) emitter.system->pace = *emitter.defaultSimulationSpeed;
    if (inverceSlowmoEmissionOverDistance) emitter.system->rateByWay = emitter.initialEmmisionOverDistance;
  });
}

void ParticleEmitControl::LeaveSlowMotion() {
  // Lets this run before the first use and again after OnDisabled, when there is nothing to untie.
  if (side != GameSide::Player1) return;
  EventManager::slowMotionStarted.Remove(this, &ParticleEmitControl::TimeSlowerActive);
  EventManager::slowMotionPaused.Remove(this, &ParticleEmitControl::TimeSlowerInactive);
  EventManager::slowMotionEnded.Remove(this, &ParticleEmitControl::TimeSlowerInactive);
  TimeSlowerInactive();
}

void ParticleEmitControl::OnDisabled() {
  LeaveSlowMotion();
  // Cleared only after LeaveSlowMotion, which reads the side to know whether it has to
  // unsubscribe.
  side = GameSide::None;
}

void ParticleEmitControl::Play() {
  EachEmitter([](Emitter& emitter) { emitter.system->Play(); });
}

void ParticleEmitControl::Stop() {
  EachEmitter([](Emitter& emitter) { emitter.system->Stop(); });
}

void ParticleEmitControl::SetLoop(bool loopState) {
  EachEmitter([&](Emitter& emitter) { emitter.system->loops = loopState; });
}

void ParticleEmitControl::EnableEmittion(bool isRemoveFromParent) {
  EachEmitter([](Emitter& emitter) { emitter.system->emitting = true; });
  if (isRemoveFromParent) transform.SetParent(nullptr);
}

void ParticleEmitControl::DisableEmittion(bool isReturnToParent) {
  ResetScale();
  EachEmitter([](Emitter& emitter) { emitter.system->emitting = false; });
  if (isReturnToParent) ReturnToParent();
}

void ParticleEmitControl::ReturnToParent() {
  if (initParent) transform.SetParent(initParent);
}

void ParticleEmitControl::ResetScale() { transform.SetLocalScale(defaultScale); }

void ParticleEmitControl::OnParentObjectDestroy() {
  // A pooled effect goes back at once, while one that is destroyed gets time for its last
  // particles.
  if (ObjectPools::IsFromPool(object))
    ObjectPools::Return(object);
  else
    Destroy(object, secondsToDieDown);
}

float ParticleEmitControl::MaxDuration() const {
  float longest = 0;
  // Reads the content list, not the recorded one. The result is 0 when that list is empty.
  for (const Ref<ParticleSystem>& system : emitters)
    if (system) longest = std::max(longest, system->duration);
  return longest;
}

void ParticleEmitControl::LetDieDown(Ref<SceneObject>& borne) {
  // The bearer's reference is cleared first, so a second call finds null and returns.
  Ref<SceneObject> effect = std::exchange(borne, nullptr);
  if (!effect) return;
  // Taken off its bearer, the effect no longer moves or vanishes with it. For the same reason
  // DisableEmittion is told not to put it back under its parent.
  effect->transform.SetParent(nullptr);
  if (Ref<ParticleEmitControl> control = effect->Get<ParticleEmitControl>()) control->DisableEmittion(false);
  ObjectPools::ReturnDelayed(effect, secondsToDieDown);
}
