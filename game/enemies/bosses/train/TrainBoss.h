#pragma once
#include "game/enemies/bosses/SelfLedBoss.h"
#include "game/enemies/framework/ICharacterInWeapon.h"
#include "game/enemies/framework/WeaponGeneric.h"

namespace Logic::Weapon {

class TrainBossStageBase;

// The conductor of a train whose wagons drive and fight by themselves. It keeps two of them on show, brings on the
// next when one drops out, and is lost with the last.
class TrainBoss : public WeaponGeneric, public SelfLedBoss, public ICharacterInWeapon {
 public:
  std::vector<Ref<TrainBossStageBase>> listOfWeaponStages;      // from the front
  std::vector<Ref<Character::CharacterBase>> listOfCharacters;  // all below it, unless content names its parts
  FIELDS(TrainBoss, WeaponGeneric, listOfWeaponStages, listOfCharacters)

  bool IsGameEnded = false, BossIsShowed = false;

  void FillWeaponParts() override;
  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void WeaponDestroyed() override;
  void PartDestroyed(bool) override {}
  void OnHitPart(WeaponPart&, float) override {}
  void LauncherDestroyed(SceneObject&) override {}

  // There is only one train.
  void SetCatapultName(const std::string& name) override;
  void SetCatapultUpgrade(int) override {}
  void SetWeaponStupidChance(bool) override {}

  void StartWeaponMoving(float, float) override;
  void StopWeaponMoving() override;
  bool IsAnyPartForMoveFrozen() const override { return false; }

  const std::vector<Ref<Character::CharacterBase>>& GetAllCharacters() const override { return listOfCharacters; }
  void CharacterKilled(Character::CharacterBase&) override {}

  void StageCharging(int stageIndex);
  void StageDestroyed(int stageIndex);
  void GameEnded(bool isWin);
  void GameContinued() { IsGameEnded = false; }

  void OnEnabled() override;
  void OnFrame() override;
  void OnDisabled() override;

 private:
  void ShowNextStage();
  void SetBossStopper(int index);
  bool CheckAnyPartIsMoving() const;
  void SetMovementSound(bool on);

  std::vector<bool> stageControlDeactivated;    // by wagon: destroyed, or charging
  int firstStageIndex = 0, lastStageIndex = 0;  // of those on show
  bool movementSoundEnabled = false;
};

}  // namespace Logic::Weapon
