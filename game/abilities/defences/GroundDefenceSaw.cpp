/*
 * Switches a saw between a sharp and a blunt state by changing catapultPartTickDamage, which its
 * parts read at each contact. The parts report the damage they deal to CausedDamage, which takes
 * it off a budget. When that is used up, SpinDown lowers the tick, waits, and calls SpinUp to
 * refill the budget and sharpen the blade.
 */
#include "game/abilities/defences/GroundDefenceBase.h"
#include "game/abilities/defences/GroundDefencePart.h"
#include "game/core/sound/SoundsManager.h"
#include "runtime/animation/Animator.h"

// A spinning blade that grinds hard until it has dealt its budget of damage, and then has to spin up again.
class GroundDefenceSaw : public Logic::Defence::GroundDefenceBase {
 public:
  // Both names go to animator->Play as written, so their spelling has to match the animator's
  // states.
  static constexpr const char* ActiveSaw = "ActivSaw";
  static constexpr const char* DisabledSaw = "None";

  Ref<SceneObject> childPartForSaw;  // goes with the first part when that is carried off
  float activeSawTickDamage = 50;
  // At a tick of 50 the tenth hit brings 500 down to 0 and blunts the saw.
  float activeSawAccumulateHP = 500;
  float rechargeTime = 3;
  FIELDS(GroundDefenceSaw, GroundDefenceBase, childPartForSaw, activeSawTickDamage, activeSawAccumulateHP, rechargeTime)

  void SpawnDefence(int index) override;
  void Restore() override;
  void CausedDamage(float damage) override;
  void StopWorking() override;
  void DefenceFrozen() override;
  void DefenceUnfrozen() override;

 protected:
  void OnCacheValues() override;

 private:
  void SpinUp();
  Routine SpinDown();

  float currentActiveSawAccumulateHP = 0;
  bool isFrozen = false;
  RoutineHandle spinningDown;
};

void GroundDefenceSaw::SpawnDefence(int index) {
  GroundDefenceBase::SpawnDefence(index);
  // Without this flag HitCollidedPart would leave ordinary enemy parts unhurt.
  for (const auto& part : defenceParts) part->SetAsDamaging();
  SpinUp();
}

// StopWorking hangs the child under another parent, and these values bring it back to its own
// place.
void GroundDefenceSaw::OnCacheValues() {
  Ref<Transform> child = childPartForSaw->transform;
  CacheValue(child->Parent(), [child](Ref<Transform> parent) { child->SetParent(parent); });
  CacheValue(child->LocalPosition(), [child](Vector3 place) { child->SetLocalPosition(place); });
  CacheValue(child->LocalRotation(), [child](Quaternion turn) { child->SetLocalRotation(turn); });
  CacheValue(child->LocalScale(), [child](Vector3 scale) { child->SetLocalScale(scale); });
}

void GroundDefenceSaw::Restore() {
  GroundDefenceBase::Restore();
  // A pause left running would refill the budget once more in the middle of the new round.
  spinningDown.Stop();
  SpinUp();
}

void GroundDefenceSaw::SpinUp() {
  currentActiveSawAccumulateHP = activeSawAccumulateHP;
  catapultPartTickDamage = activeSawTickDamage;
  animator->Play(ActiveSaw);
}

void GroundDefenceSaw::CausedDamage(float damage) {
  if (currentActiveSawAccumulateHP > 0) SoundsManager::PlaySound(hitCollidedPartSound, {.maxAmountOnScene = 1});
  // An overshoot is not carried over: with 30 left a hit of 50 gives -20, and SpinUp still sets
  // the full budget.
  currentActiveSawAccumulateHP -= damage;
  if (currentActiveSawAccumulateHP > 0) return;
  // One at a time: each would refill the budget at its end.
  if (object.IsActive() && !spinningDown.IsRunning()) spinningDown = StartRoutine(SpinDown());
  SoundsManager::StopSound(hitCollidedPartSound);
}

Routine GroundDefenceSaw::SpinDown() {
  catapultPartTickDamage = savedCatapultPartTickDamage;
  // Frost may have switched the animator off, and the blunt state has to be shown all the same.
  animator->SetEnabled(true);
  animator->Play(DisabledSaw);
  co_await Seconds(rechargeTime);
  // rechargeTime is thus the shortest pause: a saw that is frozen or out of work stays blunt until
  // both conditions hold.
  co_await Until([this] { return isCanWork && !isFrozen; });
  SpinUp();
}

void GroundDefenceSaw::StopWorking() {
  GroundDefenceBase::StopWorking();
  childPartForSaw->transform.SetParent(defenceParts.front()->transform);
}

void GroundDefenceSaw::DefenceFrozen() {
  GroundDefenceBase::DefenceFrozen();
  isFrozen = true;
  SoundsManager::StopSound(hitCollidedPartSound);
}

// The frost leaves it blunt until its next spin-up.
void GroundDefenceSaw::DefenceUnfrozen() {
  GroundDefenceBase::DefenceUnfrozen();
  isFrozen = false;
}
