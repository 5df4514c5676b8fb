#pragma once
#include "game/abilities/skills/SkillBase.h"
#include "game/combat/effects/EffectManager.h"
#include "game/core/sound/SoundName.h"

class IInitializator;
namespace Logic::Towers {
class Tower;
class TowerDependency;
class TowerWeapon;
}  // namespace Logic::Towers

namespace Logic::Skills {

// Rebuilds the weapons on the tower, with the blocks that carry them, and multiplies their damage for a while.
class SkillFury : public SkillBase {
 public:
  using Blocks = std::vector<Ref<Towers::TowerPart>>;
  using Weapons = std::vector<Ref<Towers::TowerWeapon>>;

  static constexpr const char* PART_HP_TOWER = "PART_HP_TOWER";
  static constexpr const char* PART_HP_WEAPON = "PART_HP_WEAPON";
  static constexpr const char* DAMAGE_SCALER = "DAMAGE_SCALER";

  EffectManager::EffectsType refairEffect = EffectManager::EffectsType::FuryRepair;  // once, at the tower
  EffectManager::EffectsType furyEffect = EffectManager::EffectsType::FuryBase;      // on each weapon
  SoundName healingSoundName = "Skill_Fury_Healing";
  float healingSoundVolume = 1;
  SoundName buffSoundName = "Skill_Fury_Buff";
  float buffSoundVolume = 1;
  FIELDS(SkillFury, SkillBase, refairEffect, furyEffect, healingSoundName, healingSoundVolume, buffSoundName,
         buffSoundVolume)

  void ActivateSkill() override;
  void DeactivateSkill() override;
  static void GetWeaponsToRepair(const Towers::Tower& tower, Weapons& list);
  static void GetDependentTowerParts(const Weapons& weapons, Blocks& parts);
  static void AddDependencies(const Towers::TowerDependency& dependency, Blocks& parts);

  void OnDestroyed() override;

 private:
  void ClearZone();
  void Repair();
  void Enrage();
  void ShowRepair() const;
  void OnWeaponKilled(Ref<Towers::TowerWeapon> weapon);

  Ref<Towers::Tower> playerTower;
  Weapons weaponsToRepair;
  std::map<int, Ref<SceneObject>> furyEffects;  // by the id of their weapon
  std::shared_ptr<IInitializator> damageDoubler;
  int instanceId = 0;
};

}  // namespace Logic::Skills
