#pragma once
#include "game/abilities/boosters/model/IBoosterImplementation.h"
#include "game/core/values/RangedFloat.h"

namespace Logic::Skills {
class SkillBase;
}

namespace Logic::Boosters::Implementations::Model {

// Uses a skill each time it is activated. Those that it has started run out by themselves.
class ABoosterImpl_SkillSpawner : public IBoosterImplementation {
 public:
  using Initializator = std::function<void(Skills::SkillBase&)>;

  ABoosterImpl_SkillSpawner(Ref<Skills::SkillBase> skillTemplate, Initializator initializator)
      : shieldSkillTemplate(skillTemplate), initializator(std::move(initializator)) {}

  RangedFloat Duration = 5;

  void Activate() override;
  void Dispose() override;

 protected:
  virtual void BeforeSkillSpawned() {}
  virtual void InitSkill(Skills::SkillBase&) {}
  virtual void AfterSkillSpawned() {}
  virtual void DisposeImpl() {}

 private:
  Ref<Skills::SkillBase> shieldSkillTemplate;
  Initializator initializator;
};

}  // namespace Logic::Boosters::Implementations::Model
