/*
 * Counts the use of equipped consumables slot by slot and flattens the counts into event
 * arguments. The two derived constructors read the equipment once and fix the list of slots, with
 * counts at zero. The Add calls then raise counts only in slots that already hold the type, so
 * equipment changed later is not seen. ReceiveAllData joins the wave number with the skill,
 * projectile and defence slots.
 */
#include "game/monetisation/analytics/statistics/AnalyticConsumablesStats.h"

#include "game/data/inventory/GroundDefenceManager.h"
#include "game/data/inventory/ProjectileController.h"
#include "game/data/inventory/SkillsManager.h"
#include "game/data/progress/DataManager.h"
#include "game/data/progress/SavedInt.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/modes/endless/EndlessAccessModule.h"
#include "game/modes/tankworld/garage/TankModeTankModel.h"
#include "game/modes/tankworld/garage/data/TankModeSkillData.h"
#include "game/modes/tankworld/models/TankModeManager.h"
#include "runtime/text/Format.h"

namespace Logic::Additional::Modules::AnalyticAdditional {

namespace {
// Credits a use to the first slot that fits, and drops it when none does. With the same type in
// two slots, the first takes all the uses. With onlyUnused the first use goes to the first slot,
// the second use to the second, and a third is dropped.
template <class T>
void CountFirst(std::vector<AnalyticConsumablesStatsItem<T>>& slots, T type, bool onlyUnused = false) {
  auto fits = [&](const auto& slot) { return slot.ItemType == type && (!onlyUnused || slot.ItemCount == 0); };
  if (auto slot = std::ranges::find_if(slots, fits); slot != slots.end()) slot->ItemCount++;
}

template <class Slots>
void Append(GameMessages::EventArgs& data, const std::string& kind, const Slots& slots) {
  // Keys are numbered from zero, so the second skill slot gives SkillName_1 and SkillCount_1.
  // Empty slots are written too, which keeps each number equal to the slot's position.
  for (size_t i = 0; i < slots.size(); i++) {
    data.emplace_back(FormatFixed("{0}Name_{1}", kind, i), ToText(slots[i].ItemType));
    data.emplace_back(FormatFixed("{0}Count_{1}", kind, i), slots[i].ItemCount);
  }
}
}  // namespace

void AnalyticConsumablesStats::AddUsedProjectile(ProjectileType type) { CountFirst(projectileStats, type); }
void AnalyticConsumablesStats::AddUsedSkill(SkillType type) { CountFirst(skillStats, type); }
void AnalyticConsumablesStats::AddUsedDefence(GroundDefenceType type) { CountFirst(groundDefenceStats, type, true); }

GameMessages::EventArgs AnalyticConsumablesStats::ReceiveAllData() const {
  // The wave index counts from zero, so the first wave is sent as 1.
  GameMessages::EventArgs data = {{"WaveIndex", EndlessAccessModule::instance->CurrentWaveIndex() + 1}};
  AppendSkillData(data);
  AppendProjectileData(data);
  Append(data, "Defence", groundDefenceStats);
  return data;
}

void AnalyticConsumablesStats::AppendSkillData(GameMessages::EventArgs& data) const {
  Append(data, "Skill", skillStats);
}

void AnalyticConsumablesStats::AppendProjectileData(GameMessages::EventArgs& data) const {
  Append(data, "Projectile", projectileStats);
}

AnalyticEndlessConsumablesStats::AnalyticEndlessConsumablesStats() {
  auto skills = Global::SkillsManager::instance;
  auto projectiles = Global::ProjectileController::instance;
  auto defences = Global::GroundDefenceManager::instance;
  // Without these managers the lists stay empty, and later uses find no slot to count in.
  if (!skills || !projectiles || !defences) return;
  for (int slot = 0; slot < skills->GetTotalSkillSlotCount(); slot++) {
    int skill = skills->GetSelectedSkillIndex(slot);
    // An empty slot still gets an entry, so that the slots after it keep their numbers. NoItem is
    // cast directly because it is no index to look up.
    skillStats.push_back({skill == NoItem ? SkillType(NoItem) : skills->IndexToType(skill)});
  }
  // Here an empty slot is marked by 0, not by NoItem as with skills and defences.
  for (int projectile : projectiles->GetAllSlotsForWeapon(Global::DataManager::instance->GetSelectedCatapult()))
    projectileStats.push_back({projectile == 0 ? ProjectileType::None : ProjectileType(projectile)});
  for (int slot = 0; slot < defences->GetDefenceSlotCount(); slot++) {
    int defence = defences->GetSelectedDefenceIndex(slot);
    groundDefenceStats.push_back({defence == NoItem ? GroundDefenceType(NoItem) : defences->IndexToType(defence)});
  }
}

// Fills only skills and projectiles. The defence list stays empty, so AddUsedDefence counts
// nothing and the event has no Defence keys.
AnalyticTankConsumablesStats::AnalyticTankConsumablesStats() {
  using Global::GameMode::TankMode::TankModeManager;
  auto& garage = TankModeManager::TankModel();
  for (const auto& slot : garage.SelectedSkills()) {
    Ref<TankModeSkillData> skill = TankModeManager::SkillsDataContainer()[slot.State()];
    // A slot whose state leads to no skill data is kept as NoItem.
    skillStats.push_back({skill ? skill->skillType : SkillType(NoItem)});
  }
  for (const auto& slot : garage.CurrentWeapon()->EquippedProjectiles())
    projectileStats.push_back({slot.Projectile().value_or(ProjectileType::None)});
}

}  // namespace Logic::Additional::Modules::AnalyticAdditional
