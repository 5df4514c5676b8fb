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
};

}  // namespace Logic::Character
