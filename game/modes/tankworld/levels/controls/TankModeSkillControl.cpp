/*
 * Keeps the skills of the selected slots and lets the interface start them. PrepareSkills unlocks
 * the interface and hands it the skills with a callback to ActivateSkill, which spends a charge
 * and sets a copy of the skill's template to work. The skill is given this object, whose getters
 * lead to the player, the enemies and the projectiles. PrepareSkills has to come first, since it
 * sets levelLogic, on which pack purchases and GetProjectileControl depend.
 */
#include "game/modes/tankworld/levels/controls/TankModeSkillControl.h"

#include "game/abilities/skills/SkillBase.h"
#include "game/combat/controller/EnemyWeaponController.h"
#include "game/combat/controller/PlayerWeaponController.h"
#include "game/core/events/EventManager.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/level/statistics/StatisticController.h"
#include "game/modes/tank/TankModeLevelLogic.h"
#include "game/modes/tankworld/garage/TankModeTankModel.h"
#include "game/modes/tankworld/garage/data/TankModeSkillData.h"
#include "game/modes/tankworld/levels/controls/TankMode_SkillUIControl.h"
#include "game/modes/tankworld/models/TankModeManager.h"
#include "runtime/Log.h"

using Logic::Global::GameMode::TankMode::TankModeManager;

void TankModeSkillControl::OnEnabled() {
  EventManager::gameEnded.Add(this, &Self::GameEndedHandler);
  EventManager::iapPurchaseCompleted.Add(this, &Self::OnPackBought);
}

void TankModeSkillControl::OnDisabled() {
  EventManager::gameEnded.Remove(this, &Self::GameEndedHandler);
  EventManager::iapPurchaseCompleted.Remove(this, &Self::OnPackBought);
}

void TankModeSkillControl::PrepareSkills(Ref<TankModeLevelLogic> logic) {
  levelLogic = logic;
  skillUIControl->OnSkillStateChanged(false);  // a continue comes after a defeat, which has locked them
  RefreshSkills();
}

void TankModeSkillControl::RefreshSkills() {
  auto& garage = TankModeManager::TankModel();
  skills.clear();
  // An empty slot gets a nullptr, so that an index in skills stays the number of its slot. For a
  // filled slot, State is the index into the garage's skills.
  for (const auto& slot : garage.SelectedSkills())
    skills.push_back(slot.State() == NoItem ? nullptr : garage.Skills()[slot.State()]);
  skillUIControl->Initialize(skills, [this](int slotIndex) { return ActivateSkill(slotIndex); });
}

// A pack that is bought on the way brings charges. A skill that acts or recharges ends first.
void TankModeSkillControl::OnPackBought(std::string) {
  if (levelLogic) StartRoutine(ShowBoughtSkills());
}

Routine TankModeSkillControl::ShowBoughtSkills() {
  // RefreshSkills replaces the list and sets up the interface anew, so it waits until the lock is
  // off.
  co_await While([this] { return skillUIControl->IsLocked(); });
  RefreshSkills();
}

bool TankModeSkillControl::ActivateSkill(int slotIndex) {
  const auto& skill = skills.at(slotIndex);
  Ref<TankModeSkillData> data = skill ? TankModeManager::SkillsDataContainer()[skill->Uid()] : nullptr;
  Ref<SceneObject> pattern = data ? data->Template() : nullptr;
  // Checked before TryUse, so that a missing template costs no charge.
  if (!pattern) {
    Log::Error("The skill template of slot " + std::to_string(slotIndex) + " is missing");
    return false;
  }
  if (!skill->TryUse()) {
    Log::Error("Zero skill count for " + std::to_string(slotIndex) + " slot");
    return false;
  }

  currentSkill = Copy(pattern)->Get<Logic::Skills::SkillBase>();
  // Targets and upgrade are handed over before ActivateSkill, so the skill starts with its values
  // in place.
  currentSkill->SetupUpgradeTargets(data->GetTargets(skill->Upgrade()));
  currentSkill->InitializeSkill(this, skill->Upgrade());
  currentSkill->ActivateSkill();
  if (auto statistics = Logic::Global::StatisticController::instance) statistics->numberOfSkillsInLevel++;
  return true;
}

void TankModeSkillControl::GameEndedHandler(bool) {
  // Holds the skill started last, and is empty if none was used.
  if (currentSkill) currentSkill->DeactivateSkill();
  skillUIControl->OnGameEnd();
}

PlayerWeaponController& TankModeSkillControl::Player() {
  // Takes both the controller and its player as present, so the getters built on it are for use
  // while a player is in the level.
  return *InfoGameplayController::instance->playerWeaponController;
}

Ref<Transform> TankModeSkillControl::GetPlayerTowerShieldPosition() { return Player().GetPlayerTowerShieldPosition(); }

// That of its first part: the root of a unit stays where it was spawned.
Ref<Transform> TankModeSkillControl::GetPlayerWeaponTransform() {
  return Player().weapon->weaponParts.at(0)->transform;
}

std::vector<Ref<WeaponPart>> TankModeSkillControl::GetAllWeaponPartsList() {
  // A tank that is not enabled yields no parts, so a skill finds nothing to work on.
  if (!Player().IsWeaponEnabled) return {};
  return Player().weapon->weaponParts;
}

std::vector<Ref<Logic::Towers::TowerPart>> TankModeSkillControl::GetAllTowerPartsList() {
  if (!Player().IsWeaponEnabled) return {};
  return Player().GetTowerParts();
}

std::vector<Ref<WeaponController>> TankModeSkillControl::GetAllEnemyWeapons() {
  const auto& enemies = InfoGameplayController::instance->enemys;
  // The caller gets a list of its own, and can go through it while enemies leave the controller's.
  return {enemies.begin(), enemies.end()};
}

Ref<Logic::Global::LevelProjectileControll> TankModeSkillControl::GetProjectileControl() {
  return levelLogic->ProjectileControl;
}
