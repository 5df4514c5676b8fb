/*
 * Hooks a list of tower weapons to the healing of the base, and shows an effect on each block a
 * repair brings back. The constructor subscribes to every weapon that is set, and the destructor
 * takes the same subscriptions away.
 */
#include "game/abilities/boosters/revive/BoosterImpl_ReviveTowerWeapon.h"

#include "game/abilities/boosters/IAlive.h"
#include "game/player/tower/TowerPart.h"

namespace Logic::Boosters::Implementations::Model {

BoosterImpl_ReviveTowerWeapon::BoosterImpl_ReviveTowerWeapon(const std::vector<Ref<Towers::TowerWeapon>>& weapons)
    : BoosterImpl_HealAlive(std::vector<Ref<IAlive>>(weapons.begin(), weapons.end())), weapons(weapons) {
  HealType = HealTypes::HealIfRevived;
  for (const auto& weapon : weapons)
    if (weapon) weapon->Repaired.Add(this, &BoosterImpl_ReviveTowerWeapon::OnRepaired);
  // The cast to a reference throws on another type, but the base was given tower weapons only.
  Revived.Add([](HealEventArgs& args) {
    args.EffectLocalPosition = dynamic_cast<Towers::TowerWeapon&>(*args.Alive).CenterPosition()->Position();
  });
}

BoosterImpl_ReviveTowerWeapon::~BoosterImpl_ReviveTowerWeapon() {
  // The weapons can outlive this object, and their events would otherwise keep calling it.
  for (const auto& weapon : weapons)
    if (weapon) weapon->Repaired.Remove(this, &BoosterImpl_ReviveTowerWeapon::OnRepaired);
}

void BoosterImpl_ReviveTowerWeapon::OnRepaired(Towers::TowerWeapon::RapairedEventArgs repair) {
  for (const Ref<Towers::TowerPart>& block : repair.parts) ShowEffect(EffectForTowerPart, block->transform.Position());
}

}  // namespace Logic::Boosters::Implementations::Model
