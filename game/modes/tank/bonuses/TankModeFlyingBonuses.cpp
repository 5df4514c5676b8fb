/*
 * Spawns flying bonuses at random intervals for as long as the level runs and the quota lasts.
 * Launch starts a routine on the level logic, which waits, picks a kind by weight and hands it to
 * SpawnBonus. Bonuses asked for directly go through the same method and use up the same quota.
 */
#include "game/modes/tank/bonuses/TankModeFlyingBonuses.h"

#include "game/core/scenes/InitController.h"
#include "game/core/util/Logger.h"
#include "game/core/util/helper/Helper.h"
#include "game/level/bonuses/BaseBonus.h"
#include "game/modes/tank/TankModeLevelLogic.h"
#include "game/modes/tank/level/TankModeLevelProgress.h"
#include "game/modes/tankworld/models/TankModeManager.h"
#include "runtime/content/Content.h"
#include "runtime/graphics/Camera.h"
#include "runtime/math/Random.h"
#include "runtime/text/Format.h"

TankModeFlyingBonuses::TankModeFlyingBonuses()
    : data(Content::Load<TankModeFlyingBonus>("Model/Bonuses/Flying Bonus")) {
  // Without data the templates are not loaded either: Launch then does nothing, and a direct
  // SpawnBonus ends in a logged error.
  if (!data) {
    Dev::Logger::LogError("Not found 'Flying Bonus' data");
    return;
  }
  bonusesPrefab = Logic::Additional::BaseBonus::LoadTemplates("Bonuses/Flying");
}

void TankModeFlyingBonuses::Launch() {
  // The routine holds a shared pointer of its own, so this object lives as long as the routine
  // does.
  if (data && data->MaxAmountPerLevel > 0)
    TankModeLevelLogic::Instance->StartRoutine(SpawnNowAndThen(shared_from_this()));
}

// Near the finish it only waits, for a continue may set the tank back.
Routine TankModeFlyingBonuses::SpawnNowAndThen(std::shared_ptr<TankModeFlyingBonuses> bonuses) {
  const TankModeFlyingBonus& rules = *bonuses->data;
  while (true) {
    // The upper bound is left out: 10 and 16 give 10 to 15 seconds.
    int seconds = Random::Shared().Range(rules.IntervalToSpawn.at(0), rules.IntervalToSpawn.at(1));
    co_await Seconds(static_cast<float>(seconds));
    if (bonuses->IsFinishNear()) continue;
    if (bonuses->amountSpawnedBonuses >= rules.MaxAmountPerLevel || TankModeLevelLogic::Instance->IsGameEnded)
      co_return;
    bonuses->SpawnBonus(bonuses->GetBonusType());
  }
}

bool TankModeFlyingBonuses::IsFinishNear() const {
  const TankModeLevelProgress* progress = Logic::Global::GameMode::TankMode::TankModeManager::instance->LevelProgress();
  return progress && progress->CurrentProgress01() >= data->DisableBonusesSpawnAfterLevelProgress;
}

std::optional<BonusType> TankModeFlyingBonuses::GetBonusType() const {
  // Kinds still locked get weight 0 and are not skipped, so an index into the weights also fits
  // Bonuses. With weights 3 and 1, the second from level 5, level 4 draws from 3 and 0.
  int level = InitController::instance->GetLevelIndex() + 1, sum = 0;
  std::vector<int> weights;
  for (const TankModeBonusType& bonus : data->Bonuses)
    sum += weights.emplace_back(level >= bonus.MinLevelForSpawn ? bonus.Probability : 0);
  // With nothing to choose from, SpawnBonus gets no type and returns, and the routine goes on
  // waiting.
  if (sum < 1) return std::nullopt;
  return data->Bonuses[Helper::GetRandomWeightedIndex(weights)].Type;
}

void TankModeFlyingBonuses::SpawnBonus(std::optional<BonusType> type) {
  if (!type) return;
  int side = Random::Shared().Range(0, 2);
  Ref<SceneObject> plan = GetBonusPrefab(*type);
  if (!plan) return;
  auto bonus = Copy(plan, GetSpawnPosition(side), {})->Get<Logic::Additional::BaseBonus>();
  bonus->type = *type;
  bonus->SetRewardType(BonusRewardType::Gold);
  bonus->Initialize(side);
  amountSpawnedBonuses++;
}

Vector3 TankModeFlyingBonuses::GetSpawnPosition(int side) {
  // Just outside the view, on the side opposite to where it flies. Going through Vector2 drops the
  // camera's depth.
  return Vector2(Camera::Main()->ViewportToWorld({side == Right ? -0.03f : 1.03f, 0.85f}));
}

Ref<SceneObject> TankModeFlyingBonuses::GetBonusPrefab(BonusType type) const {
  if (auto place = static_cast<size_t>(type); place < bonusesPrefab.size()) return bonusesPrefab[place];
  Dev::Logger::LogError(Format("Fail to spawn bonus: {0}. Loaded prefabs len: {1}", ToText(type),
                               static_cast<int>(bonusesPrefab.size())));
  return nullptr;
}
