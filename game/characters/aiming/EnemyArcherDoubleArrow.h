#pragma once
#include "game/characters/CharacterBase.h"
#include "game/characters/aiming/EnemyBow.h"

namespace Logic::Character {

// An archer who lobs several explosive arrows at once. In a battery he shoots when he is told to, by OneShoot.
class EnemyArcherDoubleArrow : public CharacterBase, public EnemyBow {
 public:
  std::vector<Ref<SceneObject>> arrows;  // those that are seen on the string
  Ref<SceneObject> quiverObject;
  std::vector<Ref<Transform>> clothesForFlip;
  float OffsetY = 0;           // from his feet to where the arrows start
  float angleCorrection = 20;  // so many degrees steeper than other archers
  float OverrideProjectileDamageMultiplier = 1;
  bool isAutomaticShooting = true;  // his clips start and end his shots
  FIELDS(EnemyArcherDoubleArrow, CharacterBase, IsRechargeAnimationPlaying, R_arm, L_arm, R_arm_part, L_arm_part, head,
         bow, bow_point, R_arm_spr_rnd, bowstring, minShotDelay, maxShotDelay, timeOfRotating, arrows, quiverObject,
         clothesForFlip, OffsetY, angleCorrection, OverrideProjectileDamageMultiplier, isAutomaticShooting)

  bool isShootingProcess = false;  // from OneShoot until the arrows leave

  void SetUpgradeState(int upgrade);
  void InitCharacter(Weapon::WeaponGeneric& weapon) override;
  virtual void InitializeControl(CharacterBase& character);
  void ResetCharacter() override;
  void FlipArcherAndClothe();

  void CharacterReady();
  void OneShoot(float delay);
  void PrepareNextShoot();
  void FindNextShootAngleAndPower() { PrepareNextShoot(); }
  void StopShooting();
  bool IsShooted() const { return shooted; }
  void SetIsShooted(bool value) { shooted = value; }
  void SetCharacterAnimationTime(float) override {}
  void WeaponShooted() override;
  void WeaponLoaded() override;

  void StartCharacterEscaping() override { CharacteKilled(); }
  void CharacteKilled() override;
  void CatapultDestroyed(bool isGroundWeapon) override;
  void FreeHolder() override;
  void KillEnemy();
  void GameEnded(bool isWin);
  void PauseGame() { Time::scale = 0.2f; }
  OPERATIONS(CharacterBase, CharacterReady, FindNextShootAngleAndPower, KillEnemy, PauseGame)

  void OnEnabled() override;
  void OnDisabled() override;
  void OnFrame() override;

 protected:
  void AnimatorControll() override {}
  virtual float GetPowerOffset() { return isStupid ? Miss(1, 2) : Scatter(); }

 private:
  Routine OneShootAfter(float delay);
  void BeginCycle();
  Routine FindAngleAndPowerDelay(float delay);
  void FindAngleAndPower();
  Routine RotateBow();
  Routine WhileInBubble();
  void Shoot(float delay);
  Routine LaunchingArrowDelay(float delay);
  void LaunchingArrow();
  void LaunchFrom(Transform& holder);
  void ReleaseArrow();
  void StandDown();

  std::vector<Vector2> initClothesFlip;
  Vector2 initQuiverPosition;
  bool isFirstShoot = true;
  bool poolPreparings = false;
  bool isArcherActive = false;
  float hpIncrement = 0;
};

}  // namespace Logic::Character
