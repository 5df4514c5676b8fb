#pragma once
#include "game/abilities/skills/barriers/SkillTowerShieldPositonSetter.h"
#include "game/core/values/RangedVector2.h"

namespace Logic::Skills {

class MovingShieldFacade;

// Marks some nodes of a grid before the tower, and lights mirrors on a few of those at a time.
class SkillRandomShield : public SkillTowerShieldPositonSetter {
 public:
  struct RandomShieldSettings {
    RangedFloat usingNodesCountPercentage = 0.2f;   // the share of all nodes that is marked
    RangedFloat shieldPartsCountPercentage = 0.6f;  // the share of those that is lit at once
    RangedFloat spawnDelay = 0.3f;
    RangedFloat shieldPartLifetime = 5;
    float minimumParticleLifetime = 1;  // no part is lit for less
    RECORD(usingNodesCountPercentage, shieldPartsCountPercentage, spawnDelay, shieldPartLifetime,
           minimumParticleLifetime)

    RangedFloat usingNodesCount;  // derived by Validate

    static RandomShieldSettings Default() { return {}; }
    void Validate(const SkillRandomShield& shield);
    RangedFloat UsingNodesCount() const { return usingNodesCount; }
    RangedFloat ShieldPartsCount() const { return shieldPartsCountPercentage * usingNodesCount.Random(); }
    float MinimumLifetime() const { return minimumParticleLifetime; }
  };

  std::string stayNodeCellName = "cell-stay";  // the particles below a node that mark it
  std::vector<Ref<Transform>> nodes;
  Ref<MovingShieldFacade> shieldPartTemplate;
  RandomShieldSettings settings;  // whoever replaces them validates them
  FIELDS(SkillRandomShield, SkillTowerShieldPositonSetter, stayNodeCellName, nodes, shieldPartTemplate, settings)

  void ActivateSkill() override;
  void DeactivateSkill() override;

  void OnCreated() override;

 private:
  void MarkNodes(float duration);
  Routine SpawnParts(float duration);
  Ref<Transform> TakeFreeNode();
  void LightPart(Ref<Transform> node, float lifetime);
  void FreeNode(Ref<Transform> node);
  void SetupReflection(MovingShieldFacade& part) const;

  RoutineHandle spawnRoutine;
  std::vector<Ref<Transform>> freeNodes, usedNodes;
  int maxPartsCount = 0;
};

}  // namespace Logic::Skills
