/*
 * Heals or revives a list of units and reports each one through events, whose listeners have a say
 * in the effect.
 */
#include "game/abilities/boosters/heal/BoosterImpl_HealAlive.h"

namespace Logic::Boosters::Implementations::Model {

// Each unit is judged when its turn comes: healing one may have changed the next.
void BoosterImpl_HealAlive::Activate() {
  float share = HealPercentage.Random();
  for (Ref<IAlive> alive : alives) {
    if (!CanBeHealed(alive)) continue;
    // Read before Heal, which can bring the unit back and so change the answer.
    bool wasKilled = alive->IsKilled();
    if (UseSameHealPercentage) share = HealPercentage.Random();
    alive->Heal(share);
    auto* unit = dynamic_cast<Component*>(alive.Get());
    Vector3 place = unit ? unit->transform.Position() : Vector3();
    Report(Healed, EffectHeal, alive, place);
    if (wasKilled) Report(Revived, EffectRevive, alive, place);
  }
}

std::vector<Ref<IAlive>> BoosterImpl_HealAlive::GetAivesWhichCanBeHealed() const {
  std::vector<Ref<IAlive>> chosen = alives;
  std::erase_if(chosen, [this](Ref<IAlive> alive) { return !CanBeHealed(alive); });
  return chosen;
}

bool BoosterImpl_HealAlive::CanBeHealed(Ref<IAlive> alive) const {
  // HealIfRevived refuses a living unit, HealOnly a killed one, and ReviveAndHeal takes both. Null
  // is refused first, which also covers the list after Dispose.
  return alive && HealType != (alive->IsKilled() ? HealTypes::HealOnly : HealTypes::HealIfRevived);
}

void BoosterImpl_HealAlive::Report(const Event<HealEventArgs&>& event, EffectsType effect, Ref<IAlive> alive,
                                   Vector3 place) {
  HealEventArgs args{effect, alive, nullptr, place};
  // Listeners write into args, so its effect, parent and position are read only after they have
  // run.
  event(args);
  if (args.Effect != EffectsType::None) ShowEffectUnder(effect, args.EffectParent, args.EffectLocalPosition);
}

}  // namespace Logic::Boosters::Implementations::Model
