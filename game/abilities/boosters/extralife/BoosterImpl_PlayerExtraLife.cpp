/*
 * Waits for the endless mode to ask whether the game may go on, and spends one use on each vote
 * that it answers. The answer is a proposition; once that is called, a routine slows time down,
 * waits and then applies the continue. Until then a heart near the player's weapon shows that a
 * life is in store. Activate registers this object with two events, so it must stay where it is
 * until Dispose has taken it out again.
 */
#include "game/abilities/boosters/extralife/BoosterImpl_PlayerExtraLife.h"

#include "game/combat/controller/PlayerWeaponController.h"
#include "game/core/events/EventManager.h"
#include "game/core/scenes/PauseStack.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "runtime/time/Time.h"

namespace Logic::Boosters::Implementations::Model {

// Grants at least one use: a count of 0 or -2 becomes 1.
BoosterImpl_PlayerExtraLife::BoosterImpl_PlayerExtraLife(int useSount, Ref<Global::EndlessModeController> endlessMode)
    : useSount(std::max(useSount, 1)), endlessMode(endlessMode) {
  if (!endlessMode) throw std::invalid_argument("endlessMode");
}

void BoosterImpl_PlayerExtraLife::Activate() {
  EventManager::disableSlowmoAtSceneChange.Add(this, &BoosterImpl_PlayerExtraLife::OnSceneChange);
  if (endlessMode)
    endlessMode->GameContinuationValidation.Add(this, &BoosterImpl_PlayerExtraLife::GameContinuationValidationHandler);
  if (!playerWeaponReady)
    playerWeaponReady.emplace([this](PlayerWeaponController& player, BoosterPieces&) { PlaceHeart(player); });
  playerWeaponReady->Activate();
}

void BoosterImpl_PlayerExtraLife::PlaceHeart(const PlayerWeaponController& player) {
  if (IsExpired() || EffectForPending == EffectsType::None) return;
  effectPositon = player.weapon->transform.Position() + Vector3(-5, 5);
  // The former heart goes first, so a further weapon does not leave two of them.
  PutEffectAway(pendingEffect);
  pendingEffect = KeepEffect(EffectForPending, *effectPositon);
}

void BoosterImpl_PlayerExtraLife::GameContinuationValidationHandler(Vote& args) {
  // The tag is the same for all instances, so two boosters with lives left spend one life on a
  // vote, not two.
  if (IsExpired() || args.HasPropositionWithTag(tag)) return;
  // The use is spent when the proposition is made, not when it is called.
  useSount--;
  args.CanPropose = true;
  auto proposition = [this](auto, auto apply, auto) {
    // The routine is static and owns its copy of apply, so it needs nothing of this object while
    // it runs.
    slowMotion = endlessMode->StartRoutine(SlowDownAndContinue(apply));
  };
  args.AddProposition(1, proposition, tag);
  PutEffectAway(pendingEffect);
  if (effectPositon) ShowEffect(EffectForTrigger, *effectPositon);
}

// Its own slow motion does not stretch the wait, and a pause holds it. Once another one, which ends or goes on
// meanwhile, has set the pace, that pace stays.
Routine BoosterImpl_PlayerExtraLife::SlowDownAndContinue(std::function<void()> apply) {
  constexpr float braking = 0.3f, wait = 3;
  // A start of 0, as in a pause, would keep elapsed from ever growing.
  co_await Until([] { return Time::scale > 0; });
  const float start = Time::scale, slow = start / 2;
  float own = start;
  for (float elapsed = 0; elapsed < wait;) {
    co_await NextFrame();
    if (Time::scale <= 0) continue;
    // Judged before elapsed grows, so the step that passes 0.3 still brakes, and min lands it
    // exactly on slow.
    bool isBraking = elapsed < braking && Time::scale == own;
    // Counts the frame at the pace of the start: with start 1 and scale 0.5, a frame of 0.01
    // counts as 0.02.
    elapsed += Time::frame * start / Time::scale;
    // Halfway through the braking, at 0.15 with start 1, the scale is 0.75.
    if (isBraking) Time::scale = own = std::lerp(start, slow, std::min(elapsed / braking, 1.0f));
  }
  if (Time::scale == own) Time::scale = start;
  apply();
}

// The next scene must not inherit the slow motion, not even from behind a pause.
void BoosterImpl_PlayerExtraLife::OnSceneChange() {
  if (!slowMotion.IsRunning()) return;
  // Stopped first, so that the routine can neither set the scale again nor apply the continue in
  // the next scene. The scale is set last, to prevail over whatever the unpausing restores.
  slowMotion.Stop();
  PauseStack::ForceRestoreAndUnpause();
  Time::scale = 1;
}

void BoosterImpl_PlayerExtraLife::Dispose() {
  EventManager::disableSlowmoAtSceneChange.Remove(this, &BoosterImpl_PlayerExtraLife::OnSceneChange);
  if (endlessMode)
    endlessMode->GameContinuationValidation.Remove(this,
                                                   &BoosterImpl_PlayerExtraLife::GameContinuationValidationHandler);
  if (playerWeaponReady) playerWeaponReady->Dispose();
  // A repeated Dispose then leaves the mode's event alone.
  endlessMode = nullptr;
  PutEffectAway(pendingEffect);
}

}  // namespace Logic::Boosters::Implementations::Model
