#pragma once
#include "game/characters/CharacterBase.h"

namespace Logic::Character {

// Least form: notes what his unit tells him; he does not throw yet.
class Single_Spearman : public CharacterBase {
  FIELDS(Single_Spearman, CharacterBase)

 public:
  int spearmanUpgrade = 0;
  bool isEnemyStupid = false;

  void SetUpgradeState(int upgrade) { spearmanUpgrade = upgrade; }
  void SetEnemyStupid(bool isStupid) { isEnemyStupid = isStupid; }

  void SetCharacterAnimationTime(float) override {}
  void WeaponShooted() override {}
  void WeaponLoaded() override {}
  void StartCharacterEscaping() override { EscapeUnlessPlayer(); }

 protected:
  void AnimatorControll() override {}
};

}  // namespace Logic::Character
