#pragma once
#include "game/abilities/skills/barriers/SkillTowerShieldPositonSetter.h"

namespace Logic::Skills {

class MovingShieldFacade;

// A column of shields before the tower: one somewhere in each strip of an area, from the bottom up.
class SkillMovingShield : public SkillTowerShieldPositonSetter {
 public:
  Ref<MovingShieldFacade> shieldTemplate;
  Vector2 spawnAreaSize;
  int defaultShieldsCount = 3;  // for upgrades that name no count
  FIELDS(SkillMovingShield, SkillTowerShieldPositonSetter, shieldTemplate, spawnAreaSize, defaultShieldsCount)

  Rect SpawnArea() const;

  void ActivateSkill() override;
  void DeactivateSkill() override;

 private:
  void PlacePiece(const Rect& strip, float duration, float delay);

  std::vector<Ref<MovingShieldFacade>> instances;
};

}  // namespace Logic::Skills
