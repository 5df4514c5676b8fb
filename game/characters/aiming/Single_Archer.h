#pragma once
#include "game/characters/CharacterBase.h"

namespace Logic::Character {

class EnemyAimingD;

// An enemy who shoots with his own bow. His clips and his aim take turns: he gets up, it shoots, he takes an arrow.
class Single_Archer : public CharacterBase {
 public:
  Ref<EnemyAimingD> aimingControl;
  Ref<SceneObject> arrowSprite, quiverObject;
  FIELDS(Single_Archer, CharacterBase, aimingControl, arrowSprite, quiverObject)

  void SetUpgradeState(int upgrade);
  void SetEnemyStupid(bool isStupid);
  void InitCharacter(Weapon::WeaponGeneric& weapon) override;
  void ResetCharacter() override;

  void CharacterReady();
  void SetCharacterAnimationTime(float) override {}
  void WeaponShooted() override;
  void WeaponLoaded() override;
  OPERATIONS(CharacterBase, CharacterReady)

  void StartCharacterEscaping() override { CharacteKilled(); }
  void CharacteKilled() override;
  void CatapultDestroyed(bool isGroundWeapon) override;
  void FreeHolder() override;

  void OnFrame() override;

 protected:
  void AnimatorControll() override {}
  bool TurnsRoundToCheer() const override { return true; }

  bool poolPreparings = false;
  bool isArcherActive = false;
  float hpIncrement = 0;  // what his clothes add

 private:
  void StandDown();
};

}  // namespace Logic::Character
