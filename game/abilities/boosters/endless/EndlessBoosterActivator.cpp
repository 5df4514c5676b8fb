/*
 * Owns the active endless boosters and gives each a live copy of its template. New and saved
 * boosters both pass through Launch, which subscribes to their expiry and starts their limits.
 * Activation makes the copies, and deactivation destroys them while the limits stay in force. An
 * expired booster is disposed, taken off the list and reported to the owner's callback.
 */
#include "game/abilities/boosters/endless/EndlessBoosterActivator.h"

#include <ranges>

#include "game/abilities/boosters/BoostersManager.h"
#include "game/abilities/boosters/framework/ABooster.h"
#include "game/abilities/boosters/framework/ISavableBooster.h"
#include "game/core/scenes/SceneIndex.h"
#include "game/monetisation/GameMessages.h"
#include "game/monetisation/analytics/features/BattlePassAnalytics.h"
#include "runtime/object/SceneObject.h"

namespace Logic::Boosters {

using Global::BattlePass::BattlePassAnalytics;

EndlessBoosterActivator::EndlessBoosterActivator(const Save& saved, std::function<void()> expiryCallback)
    : activeBoosterExpired(std::move(expiryCallback)) {
  // Only the limits start here. The objects of restored boosters come with
  // ActivateAllPossibleBoosters.
  for (const auto& booster : saved.activeEndlessBoosters) Launch(std::make_shared<ActiveEndlessBooster>(booster));
}

EndlessBoosterActivator::Save EndlessBoosterActivator::ToSave() const {
  Save saved;
  for (const auto& booster : activeEndlessBoosters) saved.activeEndlessBoosters.push_back(booster->ToSave());
  return saved;
}

ActiveEndlessBooster* EndlessBoosterActivator::Find(BoosterId id) const {
  for (const auto& booster : activeEndlessBoosters)
    if (booster->BoosterId() == id) return booster.get();
  return nullptr;
}

void EndlessBoosterActivator::Launch(const std::shared_ptr<ActiveEndlessBooster>& booster) {
  // Listed before its limits start, because BoosterExpired looks for expired boosters in this
  // list.
  activeEndlessBoosters.push_back(booster);
  booster->onBoosterExpired.Add(this, &EndlessBoosterActivator::BoosterExpired);
  booster->LaunchConditions();
}

void EndlessBoosterActivator::AddBooster(BoosterId id, const std::vector<BoosterScope>& scopes) {
  // There is one entry for each id: adding a known booster extends the limits it has and makes no
  // second object.
  if (ActiveEndlessBooster* known = Find(id)) return known->AppendBoosterScopes(scopes);
  auto booster = std::make_shared<ActiveEndlessBooster>(id, scopes);
  Launch(booster);
  // In any other scene the booster waits for ActivateAllPossibleBoosters. The false skips loading,
  // as this one is new.
  if (IsActiveScene(SceneIndex::SingleScene)) ActivateOneBooster(*booster, false);
}

void EndlessBoosterActivator::ActivateAllPossibleBoosters() {
  auto boosters = activeEndlessBoosters;  // a last use takes one off the list
  // Runs from the newest to the oldest. The copied pointers also keep a booster alive that expires
  // during its own activation.
  for (const auto& booster : std::views::reverse(boosters)) ActivateOneBooster(*booster, true);
}

// Gives false if there is no template or something throws. The exception is reported and ends
// here, so the remaining boosters still get their turn.
bool EndlessBoosterActivator::ActivateOneBooster(ActiveEndlessBooster& booster, bool reactivate) try {
  Ref<Implementations::ABooster> plan = BoostersManager::Instance().TemplateOf(booster.BoosterId());
  if (!plan) return false;
  BattlePassAnalytics::EndlessBonusActivation(ToText(booster.BoosterId()));
  Ref<Implementations::ABooster> copy = Copy(plan);
  // Loading comes before Activate, so that the copy starts from its saved state.
  if (auto* savable = dynamic_cast<Implementations::ISavableBooster*>(copy.Get()); savable && reactivate)
    savable->Load();
  copy->Activate();
  // Comes after Activate because it counts the use: an activation that throws costs none. It may
  // also expire and dispose the booster.
  booster.SetBoosterObject(copy);
  return true;
} catch (const std::exception& error) {
  GameMessages::Report(std::string("Error in activating endless booster: ") + error.what());
  return false;
}

void EndlessBoosterActivator::DeactivateAllActiveBoosters() {
  for (const auto& booster : std::views::reverse(activeEndlessBoosters)) booster->DeactivateBoosterObject();
}

void EndlessBoosterActivator::BoosterExpired() {
  // The event does not say which booster has expired, so the whole list is searched. Dispose
  // leaves the id in place for the analytics call.
  std::erase_if(activeEndlessBoosters, [](const auto& booster) {
    if (!booster->IsExpired()) return false;
    booster->Dispose();
    BattlePassAnalytics::EndlessBonusDeactivation(ToText(booster->BoosterId()));
    return true;
  });
  // Called once the list is in order, so a save made from the callback no longer holds the expired
  // booster.
  if (activeBoosterExpired) activeBoosterExpired();
}

void EndlessBoosterActivator::Dispose() {
  // The list is emptied first, so nothing that runs during the disposal still finds these boosters
  // in it.
  for (const auto& booster : std::exchange(activeEndlessBoosters, {})) booster->Dispose();
  activeBoosterExpired = nullptr;
}

}  // namespace Logic::Boosters
