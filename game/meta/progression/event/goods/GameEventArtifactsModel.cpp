/*
 * Keeps the number of artifacts in saved storage under one key, with no second copy in the object.
 * Adding and using both save the new count first and raise their event afterwards, so a listener
 * that reads the count gets the new one.
 */
#include "game/meta/progression/event/goods/GameEventArtifactsModel.h"

#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "runtime/storage/Saved.h"

namespace Logic::Global::GameEvents {
int GameEventArtifactsModel::GetAmountArtifacts() const { return Saved::GetInt(amountArtifactsSaveString); }

void GameEventArtifactsModel::SetArtifacts(int amount) { Saved::SetInt(amountArtifactsSaveString, amount); }

void GameEventArtifactsModel::AddArtifacts(int amount) {
  ChangeBy(amount);
  // Count is the amount asked for, even where the limit let fewer in.
  EventManager::TriggerEvent(GameEventType::ON_ARTIFACT_RECEIVED, {{"Count", amount}});
}

void GameEventArtifactsModel::UseArtifacts(int amount) {
  ChangeBy(-int64_t{amount});
  EventManager::TriggerEvent(GameEventType::ON_ARTIFACT_USED, {{"Count", amount}});
}

void GameEventArtifactsModel::ChangeBy(int64_t amount) {
  // The count stays within 0 and 999: adding 3 to 998 gives 999, and using 5 of 2 gives 0. The sum
  // is made in 64 bits, so it cannot overflow before it is clamped.
  constexpr int most = 999;
  SetArtifacts(static_cast<int>(std::clamp<int64_t>(GetAmountArtifacts() + amount, 0, most)));
}
}  // namespace Logic::Global::GameEvents
