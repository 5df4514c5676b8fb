#pragma once
#include "game/level/controllers/ILevelSkillControl.h"

class PlayerWeaponController;

namespace Logic::Global {

class LevelLogic;

// Starts the player's skills for their buttons, and answers their questions about the level.
class LevelSkillManager : public Component, public ILevelSkillControl {
  FIELDS(LevelSkillManager, Component)

 public:
  void InitializeManager(Ref<LevelLogic> logic) { levelLogic = logic; }
  Ref<LevelLogic> GetLevelLogic() const { return levelLogic; }

  bool HasSkill(int slotIndex) const;  // one that may be used now
  // False when it could not start: then the button spends no charge.
  bool ActivateSkill(int slotIndex);

  Ref<Transform> GetPlayerTowerShieldPosition() override;
  Ref<Transform> GetPlayerWeaponTransform() override;
  std::vector<Ref<WeaponPart>> GetAllWeaponPartsList() override;
  std::vector<Ref<Towers::TowerPart>> GetAllTowerPartsList() override;
  std::vector<Ref<WeaponController>> GetAllEnemyWeapons() override;
  Ref<LevelProjectileControll> GetProjectileControl() override;

 private:
  PlayerWeaponController& Player() const;

  Ref<LevelLogic> levelLogic;
};

}  // namespace Logic::Global
