/*
 * Holds the state of a boss built from stacked stages, and answers the level's questions about its
 * name, upgrade and gunners. The level's setters fix the number of stages in play, after which the
 * stages drive the fight through the calls they make back. The full list stays as configured,
 * while the active list shrinks as stages fall.
 */
#pragma once
#include "game/enemies/framework/ICharacterInWeapon.h"
#include "game/enemies/framework/IEnemyWeapon.h"
#include "game/enemies/framework/WeaponGeneric.h"

class BossStage;

namespace Logic::Weapon {

// A tower of stages on a wheeled base.
// Least form: conducts the stages that it is given; no level can bring it in yet, and it has neither sounds nor death.
class BossFiveStages : public WeaponGeneric, public IEnemyWeapon, public ICharacterInWeapon {
 public:
  // The position here is the index given to InitializeStage and expected back by StageDestroyed,
  // so the order must not change afterwards.
  std::vector<Ref<BossStage>> bossStagesList;  // from the base up
  // One entry for each value of catapultUpgrade, from 1 to 5.
  std::vector<float> DelayAfterStartShooting = {0, 0, 0, 0, 0};
  FIELDS(BossFiveStages, WeaponGeneric, bossStagesList, DelayAfterStartShooting)

  float MinCooldown = 0, MaxCooldown = 0;
  bool controlEnabled = false, IsGameEnded = false, IsTouchedToTower = false;
  double canShootTime = 0;
  float upgradeHPMultiplier = 1;

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void PartDestroyed(bool) override {}
  void OnHitPart(WeaponPart&, float) override {}
  void LauncherDestroyed(SceneObject&) override {}

  const std::string& CatapultName() const override { return catapultName; }
  // One more than the level passed to SetCatapultUpgrade.
  int CatapultUpgrade() const override { return catapultUpgrade; }
  bool WeaponIsStupid() const override { return weaponIsStupid; }
  void SetCatapultName(const std::string& name) override { catapultName = name; }
  void SetCatapultUpgrade(int level) override;
  void SetWeaponCooldown(float min, float max) override { MinCooldown = min, MaxCooldown = max; }
  void SetWeaponStupidChance(bool isStupid) override { weaponIsStupid = isStupid; }

  const std::vector<Ref<Character::CharacterBase>>& GetAllCharacters() const override { return gunners; }
  // Deaths are counted by the overload without an argument; counting here as well would take one
  // gunner off twice.
  void CharacterKilled(Character::CharacterBase&) override {}

  const std::vector<Ref<BossStage>>& ActiveBossStages() const { return activeBossStages; }

  // Told by its stages
  void StartWeaponAI() override;
  void StopWeaponMoving();
  void SetCanShootTime();
  void StageDestroyed(int stageIndex);
  void BossStabilized();
  void TowerTouched();
  void CharacterKilled();

 private:
  BossStage& BaseStage() const;

  // Keeps the order of bossStagesList, on which finding the neighbour above depends.
  std::vector<Ref<BossStage>> activeBossStages;
  std::vector<Ref<Character::CharacterBase>> gunners;
  std::string catapultName;
  int catapultUpgrade = 0;  // its floors
  // Starts equal to catapultUpgrade, so after level 2 the third death starts the charge.
  int activeCharactersCount = 0;
  bool weaponIsStupid = false;
};

}  // namespace Logic::Weapon
