/*
 * Lets an enemy throw spears by his own aim while he belongs to a weapon. When that weapon is
 * loaded, CharacterReady prepares his next throw; its shots and the call to escape change nothing
 * here. Two flags steer him: poolPreparings holds the aim back during setup, and isArcherActive
 * says whether there is still an aim to stand down.
 */
#pragma once
#include "game/characters/CharacterBase.h"

class Sprite;

namespace Logic::Character {

class EnemySpearmanAiming;

// An enemy who throws spears, from the moment he appears.
class Single_Spearman : public CharacterBase {
 public:
  Ref<EnemySpearmanAiming> aimingControl;
  Ref<SceneObject> spearObject;
  FIELDS(Single_Spearman, CharacterBase, aimingControl, spearObject)

  void SetUpgradeState(int upgrade);
  void SetEnemyStupid(bool isStupid);
  Ref<Sprite> GetWeaponSprite() const { return weaponSpriteCache; }
  void InitCharacter(Weapon::WeaponGeneric& weapon) override;
  void ResetCharacter() override;

  void CharacterReady();
  void SetCharacterAnimationTime(float) override {}
  void WeaponShooted() override {}
  void WeaponLoaded() override { CharacterReady(); }
  OPERATIONS(CharacterBase, CharacterReady)

  void SetFrozen(float duration, bool isSetFrozenMask) override;
  void SetUnfrozen() override;
  void StartCharacterEscaping() override {}
  void CharacteKilled() override;
  void CatapultDestroyed(bool isGroundWeapon) override;
  void FreeHolder() override;

  void OnFrame() override;

 protected:
  void AnimatorControll() override {}

  bool poolPreparings = false;
  bool isArcherActive = false;
  float hpIncrement = 0;  // what his clothes add
  // Stays null until SetUpgradeState finds a sprite for a clothed soldier of the AI side.
  Ref<Sprite> weaponSpriteCache;

 private:
  void StandDown();
};

}  // namespace Logic::Character
