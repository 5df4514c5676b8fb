/*
 * Sends bonus fliers into the level, either at planned shares of the kills or by chance after
 * random waits. BirdSpawn works through the plan made from the settings, and starts
 * BirdSpawnRandom beside it when there is no plan or only owls are in it. Both hold a flier back
 * while the game has ended or a boss is on, then pass it to SetAndInitializeBird. That copies a
 * template from bonusBirdObjects, so LoadBirdTemplates has to run first.
 */
#include "game/core/scenes/InitController.h"
#include "game/core/util/helper/Helper.h"
#include "game/level/LevelLogic.h"
#include "game/level/bonuses/BaseBonus.h"
#include "game/level/statistics/StatisticController.h"
#include "game/meta/progression/secret/SecretLevelManager.h"
#include "runtime/graphics/Camera.h"
#include "runtime/math/Random.h"

namespace Logic::Global {

void LevelLogic::LoadBirdTemplates() { bonusBirdObjects = Additional::BaseBonus::LoadTemplates("Bonuses"); }

float LevelLogic::GetBirdSpawnTime() { return Random::Shared().Range(30.0f, 120.0f); }

Routine LevelLogic::BirdSpawn(BonusSpawnSettings settings) {
  if (!settings.isBonusSpawnEnabled) co_return;
  auto plan = Additional::BaseBonus::GetQueueOfBonuses(settings);
  // An empty plan passes this test as well, so chance fliers come then too.
  bool isRandomSpawnBird =
      !plan || std::ranges::all_of(*plan, [](const auto& entry) { return entry.second.bonusType == BonusType::Owl; });
  if (isRandomSpawnBird && !InitController::UseBonusLevelOverridedSettings()) StartRoutine(BirdSpawnRandom());
  if (!plan) co_return;

  for (const auto& entry : *plan) {
    float share = entry.first;
    co_await Until([this, share] { return HasKilledShare(share); });  // also through a loss and a continue
    co_await While([this] { return IsGameEnded || isBossAppears; });
    SetAndInitializeBird(entry.second);
  }
}

bool LevelLogic::HasKilledShare(float share) const {
  int killed = StatisticController::Instance().enemiesKilledInLevel;
  // With 40 weapons in the level and a share of 0.5, the 20th kill is enough. Before the first
  // kill even a share of 0 has to wait.
  return killed > 0 && static_cast<float>(killed) / static_cast<float>(GetTotalWeaponCount()) >= share;
}

Routine LevelLogic::BirdSpawnRandom() {
  constexpr BonusType kinds[] = {BonusType::Crow, BonusType::Eagle, BonusType::AirShip};
  for (;;) {
    co_await Seconds(GetBirdSpawnTime());
    co_await While([this] { return IsGameEnded || isBossAppears; });
    SetAndInitializeBird({kinds[Helper::GetRandomWeightedIndex({650, 300, 50})], BonusRewardType::Gold});
  }
}

void LevelLogic::SetAndInitializeBird(BonusSettings bonus) {
  int side = Random::Shared().Range(0, 2);
  if (bonus.rewardType == BonusRewardType::Projectiles && InitController::UseBonusLevelOverridedSettings())
    bonus.rewardType = BonusRewardType::Heal;
  Ref<SceneObject> plan = bonusBirdObjects.at(static_cast<size_t>(bonus.bonusType));
  if (!plan) return;
  if (bonus.bonusType == BonusType::Owl &&
      SecretLevelManager::Instance().CheckLevelCardCollected(InitController::instance->GetLevelIndex()))
    return;

  Ref<Additional::BaseBonus> flyer = Copy(plan)->Get<Additional::BaseBonus>();
  // The view runs from 0 to 1, so the flier starts just outside its left or right edge, at 70% of
  // the height.
  flyer->transform.SetPosition(Camera::Main()->ViewportToWorld({side == 0 ? -0.03f : 1.03f, 0.7f}));
  flyer->type = bonus.bonusType;
  flyer->SetRewardType(bonus.rewardType);
  flyer->Initialize(side);
}

}  // namespace Logic::Global
