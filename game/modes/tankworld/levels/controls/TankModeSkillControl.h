#pragma once
#include <memory>

#include "game/level/controllers/ILevelSkillControl.h"

class PlayerWeaponController;
class TankMode_SkillUIControl;
class TankModeLevelLogic;
namespace GameModes::TankMode::Scripts::Player::Data::Model {
class TankSkill;
}
namespace Logic::Skills {
class SkillBase;
}

// Starts the skills of the garage's two slots for their buttons, a charge each time, and shows them the level.
class TankModeSkillControl : public Component, public Logic::Global::ILevelSkillControl {
 public:
  Ref<TankMode_SkillUIControl> skillUIControl;
  FIELDS(TankModeSkillControl, Component, skillUIControl)

  void PrepareSkills(Ref<TankModeLevelLogic> logic);  // for each new tank
  void RefreshSkills();
  bool ActivateSkill(int slotIndex);

  Ref<Transform> GetPlayerTowerShieldPosition() override;
  Ref<Transform> GetPlayerWeaponTransform() override;
  std::vector<Ref<WeaponPart>> GetAllWeaponPartsList() override;
  std::vector<Ref<Logic::Towers::TowerPart>> GetAllTowerPartsList() override;
  std::vector<Ref<WeaponController>> GetAllEnemyWeapons() override;
  Ref<Logic::Global::LevelProjectileControll> GetProjectileControl() override;

  void OnEnabled() override;
  void OnDisabled() override;

 private:
  static PlayerWeaponController& Player();
  void GameEndedHandler(bool isWin);
  void OnPackBought(std::string product);
  Routine ShowBoughtSkills();

  Ref<TankModeLevelLogic> levelLogic;
  // By slot; none for an empty one.
  std::vector<std::shared_ptr<GameModes::TankMode::Scripts::Player::Data::Model::TankSkill>> skills;
  Ref<Logic::Skills::SkillBase> currentSkill;
};
