/*
 * Seats a hat on a head, decides by chance whether it shows, and may knock it off when a
 * projectile strikes or the wearer dies. OnCreated records the seat and the colliders; ResetHat,
 * run from OnEnabled, prepares a new life. Both the trigger handler and OnFrame lead to
 * TryLaunchHat, which rolls the chance, and FlightHatAfterCharacterRagdoll then frees the hat.
 * ComeBack undoes a flight and goes through OnEnabled again.
 */
#include "game/characters/looks/CharacterHat.h"

#include "game/characters/CharacterPart.h"
#include "game/characters/looks/CharacterLinkerPart.h"
#include "game/combat/effects/FrozenLook.h"
#include "game/core/Tags.h"
#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/util/helper/Helper.h"
#include "game/data/records/GameTaskType.h"
#include "game/data/tuning/GameConsts.h"
#include "game/level/props/ObjectDisabler.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/colliders/Collider.h"
#include "runtime/physics/joints/FixedJoint.h"

namespace Logic::Character {

void CharacterHat::OnCreated() {
  characterBase = GetAbove<CharacterBase>();
  body = Get<::Body>();
  cachedColliders = AuthoredColliders(object);
  seatPosition = transform.LocalPosition();
  seatAngles = transform.LocalAngles();
  seatScale = transform.LocalScale();
}

void CharacterHat::OnEnabled() {
  if (Helper::IsMultiplayer()) object.SetActive(false);
  if (!linkerPart) linkerPart = Get<CharacterLinkerPart>();
  ResetHat();
}

void CharacterHat::ResetHat() {
  isKilled = isFrozen = false;
  parentPart = transform.Parent();
  SetJointEnabled(true);
  if (body) {
    body->Stop();
    body->SetKind(BodyKind::Kinematic);
    body->SetSimulated(keepPhysicsSimulation);
  }
  ShowByChance();
  FrozenLook::RemoveFrom(object);
  if (parentPart) part = parentPart->Get<CharacterPart>();
  if (part) {
    // Resets repeat, so the old handler goes first; otherwise one hit could call it several times.
    part->TriggerEntered2D.Remove(this, &CharacterHat::PartTriggerEnterHandler);
    part->TriggerEntered2D.Add(this, &CharacterHat::PartTriggerEnterHandler);
  }
  if (!IsKeepingPhysicsSimulation()) cachedColliders.Disable();
}

void CharacterHat::ShowByChance() {
  bool isShown = GameConsts::chanceActivHatForCharacter >= static_cast<float>(Random::Shared().Range(0, 100));
  Ref<SpriteRenderer> sprite = linkerPart && linkerPart->sprite ? linkerPart->sprite : Get<SpriteRenderer>();
  // With isAlwaysActive a lost roll leaves the sprite as it is instead of hiding it.
  if (sprite && (isShown || !isAlwaysActive)) sprite->SetEnabled(isShown);
}

bool CharacterHat::IsKeepingPhysicsSimulation() const {
  return keepPhysicsSimulation || (characterBase && !characterBase->optimizeStickmanPhysics);
}

void CharacterHat::SetJointEnabled(bool on) {
  if (Ref<FixedJoint> joint = Get<FixedJoint>()) joint->SetEnabled(on);
}

void CharacterHat::ReturnHatToHead() {
  if (parentPart) transform.SetParent(parentPart);
}

void CharacterHat::ComeBack() {
  isKilled = false;
  // A hat that stayed on needs no reseating.
  if (!std::exchange(hasFlown, false)) return;
  if (Ref<View::ObjectDisabler> disabler = Get<View::ObjectDisabler>()) disabler->DisableClearing();
  // It is off while it moves, and the parent is back before it goes on again, because OnEnabled
  // runs ResetHat, which takes parentPart from the current parent.
  object.SetActive(false);
  ReturnHatToHead();
  transform.SetLocalPosition(seatPosition);
  transform.SetLocalAngles(seatAngles);
  transform.SetLocalScale(seatScale);
  object.SetActive(true);
}

void CharacterHat::OnFrame() {
  // A hat that has flown has no parent, and so no longer follows its wearer's ice or death.
  if (!part || transform.Parent() != parentPart) return;
  SyncFrozenState(*part);
  TryLauncheHatIfCharacterDead(*part);
}

void CharacterHat::SyncFrozenState(CharacterPart& wearer) {
  if (wearer.IsFrozen() == isFrozen) return;
  isFrozen = !isFrozen;
  isFrozen ? FrozenLook::AddTo(object) : FrozenLook::RemoveFrom(object);
}

void CharacterHat::TryLauncheHatIfCharacterDead(CharacterPart& wearer) {
  // isHitInCharacterHeadOrBody is shared through the controller, and TryLaunchHat clears it, so
  // the first hat to act on a hit uses it up.
  if (wearer.IsCharacterKilled() && !isKilled && InfoGameplayController::instance->isHitInCharacterHeadOrBody)
    TryLaunchHat();
}

void CharacterHat::PartTriggerEnterHandler(CharacterPart&, Collider& collider) {
  bool isBehindShield = characterBase && !characterBase->IsAnyShieldPartDestroyed();
  if (!isKilled && object.IsActive() && collider.object.HasTag(Tags::Projectile) && !isBehindShield) TryLaunchHat();
}

void CharacterHat::TryLaunchHat() {
  // Set before the roll, so a hat that stays on gets no second try from these callers in this
  // life.
  isKilled = true;
  InfoGameplayController::instance->isHitInCharacterHeadOrBody = false;
  float chance = RewriteLauchingProbability ? RewritedLauchingProbability : GameConsts::chanceHatFlyInCharacter;
  // At a chance of 30, a roll of 45 leaves it on and one of 20 sends it off.
  if (Random::Shared().Range(0.0f, 100.0f) > chance) return;
  FlightHatAfterCharacterRagdoll();
  EventManager::TriggerEvent(GameEventType::ON_TASK_PROGRESS,
                             {{"task", GameTaskType::EnemyHatKnockDown}, {"value", 1}});
}

void CharacterHat::FlightHatAfterCharacterRagdoll() {
  hasFlown = true;
  if (body) {
    // The body has to be simulated and dynamic before the torque can turn it.
    RestorePhysicsSimulation();
    body->SetKind(BodyKind::Dynamic);
    body->ApplyTorque(5);
  }
  SetJointEnabled(false);
  if (Ref<View::ObjectDisabler> disabler = Get<View::ObjectDisabler>()) disabler->EnableClearing(-1);
  transform.SetParent(nullptr);
}

void CharacterHat::RestorePhysicsSimulation() {
  cachedColliders.Restore();
  if (body) body->SetSimulated(true);
}

}  // namespace Logic::Character
