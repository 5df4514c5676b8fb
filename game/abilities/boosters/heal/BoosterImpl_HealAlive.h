#pragma once
#include "game/abilities/boosters/IAlive.h"
#include "game/abilities/boosters/model/BoosterEffects.h"
#include "game/abilities/boosters/model/IBoosterImplementation.h"
#include "game/core/values/RangedFloat.h"

namespace Logic::Boosters::Implementations::Model {

ENUM(HealTypes, ReviveAndHeal = 0, HealOnly = 1, HealIfRevived = 2)

// Heals units that live and die as a whole. One that was killed comes back by being healed.
class BoosterImpl_HealAlive : public IBoosterImplementation {
 public:
  // A listener may move the effect, or set it to None; he can't change its kind.
  struct HealEventArgs {
    EffectsType Effect;
    const Ref<IAlive> Alive;
    Ref<Transform> EffectParent;
    Vector3 EffectLocalPosition;  // in the world, without a parent
  };

  explicit BoosterImpl_HealAlive(std::vector<Ref<IAlive>> alives) : alives(std::move(alives)) {}

  HealTypes HealType = HealTypes::ReviveAndHeal;
  bool UseSameHealPercentage = true;  // despite its name: a new draw for each unit
  RangedFloat HealPercentage = 1;
  EffectsType EffectHeal = EffectsType::None, EffectRevive = EffectsType::None;
  Event<HealEventArgs&> Healed, Revived;

  void Activate() override;
  void Dispose() override { std::ranges::fill(alives, nullptr); }
  std::vector<Ref<IAlive>> GetAivesWhichCanBeHealed() const;

 private:
  bool CanBeHealed(Ref<IAlive> alive) const;
  static void Report(const Event<HealEventArgs&>& event, EffectsType effect, Ref<IAlive> alive, Vector3 place);

  std::vector<Ref<IAlive>> alives;
};

}  // namespace Logic::Boosters::Implementations::Model
