#pragma once
#include <set>

#include "game/abilities/skills/lightning/LightningStrike.h"

namespace Logic::Character {
class CharacterBase;
}

// Lightning that comes from above the tower, and jumps from one enemy stickman to the next who is near.
class LightningStrikeChain : public Component {
 public:
  Ref<LightningStrike> lightningTemplate;
  float chainRadius = 5;
  int maxHitCount = 5;
  LightningStrike::LightningStrikeSettings LightningSettings;
  FIELDS(LightningStrikeChain, Component, lightningTemplate, chainRadius, maxHitCount, LightningSettings)

  Event<> ChainEnds;

  void Strike();
  OPERATIONS(Component, Strike)

 private:
  using Stickman = Logic::Character::CharacterBase;

  void HitOneOf(const std::vector<Ref<Stickman>>& candidates, Vector2 from);
  void OnHits(LightningStrike::HitArgs hit);
  bool IsInReach(const Stickman& stickman, Vector2 from) const;

  std::set<int> hittedCharacters;
  Ref<LightningStrike> lightning;  // one for all jumps
};
