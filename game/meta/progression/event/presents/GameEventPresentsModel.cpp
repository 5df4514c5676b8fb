/*
 * Keeps which presents are opened, works out the state of each, and grants their rewards.
 * Initialize must run first, because it sizes the list of states that the other methods index by
 * present id. A present's state joins two sources: the saved opened mark and the statistics of the
 * level it waits for. OpenPresent marks, redraws and grants in that order, and leaves the currency
 * counters stopped until ResumeCounters. When the main scene loads, GiveAllRewards does the same
 * for the presents that were won but not opened.
 */
#include "game/meta/progression/event/presents/GameEventPresentsModel.h"

#include "game/core/text/LocalizationManager.h"
#include "game/core/util/helper/Helper.h"
#include "game/data/progress/SavedInt.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/economy/rewards/PrizeRecords.h"
#include "game/meta/progression/event/GameEventsManager.h"
#include "game/meta/progression/event/presents/ChristmasRewardPackModel.h"
#include "game/meta/progression/event/presents/PresentRewardModel.h"
#include "game/monetisation/GameMessages.h"
#include "game/ui/framework/currency/CurrencyPanels.h"
#include "game/ui/framework/currency/UICurrencyIndicator.h"
#include "game/ui/framework/windows/SceneType.h"
#include "game/ui/level/coins/UIResurrectStoneIndicator.h"
#include "runtime/Log.h"
#include "runtime/storage/Saved.h"
#include "runtime/text/Format.h"

namespace Logic::Global::GameEvents {
namespace {
void SetPresentCountersRefresh(bool on) {
  if (auto gold = CurrencyPanels::Gold()) gold->SetAutoRefresh(on);
  if (auto artifacts = CurrencyPanels::Artifacts()) artifacts->SetAutoRefresh(on);
}
}  // namespace

// The mode's name is part of the key, so the marks of different modes stay apart. Changing this
// text would leave the marks saved so far unread.
std::string GameEventPresentsModel::PresentsStatusSaveString() {
  return GameEventsManager::ModeName() + "PresentStatus_";
}

void GameEventPresentsModel::Initialize() {
  amountPacks = 0;
  // The highest id plus one, not the number of packs: ids 0, 1, 1 and 4 give 5 slots, and slots 2
  // and 3 have no pack.
  for (const auto& pack : rewardPacks) amountPacks = std::max(amountPacks, pack->packId + 1);
  isPresentOpened.assign(amountPacks, 0);
  for (int id = 0; id < amountPacks; id++)
    if (std::string key = KeyAt(PresentsStatusSaveString(), id); Saved::Has(key))
      isPresentOpened[id] = LoadSavedInt(key, 0, "Cannot load last presents state: " + key + " holds no number");
  Scenes::loaded.Remove(this, &GameEventPresentsModel::OnSceneLoaded);  // a record outlives its manager
  Scenes::loaded.Add(this, &GameEventPresentsModel::OnSceneLoaded);
}

// Takes the first pack with the id, whatever its levelsRange. Packs that share an id must
// therefore agree on needFinishLevelForReceive, or the order of the list decides when the present
// is won.
Ref<ChristmasRewardPackModel> GameEventPresentsModel::PackOf(int presentId) const {
  for (const auto& pack : rewardPacks)
    if (pack->packId == presentId) return pack;
  Log::Error(FormatFixed("Pack for {0} present is null", presentId));
  return nullptr;
}

PresentStatus GameEventPresentsModel::GetPresentStatus(int presentOrderNum) const {
  Ref<ChristmasRewardPackModel> pack = PackOf(presentOrderNum);
  // An unknown present counts as Opened, so callers do not offer it. The pack is tested first,
  // which keeps at() from being reached with an id that has no slot.
  if (!pack || isPresentOpened.at(presentOrderNum) == 1) return PresentStatus::Opened;
  // Packs count levels from 1 and the statistics from 0, so a present for level 30 looks at entry
  // 29.
  bool isWon = GameEventsManager::LevelsModel()->GetLevelStatistics(pack->needFinishLevelForReceive - 1) > 0;
  return isWon ? PresentStatus::Available : PresentStatus::Closed;
}

PresentStatus GameEventPresentsModel::GetPresentStatusByIndex(int levelIndex) const {
  int id = 0;
  return TryGetOrderNum(id, levelIndex) ? GetPresentStatus(id) : PresentStatus::Opened;
}

bool GameEventPresentsModel::TryGetOrderNum(int& orderNum, int levelIndex) const {
  auto pack = std::ranges::find_if(rewardPacks,
                                   [=](const auto& each) { return each->needFinishLevelForReceive == levelIndex + 1; });
  // 0 is also a valid id, so only the returned bool tells whether a present was found.
  orderNum = pack == rewardPacks.end() ? 0 : (*pack)->packId;
  return pack != rewardPacks.end();
}

int GameEventPresentsModel::GetLevelForOpenPresent(int presentOrderNum) const {
  Ref<ChristmasRewardPackModel> pack = PackOf(presentOrderNum);
  return pack ? pack->needFinishLevelForReceive : -1;
}

std::optional<GameEventPresentsModel::Rewards> GameEventPresentsModel::GetRewardsForUserProgress(
    int presentOrderNum) const {
  int day = DataManager::instance->LastOpenedLevel;
  // Unlike PackOf, this also matches the campaign range. With two packs of id 2 for {1, 10} and
  // {11, 20}, a player at level 15 gets the second. No match gives an empty optional, which
  // differs from a pack with an empty list.
  for (const auto& pack : rewardPacks)
    if (pack->packId == presentOrderNum && pack->levelsRange.at(0) <= day && day <= pack->levelsRange.at(1))
      return pack->GetAllRewards();
  return {};
}

void GameEventPresentsModel::SetPresentIsOpened(int presentId, bool isOpened) {
  if (presentId < 0 || presentId >= amountPacks) return;
  isPresentOpened[presentId] = isOpened;
  SavePresentIsOpened(presentId);
}

void GameEventPresentsModel::SavePresentIsOpened(int presentId) const {
  Saved::SetInt(KeyAt(PresentsStatusSaveString(), presentId), isPresentOpened.at(presentId));
}

void GameEventPresentsModel::SaveAllPresentsIsOpened() const {
  for (int id = 0; id < amountPacks; id++) SavePresentIsOpened(id);
}

void GameEventPresentsModel::SetAllPresentsIsOpened(std::vector<int> data) {
  isPresentOpened = std::move(data);
  // With 4 slots, {1, 0} becomes {1, 0, 0, 0}, and a list of 6 loses its last two.
  isPresentOpened.resize(amountPacks);  // a saved game may come from a version with other presents
}

void GameEventPresentsModel::ResetPresentsData() {
  SetAllPresentsIsOpened({});
  SaveAllPresentsIsOpened();
}

// The present's status is not checked here, so callers must first make sure that it is Available.
std::optional<GameEventPresentsModel::Rewards> GameEventPresentsModel::OpenPresent(int presentId) {
  std::optional<Rewards> rewards = GetRewardsForUserProgress(presentId);
  if (rewards) {
    SetPresentIsOpened(presentId, true);
    // The old draw is dropped before granting. The amounts drawn while granting then stay in the
    // reward models, so a window that shows the returned rewards agrees with what was given.
    for (const auto& reward : *rewards) reward->ResetTempData();
  }
  GivePresentReward(rewards);
  return rewards;
}

void GameEventPresentsModel::GivePresentReward(const std::optional<Rewards>& rewards) {
  if (!rewards)
    return Log::Error(FormatFixed("[EVENT] Reward not found for {0}", DataManager::instance->LastOpenedLevel));
  SetPresentCountersRefresh(false);
  for (const auto& reward : *rewards) Give(*reward);
}

void GameEventPresentsModel::ResumeCounters() { SetPresentCountersRefresh(true); }

void GameEventPresentsModel::Give(PresentRewardModel& reward) {
  using enum PresentRewardModel::RewardType;
  switch (reward.rewardType) {
    case Gold: return DataManager::instance->AddMoney(reward.Amount(), true);
    case Artifact: return GameEventsManager::ArtifacsModel()->AddArtifacts(reward.Amount());
    case Skills: return Prizes::SkillStock().AddSkillAsPrize(reward.skillType, reward.Amount());
    case Armour: return Prizes::Wardrobe().BuyEntireSet(reward.armourSetData, true);
    case TowerWeapon: return Prizes::TowerStock().AddWeaponsAsPrize(reward.towerWeaponType, reward.Amount());
    case GroundDefence: return Prizes::DefenceStock().AddDefenceAsPrize(reward.groundDefenceType, reward.Amount());
    case Projectiles:
      // No kind could be drawn, so nothing is granted. Otherwise the drawn kind is kept, and the
      // calls below get the same one.
      if (reward.GetProjectileType() == ProjectileType::None) return;
      Prizes::ProjectileStock().BuyProjectileByType(reward.GetProjectileType(), reward.Amount());
      Prizes::ProjectileStock().TryEquipProjectile(reward.GetProjectileType(), false);
      return;
    case Ticket:
    case Jewel: return;  // no present holds them
  }
}

void GameEventPresentsModel::GiveAllRewards() {
  int given = 0;
  for (int id = 0; id < amountPacks; id++)
    if (GetPresentStatus(id) == PresentStatus::Available && GetRewardsForUserProgress(id) && OpenPresent(id)) given++;
  if (given == 0) return;
  // No reward window opens here whose closing would restart the counters, so it is done at once.
  ResumeCounters();
  Helper::EnqueueInfoWindow(UIWindowManager::SceneType::SceneMainMenu,
                            LocalizationManager::GetTextByKey("EventCompleted_PresentReceived_Tittle"),
                            LocalizationManager::GetTextByKey("EventCompleted_PresentReceived_Desc"), {});
  GameMessages::SendAnalyticsEvent("ChristmasPresents_NotTaken", {{"Amount", given}});
}

void GameEventPresentsModel::OnSceneLoaded(const std::string& scene) {
  if (scene == ToText(SceneIndex::MainScene) && GameEventsManager::MainModel()) GiveAllRewards();
}
}  // namespace Logic::Global::GameEvents
