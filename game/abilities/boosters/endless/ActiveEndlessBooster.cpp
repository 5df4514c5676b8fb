/*
 * Runs one endless booster against up to four limits: time, kills, waves and uses.
 * LaunchConditions hooks up and starts the limits that are present; their steps go to the endless
 * module, and the first to run out fires onBoosterExpired. Dispose then destroys the booster's
 * object and shuts the limits down.
 */
#include "game/abilities/boosters/endless/ActiveEndlessBooster.h"

#include "game/abilities/boosters/framework/ABooster.h"
#include "game/modes/endless/EndlessAccessModule.h"
#include "runtime/object/SceneObject.h"

namespace Logic::Boosters {

using ActiveBoosters::ABoosterCondition;

ActiveEndlessBooster::ActiveEndlessBooster(::BoosterId id, const std::vector<BoosterScope>& scopes) {
  state.boosterId = id;
  for (const auto& [scope, value] : scopes) {
    // Each emplace builds the limit anew, so a scope that is listed twice keeps its last value.
    if (scope == EndlessBoosterScope::Duration) state.durationCondition.emplace().Append(value);
    if (scope == EndlessBoosterScope::Kills) state.killCondition.emplace().Append(value);
    if (scope == EndlessBoosterScope::Waves) state.waveBoosterCondition.emplace().Append(value);
    if (scope == EndlessBoosterScope::Uses) state.useBoosterCondition.emplace().Append(value);
  }
}

ABoosterCondition* ActiveEndlessBooster::ConditionOf(EndlessBoosterScope scope) {
  // The pointer leads into state itself, so it holds only while that optional keeps its value.
  auto present = [](auto& condition) -> ABoosterCondition* { return condition ? &*condition : nullptr; };
  switch (scope) {
    case EndlessBoosterScope::Duration: return present(state.durationCondition);
    case EndlessBoosterScope::Kills: return present(state.killCondition);
    case EndlessBoosterScope::Waves: return present(state.waveBoosterCondition);
    case EndlessBoosterScope::Uses: return present(state.useBoosterCondition);
    default: return nullptr;
  }
}

std::vector<ABoosterCondition*> ActiveEndlessBooster::Conditions() {
  using enum EndlessBoosterScope;
  // This order also decides which limit GetStringProgress shows: time comes first, then kills,
  // waves and uses.
  std::vector all{ConditionOf(Duration), ConditionOf(Kills), ConditionOf(Waves), ConditionOf(Uses)};
  std::erase(all, nullptr);
  return all;
}

float ActiveEndlessBooster::GetProgress() {
  float most = 0;
  // The limit nearest to its end counts, not an average: 3 of 10 kills and 4 of 5 waves give 0.8.
  // With no limits the result is 0.
  for (ABoosterCondition* condition : Conditions()) most = std::max(most, condition->GetConditionActivePercent());
  return most;
}

std::string ActiveEndlessBooster::GetStringProgress() {
  return Conditions().empty() ? "" : Conditions().front()->GetDescriptionString();
}

void ActiveEndlessBooster::AppendBoosterScopes(const std::vector<BoosterScope>& scopes) {
  // A scope without a limit here is passed over, so a booster limited by kills does not gain a
  // time limit.
  for (const auto& [scope, value] : scopes)
    if (ABoosterCondition* condition = ConditionOf(scope)) condition->Append(value);
}

ActiveEndlessBooster& ActiveEndlessBooster::LaunchConditions() {
  for (ABoosterCondition* condition : Conditions()) {
    // The callbacks hold a bare pointer to this object and are set before Activate, so that no
    // step goes unheard. Dispose clears them again.
    condition->onConditionExpired = [this] { OnConditionExpired(); };
    condition->onConditionStep = [this] { OnConditionStep(); };
    condition->Activate();
  }
  return *this;
}

void ActiveEndlessBooster::SetBoosterObject(Ref<Implementations::ABooster> booster) {
  // Stored before the use is counted, because the last use can lead through the expiry to Dispose,
  // which has to find the object.
  boosterObject = booster;
  if (state.useBoosterCondition) state.useBoosterCondition->Count();
}

void ActiveEndlessBooster::DeactivateBoosterObject() {
  if (boosterObject) Destroy(Ref<SceneObject>(boosterObject->object));
}

void ActiveEndlessBooster::Dispose() {
  DeactivateBoosterObject();
  for (ABoosterCondition* condition : Conditions()) condition->Dispose();
}

void ActiveEndlessBooster::OnConditionStep() const {
  // A counted limit tells of its step before it expires, so the step that reaches the target is
  // still reported. Those of other limits after that are held back.
  if (!isExpired && EndlessAccessModule::instance) EndlessAccessModule::instance->BoosterProgress();
}

void ActiveEndlessBooster::OnConditionExpired() {
  // Several limits may run out, but the listeners hear of the first one only.
  if (std::exchange(isExpired, true)) return;
  auto alive = shared_from_this();  // a listener lets go of it
  onBoosterExpired();
}

}  // namespace Logic::Boosters
