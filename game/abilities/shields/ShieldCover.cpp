/*
 * Keeps a list of the shields that are up and answers who is covered by them. The list follows the
 * shieldEnabled and shieldDisabled events, so a shield that doesn't raise them is unknown here.
 * IsLeft runs one of the three cover tests over the list, while StopsFirst works from physics
 * overlaps and makes a touched shield act at once.
 */
#include "game/abilities/shields/ShieldCover.h"

#include "game/abilities/shields/ShieldType.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/events/EventManager.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "runtime/object/Layers.h"
#include "runtime/physics/Physics.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Shield::Cover {

namespace {

std::vector<Ref<ShieldBase>> raised;

void Forget(Ref<ShieldBase> lowered) {
  // Entries whose shield no longer exists go too. A shield raised twice is listed twice, and one
  // lowering clears both.
  std::erase_if(raised, [&](const Ref<ShieldBase>& shield) { return !shield || shield == lowered; });
}

// Before anybody else hears of it.
const bool listening = [] {
  EventManager::shieldEnabled.Add(+[](Ref<ShieldBase> shield) { raised.push_back(shield); });
  EventManager::shieldDisabled.Add(&Forget);
  return true;
}();

}  // namespace

bool ForCrew(const ShieldBase& shield, GameSide side) {
  using enum ShieldType;
  constexpr ShieldType full[] = {DestroyerFull,         ReflectorFull,      DestroyerFullRecharge,
                                 ReflectorFullRecharge, TowerEnergeticFull, DemolitionDestroyerFullRecharge};
  return shield.gameSide == side && std::ranges::count(full, shield.shieldType) > 0;
}

bool ForUnit(const ShieldBase& shield, GameSide side) {
  // A hybrid shield covers the unit behind it but not the crew, hence the case beyond ForCrew.
  return ForCrew(shield, side) || (shield.gameSide == side && shield.shieldType == ShieldType::DestroyerHybrid);
}

bool ForTower(const ShieldBase& shield, GameSide side) {
  return shield.gameSide == side && shield.shieldType == ShieldType::TowerEnergeticFull;
}

// One whose unit has fallen is put away without a word, the tower's dome only once the next weapon stands there.
bool IsLeft(Kind* covers, GameSide side) {
  return std::ranges::any_of(raised, [&](const Ref<ShieldBase>& shield) {
    bool isOver =
        !shield || !shield->object.IsActive() || (shield->protectingWeapon && shield->protectingWeapon->IsDestroyed());
    return !isOver && covers(*shield, side);
  });
}

bool StopsFirst(Projectile::BaseProjectile& shot, GameSide side) {
  // A shot is no threat once it is inactive or counts as launched by this side, as one that was
  // turned back may.
  auto isOver = [&] { return !shot.object.IsActive() || shot.GetLaunchedSide() == side; };
  if (side != GameSide::Player1 || isOver()) return false;
  for (const Ref<Collider>& own : shot.GetAll<Collider>()) {
    if (!own->IsActive() || own->UsedByEffector()) continue;
    for (const Ref<Collider>& met : Physics::Overlap(*own, {.layers = Layers::Mask({"Shield"})})) {
      Ref<ShieldBase> shield = met ? met->Get<ShieldBase>() : nullptr;
      if (!shield || shield->gameSide != side) continue;
      // Calls the shield's own trigger handler, so the shot gets the full reaction now. The state
      // is tested after each shield, since the first may have ended the shot and the next must not
      // meet it.
      shield->OnTriggerEnter(*own);
      if (isOver()) return true;
    }
  }
  return false;
}

}  // namespace Logic::Shield::Cover
