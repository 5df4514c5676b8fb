/*
 * Helpers that hook a unit up to collision relays, sort what these report by name and tag, and
 * switch a walker's animation.
 */
#include "game/enemies/units/soldiers/Detectors.h"

#include "game/characters/CharacterBase.h"
#include "game/characters/CharacterPart.h"
#include "game/core/Tags.h"
#include "game/level/props/ChildToParentCollision.h"
#include "runtime/animation/Animator.h"
#include "runtime/time/Tween.h"

namespace Detectors {

// Empty entries in the list are skipped.
void Bind(Ref<ICollisionDetector> unit, const std::vector<Ref<ChildToParentCollision>>& detectors) {
  for (const auto& detector : detectors)
    if (detector) detector->AddBaseController(unit);
}

void BindLimbs(Ref<ICollisionDetector> unit, const Logic::Character::CharacterBase& walker) {
  for (const auto& limb : walker.PartList()) Bind(unit, limb->GetAll<ChildToParentCollision>());
}

bool IsAtFeet(const SceneObject& detector) { return detector.Name() == "DetectPlatform"; }

bool IsFloor(const SceneObject& met) { return met.HasTag(Tags::Ground) || met.HasTag(Tags::Platform); }

void PlayAndRemember(Logic::Character::CharacterBase& walker, const std::string& state) {
  if (walker.AnimatorController()->HasState(state)) walker.AnimatorController()->Play(state);
  // Stored even if the animator lacks the state and nothing was played. The walker is passed along
  // as the owner of the call, which holds a bare reference to him.
  CallAfter(0, Clock::Real, walker, [&walker, hash = Animator::Hash(state)] { walker.OldAnimatorState = hash; });
}

}  // namespace Detectors
