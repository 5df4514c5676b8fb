/*
 * Turns a skill slot into a running skill and serves that skill while it works. HasSkill tells
 * whether the slot may be used now; ActivateSkill takes type and upgrade from the bonus level or
 * the inventory, copies the prefab and starts it with this manager as its link to the level. The
 * getters look up the current player or level on each call, so InitializeManager must have set
 * levelLogic before them.
 */
#include "game/level/controllers/LevelSkillManager.h"

#include "game/abilities/skills/SkillBase.h"
#include "game/combat/controller/PlayerWeaponController.h"
#include "game/core/scenes/InitController.h"
#include "game/data/inventory/SkillsManager.h"
#include "game/data/records/SkillType.h"
#include "game/data/records/level/BonusLevelData.h"
#include "game/level/LevelLogic.h"

namespace Logic::Global {
namespace {

struct ChosenSkill {
  SkillType type;
  int upgrade;
};

// A bonus level counts its upgrades from 1.
ChosenSkill SkillInSlot(int slotIndex) {
  if (InitController::UseBonusLevelOverridedSettings()) {
    const BonusLevelData& level = *InitController::instance->LoadBonusLevelData();
    // From here on upgrades count from 0, so a level that says 3 gives 2. An index other than 0
    // reads the second slot.
    return slotIndex == 0 ? ChosenSkill{level.skillSlot1, level.firstSkillUpgrade - 1}
                          : ChosenSkill{level.skillSlot2, level.secondsSkillUpgrade - 1};
  }
  SkillType type = SkillsManager::instance->GetSelectedSkillType(slotIndex);
  return {type, type == SkillType::None ? 0 : SkillsManager::instance->GetSkillUpgrade(type)};
}

}  // namespace

// A siege goes on while its fallen player is asked to continue, but a charge would be lost on a wreck.
bool LevelSkillManager::HasSkill(int slotIndex) const {
  Ref<WeaponController> player = levelLogic ? levelLogic->GetCurrentPlayer() : nullptr;
  return player && player->IsWeaponEnabled && !levelLogic->IsGameEnded && Time::scale != 0 &&
         SkillsManager::instance->GetSelectedSkillCount(slotIndex) > 0;
}

bool LevelSkillManager::ActivateSkill(int slotIndex) {
  auto [type, upgrade] = SkillInSlot(slotIndex);
  Ref<SceneObject> prefab = type == SkillType::None ? nullptr : SkillsManager::instance->GetSkillPrefab(type);
  // An empty slot and a type without a prefab both end here, before anything is copied.
  if (!prefab) return false;
  Ref<Skills::SkillBase> skill = Copy(prefab)->Get<Skills::SkillBase>();
  // The skill starts last, once its targets and its link to the level are in place.
  skill->SetupUpgradeTargets(SkillsManager::instance->GetUpgradeTargets(type, upgrade));
  skill->InitializeSkill(this, upgrade);
  skill->ActivateSkill();
  return true;
}

PlayerWeaponController& LevelSkillManager::Player() const {
  // Throws std::bad_cast if the current player is another kind of weapon.
  return dynamic_cast<PlayerWeaponController&>(*levelLogic->GetCurrentPlayer());
}

Ref<Transform> LevelSkillManager::GetPlayerTowerShieldPosition() { return Player().GetPlayerTowerShieldPosition(); }

Ref<Transform> LevelSkillManager::GetPlayerWeaponTransform() { return Player().transform; }

std::vector<Ref<WeaponPart>> LevelSkillManager::GetAllWeaponPartsList() {
  // A disabled weapon counts as having no parts, so a skill gets an empty list.
  if (!Player().IsWeaponEnabled) return {};
  return Player().weapon->weaponParts;
}

std::vector<Ref<Towers::TowerPart>> LevelSkillManager::GetAllTowerPartsList() {
  if (!Player().IsWeaponEnabled) return {};
  return Player().GetTowerParts();
}

std::vector<Ref<WeaponController>> LevelSkillManager::GetAllEnemyWeapons() { return levelLogic->GetAllEnemys(); }

Ref<LevelProjectileControll> LevelSkillManager::GetProjectileControl() { return levelLogic->projectileControl; }

}  // namespace Logic::Global
