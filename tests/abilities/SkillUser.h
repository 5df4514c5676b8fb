/*
 * Plays the level for one skill: Use creates a user at a fixed place, copies the skill's template,
 * gives it the upgrades, then initialises and activates it; the skill can ask the user for places
 * and enemies through the overrides.
 */
#pragma once
#include "game/abilities/skills/SkillBase.h"
#include "game/combat/controller/WeaponController.h"
#include "runtime/content/Content.h"

// Starts skills as a level does, for a player who stands at x = -27.
class SkillUser : public Component, public Logic::Global::ILevelSkillControl {
  FIELDS(SkillUser, Component)

 public:
  static Ref<Logic::Skills::SkillBase> Use(const std::string& name, Ref<WeaponController> enemy = nullptr,
                                           const std::vector<SkillUpgradeItem>& items = {}) {
    SkillUser& user = SceneObject::Create("SkillUser").Add<SkillUser>();
    user.transform.SetPosition({-27, 0, 0});
    user.enemy = enemy;
    auto skill = Copy(Content::LoadTemplate("Skills/" + name))->Get<Logic::Skills::SkillBase>();
    skill->SetupUpgradeTargets(items);
    skill->InitializeSkill(user, 0);
    skill->ActivateSkill();
    // The Ref becomes empty once the skill is destroyed, by which tests see that it has ended.
    return skill;
  }

  Ref<Transform> GetPlayerTowerShieldPosition() override { return transform; }
  Ref<Transform> GetPlayerWeaponTransform() override { return transform; }
  std::vector<Ref<WeaponPart>> GetAllWeaponPartsList() override { return {}; }
  std::vector<Ref<Logic::Towers::TowerPart>> GetAllTowerPartsList() override { return {}; }
  // One entry even without an enemy, and that one is null.
  std::vector<Ref<WeaponController>> GetAllEnemyWeapons() override { return {enemy}; }
  Ref<Logic::Global::LevelProjectileControll> GetProjectileControl() override { return nullptr; }

 private:
  Ref<WeaponController> enemy;
};
