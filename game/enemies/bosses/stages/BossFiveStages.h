#pragma once
#include "game/enemies/bosses/SelfLedBoss.h"
#include "game/enemies/framework/IBossWithEntrance.h"
#include "game/enemies/framework/ICharacterInWeapon.h"
#include "game/enemies/framework/WeaponGeneric.h"

class BossStage;

namespace Logic::Weapon {

// A tower of one to five floors on a wheeled base. The stages do the fighting; it keeps them stacked, and sends the
// base at the player's tower when no floor can shoot any more.
class BossFiveStages : public WeaponGeneric, public SelfLedBoss, public ICharacterInWeapon, public IBossWithEntrance {
 public:
  std::vector<Ref<BossStage>> bossStagesList;                    // from the base up
  std::vector<float> DelayAfterStartShooting = {0, 0, 0, 0, 0};  // once it stands, by the number of its floors
  float shotDamageMultiplier = 1;
  FIELDS(BossFiveStages, WeaponGeneric, bossStagesList, DelayAfterStartShooting, shotDamageMultiplier)

  float MinCooldown = 0, MaxCooldown = 0;
  bool controlEnabled = false, IsGameEnded = false, IsTouchedToTower = false;
  double canShootTime = 0;
  float upgradeHPMultiplier = 1;

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SetCatapultUpgrade(int level) override;  // from here on CatapultUpgrade is the number of its floors
  void SetWeaponCooldown(float min, float max) override { MinCooldown = min, MaxCooldown = max; }
  void SpawnWeapon() override;
  void WeaponDestroyed() override;
  BossEntrance Entrance() const override { return BossEntrance::Air; }  // its top reaches that high

  void StartWeaponMoving(float movePosition, float speedMultiplier) override;
  bool IsAnyPartForMoveFrozen() const override;
  void OnMovingPartFrozen() override { StopMovingSound(); }
  void OnMovingPartUnFrozen() override;

  void PartDestroyed(bool) override {}
  void OnHitPart(WeaponPart&, float) override {}
  void LauncherDestroyed(SceneObject&) override {}
  const std::vector<Ref<Character::CharacterBase>>& GetAllCharacters() const override { return gunners; }
  void CharacterKilled(Character::CharacterBase&) override {}

  Ref<WeaponPart> GetAnyAlivePart() const;  // a fallen top floor may be drawn too
  std::vector<Ref<BossStage>> GetActiveStages() const { return activeBossStages; }
  double GetCanShootTime() const { return canShootTime; }
  float GetShootSpeedMultiplier() const { return upgradeShootSpeedMultiplier; }
  float GetHPMultiplier() const { return upgradeHPMultiplier; }

  // Told by its stages
  void StartWeaponAI() override;
  void StopWeaponMoving() override;
  void SetCanShootTime();
  void StageDestroyed(int stageIndex);
  void BossStabilized();
  void TowerTouched();
  void CharacterKilled();

  void OnEnabled() override;
  void OnDisabled() override;
  void OnFrame() override { CheckIsOut(); }

 private:
  BossStage& BaseStage() const;
  void CheckIsOut();
  void BecomeKamikadze(bool justStage);
  void DestroyAllStages();
  void TearDownStack();
  void GameEnded(bool isWin);
  void GameContinue() { IsGameEnded = false; }
  void StartMovingSound();
  void StopMovingSound();

  std::vector<Ref<BossStage>> activeBossStages;  // the standing stack, then the fallen top floors
  std::vector<Ref<Character::CharacterBase>> gunners;
  int activeStagesCount = 0;  // floors that stand
  int activeCharactersCount = 0;
  bool isOut = false;  // its entrance is over
};

}  // namespace Logic::Weapon
