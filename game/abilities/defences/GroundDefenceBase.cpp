/*
 * Keeps the health and the state of a ground defence through its spawning, damage, breaking and
 * revival. SpawnDefence prepares the parts and notes the starting placement; DefenceHitted lowers
 * the health and leads to DefenceDestroyed, and Restore undoes both the breaking and any moved
 * placement. Two lists of the level are kept in step: one holds a defence from its spawning until
 * its object is destroyed, the other drops it when it breaks and takes it back on Restore.
 * Subclasses extend these steps and call the base version within them.
 */
#include "game/abilities/defences/GroundDefenceBase.h"

#include "game/abilities/defences/GroundDefencePart.h"
#include "game/combat/debris/WeaponDebris.h"
#include "game/combat/debris/WeaponDebrisParticle.h"
#include "game/core/caching/CachedBounds.h"
#include "game/core/events/EventManager.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/InitController.h"
#include "game/core/scenes/PauseStack.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/inventory/GroundDefenceManager.h"
#include "runtime/animation/Animator.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/physics/Body.h"

namespace Logic::Defence {

namespace {
// Spawning and restoring may happen more than once, and a second entry would make the level count
// the same defence twice.
void ListOnce(std::vector<Ref<GroundDefenceBase>>& list, Ref<GroundDefenceBase> defence) {
  if (!std::ranges::count(list, defence)) list.push_back(defence);
}
}  // namespace

void RememberPlacement(CachedValues& cache, SceneObject& object) {
  Ref<Transform> place = object.transform;
  cache.CacheValue(place->LocalPosition(), [place](Vector3 value) { place->SetLocalPosition(value); });
  cache.CacheValue(place->LocalRotation(), [place](Quaternion value) { place->SetLocalRotation(value); });
  cache.CacheValue(place->LocalScale(), [place](Vector3 value) { place->SetLocalScale(value); });
  // The body's settings are noted only if there is a body. The restorers hold the body itself, so
  // they write back to the same one.
  if (Ref<Body> body = object.Get<Body>()) {
    cache.CacheValue(body->Kind(), [body](BodyKind value) { body->SetKind(value); });
    cache.CacheValue(body->Simulated(), [body](bool value) { body->SetSimulated(value); });
    cache.CacheValue(body->GravityScale(), [body](float value) { body->SetGravityScale(value); });
    cache.CacheValue(body->Drag(), [body](float value) { body->SetDrag(value); });
    cache.CacheValue(body->SpinDrag(), [body](float value) { body->SetSpinDrag(value); });
    cache.CacheValue(body->Mass(), [body](float value) { body->SetMass(value); });
  }
  cache.CacheValue(object.Layer(), [place](int value) { place->object.SetLayer(value); });
  cache.CacheValue(object.Tag(), [place](const std::string& value) { place->object.SetTag(value); });
}

// Subscribed only while enabled; OnDisabled must remove exactly what is added here.
void GroundDefenceBase::OnEnabled() {
  EventManager::slowMotionStarted.Add(this, &Self::OnSlowmoStart);
  EventManager::slowMotionEnded.Add(this, &Self::OnSlowmoEnd);
}

void GroundDefenceBase::OnDisabled() {
  EventManager::slowMotionStarted.Remove(this, &Self::OnSlowmoStart);
  EventManager::slowMotionEnded.Remove(this, &Self::OnSlowmoEnd);
}

void GroundDefenceBase::OnDestroyed() {
  if (auto level = InfoGameplayController::instance) std::erase(level->spawnedGroundDefences, Ref<Self>(this));
  cache.reset();
}

void GroundDefenceBase::SpawnDefence(int index) {
  constexpr int debrisOrder = -15;
  // Freezing and stopping set the tick damage to zero, and this copy is what brings it back. It
  // must be taken while the value is still the configured one.
  savedCatapultPartTickDamage = catapultPartTickDamage;
  slotIndex = index;
  transform.SetPosition(Vector2(transform.Position()));
  for (const auto& part : defenceParts) part->InitializePart(*this);
  destroyedDefence->InitPart(debrisOrder, WeaponPartMaterial::Wood, nullptr);
  defenceHP = maxDefenceHP;
  animator = Get<::Animator>();
  isCanWork = true;
  ListOnce(InfoGameplayController::instance->spawnedGroundDefences, this);

  // The placement is noted on the first spawn only, so a later spawn cannot replace the starting
  // pose with a moved one.
  if (cache) return;
  cache.emplace();
  if (transform.ChildCount() > 0) RememberPlacement(*cache, transform.Child(0)->object);
  // Comes after the cache exists, because CacheValue silently drops a value when there is none.
  OnCacheValues();
}

// Leaves wasKilled as it is, so a defence that breaks again after a revival takes nothing more
// from the stock.
void GroundDefenceBase::Restore() {
  isCanWork = true;
  isDestoyed = false;
  SetIsReviving(false);
  object.SetActive(true);
  destroyedDefence->ForceDeactivate();
  for (const auto& part : defenceParts)
    if (part) part->Restore();
  ListOnce(InfoGameplayController::instance->groundDefences, this);
  catapultPartTickDamage = savedCatapultPartTickDamage;
  if (animator) animator->SetEnabled(true);
  // Puts the first child back to its noted pose, body settings, layer and tag, along with whatever
  // a subclass noted.
  if (cache) cache->Restore();
}

// The share is cut to the range 0 to 1 and taken from the full health. With a maximum of 100, a
// share of 0.5 lifts 80 to 100 and not to 130. A broken defence is restored first and then starts
// from the gain alone, here 50.
void GroundDefenceBase::Heal(float percentage) {
  float gain = std::clamp(percentage, 0.0f, 1.0f) * maxDefenceHP;
  if (!isDestoyed) {
    defenceHP = std::min(defenceHP + gain, maxDefenceHP);
    return;
  }
  Restore();
  defenceHP = gain;
  SlideIn();
}

void GroundDefenceBase::SlideIn() {
  revivingAnimation.Complete();  // first, for it knows the true place
  SetIsReviving(true);
  Vector2 place = transform.Position();
  // Starts a full size to the left and below: a defence of 4 by 2 at (10, 0) begins at (6, -2) and
  // moves to its place. Hits are ignored until it arrives.
  transform.SetPosition(place - CachedBounds().Size());
  revivingAnimation = MoveTo(transform, place, RevivingDuration).Owner(this).OnEnd([this] { SetIsReviving(false); });
}

void GroundDefenceBase::SetIsReviving(bool reviving) {
  // Each event fires only on a real change, so calling this twice with the same value is harmless
  // to listeners.
  if (std::exchange(isReviving, reviving) != reviving) (reviving ? RevivingStarts : RevivingEnds)();
}

// Health of exactly zero already breaks it: a hit of 10 on 10 is enough. The call is virtual, so a
// subclass may answer in another way.
void GroundDefenceBase::DefenceHitted(float hitForce) {
  if (isDestoyed || !isCanWork || isReviving) return;
  defenceHP -= hitForce;
  if (defenceHP <= 0) DefenceDestroyed();
}

void GroundDefenceBase::StopWorking() {
  isCanWork = false;
  if (animator) animator->SetEnabled(false);
  catapultPartTickDamage = 0;
}

void GroundDefenceBase::DefenceUnfrozen() {
  catapultPartTickDamage = savedCatapultPartTickDamage;
  for (const auto& part : defenceParts)
    if (part) part->Unfreeze();
}

void GroundDefenceBase::DefenceDestroyed() {
  if (isDestoyed) return;
  isDestoyed = true;
  SetIsReviving(false);
  destroyedDefence->ActivateDebris(nullptr, false);
  // The stock is charged for the first breaking only, and not at all while the bonus level
  // settings apply. wasKilled is therefore set after this test.
  if (!wasKilled && !InitController::UseBonusLevelOverridedSettings())
    Global::GroundDefenceManager::instance->UseDefence(slotIndex, type);
  std::erase(InfoGameplayController::instance->groundDefences, Ref<Self>(this));
  object.SetActive(false);
  wasKilled = true;
}

void GroundDefenceBase::OnPartExitCollision(Ref<WeaponPart>) {
  if (hitCollidedPartSound.empty()) return;
  // The sound stops a tenth of a second later by the real clock, so slow motion does not stretch
  // the delay.
  CallAfter(0.1f, Clock::Real, this, [this] { SoundsManager::StopSound(hitCollidedPartSound); });
}

void GroundDefenceBase::PlayContactParticle(Vector2 point) {
  if (!contactParticle) return;
  contactParticle->transform.SetPosition(point);
  if (!contactParticle->IsPlaying()) contactParticle->Play();
}

void GroundDefenceBase::DisableSimulatePhysicsPart() {
  // A defence with a single part keeps its physics.
  if (defenceParts.size() < 2) return;
  for (const auto& part : defenceParts)
    if (Ref<Body> body = part->Get<Body>()) body->SetSimulated(false);
}

void GroundDefenceBase::SetSortingLayersForPart() {
  for (const auto& part : defenceParts)
    if (Ref<SpriteRenderer> look = part->Get<SpriteRenderer>()) look->sortingLayer = "Default";
}

void GroundDefenceBase::DeactivateDestroyedPart() {
  for (const auto& piece : destroyedDefence->particleList)
    if (piece) piece->object.SetActive(false);
}

float GroundDefenceBase::SlowmoInverceScaler() const { return PauseStack::SlowmoInverceScaler(); }

Rect GroundDefenceBase::CachedBounds() const { return Get<::CachedBounds>()->Bounds(); }

}  // namespace Logic::Defence
