/*
 * Heals ground defences one after another, in order of their x position. Setup makes one reviver
 * for each spawned defence, and an ended cooldown starts a routine that walks through them, unless
 * the last one is still running. That routine runs on the scene's coroutine holder and owns its
 * own list, so it needs nothing from the booster once it has started.
 */
#include "game/abilities/boosters/IAlive.h"
#include "game/abilities/boosters/framework/ABoosterContinuous.h"
#include "game/abilities/boosters/heal/BoosterImpl_HealAlive.h"
#include "game/abilities/boosters/model/BoosterEffects.h"
#include "game/abilities/defences/GroundDefenceBase.h"
#include "game/core/caching/CachedBounds.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/PauseStack.h"
#include "game/core/util/CoroutineExtensions.h"
#include "game/core/util/CoroutineHolder.h"
#include "game/data/inventory/GroundDefenceManager.h"
#include "runtime/Log.h"

namespace Logic::Boosters::Implementations {

// Brings back the broken ground defences from left to right, again and again. A round that has begun is finished even
// when the booster has gone, so it shares the models.
class BoosterReviveGroundDefence : public ABoosterContinuous {
 public:
  PlaySoundSettings fxSound;
  FIELDS(BoosterReviveGroundDefence, ABoosterContinuous, fxSound)

  bool CanAssign() const override;

 protected:
  void PlayActivationSound() override {}
  void InitializeImplementation() override;
  void OnCooldownEnded() override;
  void DisposeImplementation() override;

 private:
  using Reviver = std::shared_ptr<Model::BoosterImpl_HealAlive>;

  Reviver ReviverOf(Ref<Defence::GroundDefenceBase> defence) const;
  // Static, with the list taken by value: the routine's frame keeps the revivers alive and holds
  // no pointer to the booster.
  static Routine HealEachDefence(std::vector<Reviver> revivers);

  RoutineHandle healer;
  std::vector<Reviver> implementations;
};

bool BoosterReviveGroundDefence::CanAssign() const {
  // One slot with a real item is enough; a list that is empty or holds only NoItem gives false.
  return std::ranges::any_of(Global::GroundDefenceManager::Instance().GetAllSelctedDefences(),
                             [](int defence) { return defence != NoItem; });
}

void BoosterReviveGroundDefence::InitializeImplementation() {
  // This is a copy, so the steps below leave the controller's own list as it was.
  auto defences = InfoGameplayController::instance->spawnedGroundDefences;
  // Empty entries must go before the sort, which reads the position of each one. Defences with
  // equal x keep their order.
  std::erase_if(defences, [](const auto& defence) { return !defence; });
  std::ranges::stable_sort(defences, {}, [](const auto& defence) { return defence->transform.Position().x; });
  for (const auto& defence : defences) implementations.push_back(ReviverOf(defence));
}

void BoosterReviveGroundDefence::OnCooldownEnded() {
  // A cooldown that ends during a round is dropped, not queued.
  if (!healer.IsRunning()) healer = CoroutineHolder::OneScene()->StartRoutine(HealEachDefence(implementations));
}

// A running round keeps its own shares, so clearing the list doesn't stop it.
void BoosterReviveGroundDefence::DisposeImplementation() { implementations.clear(); }

BoosterReviveGroundDefence::Reviver BoosterReviveGroundDefence::ReviverOf(
    Ref<Defence::GroundDefenceBase> defence) const {
  auto reviver = std::make_shared<Model::BoosterImpl_HealAlive>(std::vector<Ref<IAlive>>{defence});
  reviver->HealType = Model::HealTypes::HealIfRevived;
  reviver->EffectRevive = Model::EffectsType::BoosterRevive;
  // Both sounds are captured by value, since this handler may run after the booster has gone.
  reviver->Revived.Add(defence, [defence, first = activationSoundEffect, second = fxSound](auto& args) {
    // It slides in from a whole size away; the effect belongs where it will rest.
    if (defence->IsReviving()) args.EffectLocalPosition += Vector3(defence->CachedBounds().Size());
    Guarded("the sound of a revived defence", [&] { PlaySounds(first, second, 0.5f); });
  });
  return reviver;
}

Routine BoosterReviveGroundDefence::HealEachDefence(std::vector<Reviver> revivers) {
  for (const Reviver& reviver : revivers) {
    // Defences with nothing to heal cost no waiting time.
    if (reviver->GetAivesWhichCanBeHealed().empty()) continue;
    reviver->Activate();
    // The wait follows the last defence too. With three to revive they start at 0, 1 and 2 times
    // the duration, and the routine ends at 3.
    co_await WaitForSecondsScaled(Defence::GroundDefenceBase::RevivingDuration, &PauseStack::SlowmoInverceScaler);
  }
}

}  // namespace Logic::Boosters::Implementations
