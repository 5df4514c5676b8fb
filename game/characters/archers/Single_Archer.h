#pragma once
#include "game/characters/CharacterBase.h"

namespace Logic::Character {

// Least form: notes what his unit tells him; he does not shoot yet.
class Single_Archer : public CharacterBase {
  FIELDS(Single_Archer, CharacterBase)

 public:
  int archerUpgrade = 0;
  bool isEnemyStupid = false;

  void SetUpgradeState(int upgrade) { archerUpgrade = upgrade; }
  void SetEnemyStupid(bool isStupid) { isEnemyStupid = isStupid; }

  void SetCharacterAnimationTime(float) override {}
  void WeaponShooted() override {}
  void WeaponLoaded() override {}
  void StartCharacterEscaping() override { EscapeUnlessPlayer(); }

 protected:
  void AnimatorControll() override {}
  bool TurnsRoundToCheer() const override { return true; }
};

}  // namespace Logic::Character
