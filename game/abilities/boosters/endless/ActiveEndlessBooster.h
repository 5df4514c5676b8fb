/*
 * Describes an endless booster: its id, its optional limits and the object that acts for it at the
 * moment. It is built from new scopes or from a save, and LaunchConditions has to follow before
 * time, kills and waves are watched. Only the Save record goes into storage.
 */
#pragma once
#include <memory>

#include "game/abilities/boosters/catalogue/BoosterId.h"
#include "game/abilities/boosters/endless/BoosterConditions.h"
#include "game/modes/endless/stairs/BoosterScope.h"
#include "runtime/object/Event.h"

namespace Logic::Boosters {

namespace Implementations {
class ABooster;
}

// A booster that lasts from run to run, until the first of its limits is reached.
class ActiveEndlessBooster : public std::enable_shared_from_this<ActiveEndlessBooster> {
 public:
  // An empty optional means that the booster has no such limit. The counts and times reached so
  // far are stored within the limits.
  struct Save {
    ::BoosterId boosterId = ::BoosterId::Missing;
    std::optional<ActiveBoosters::DurationBoosterCondition> durationCondition;
    std::optional<ActiveBoosters::EnemyKillBoosterCondition> killCondition;
    std::optional<ActiveBoosters::EndlessWaveBoosterCondition> waveBoosterCondition;
    std::optional<ActiveBoosters::UseBoosterCondition> useBoosterCondition;
    RECORD(boosterId, durationCondition, killCondition, waveBoosterCondition, useBoosterCondition)
  };

  // Fires at most once. The object must be owned by a shared_ptr by then, or shared_from_this
  // throws.
  Event<> onBoosterExpired;

  ActiveEndlessBooster(::BoosterId id, const std::vector<BoosterScope>& scopes);
  // Takes over the progress as it was saved, but starts nothing yet.
  explicit ActiveEndlessBooster(Save saved) : state(std::move(saved)) {}
  // The launched callbacks and event subscriptions point at this object and its limits, so a copy
  // would not be connected properly.
  ActiveEndlessBooster(const ActiveEndlessBooster&) = delete;

  ::BoosterId BoosterId() const { return state.boosterId; }
  bool IsExpired() const { return isExpired; }
  // Refers to the live state, which goes on changing; a caller that needs a snapshot has to copy
  // it.
  const Save& ToSave() const { return state; }
  float GetProgress();  // how much of it is spent, from 0 to 1
  std::string GetStringProgress();

  void AppendBoosterScopes(const std::vector<BoosterScope>& scopes);  // only limits that it has
  ActiveEndlessBooster& LaunchConditions();
  // Counts one use where uses are limited, and so may expire the booster within the call.
  void SetBoosterObject(Ref<Implementations::ABooster> booster);
  void DeactivateBoosterObject();
  void Dispose();

 private:
  ActiveBoosters::ABoosterCondition* ConditionOf(EndlessBoosterScope scope);
  std::vector<ActiveBoosters::ABoosterCondition*> Conditions();
  void OnConditionStep() const;
  void OnConditionExpired();

  Save state;
  bool isExpired = false;
  Ref<Implementations::ABooster> boosterObject;
};

}  // namespace Logic::Boosters
