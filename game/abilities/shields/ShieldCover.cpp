#include "game/abilities/shields/ShieldCover.h"

#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/events/EventManager.h"
#include "runtime/physics/Physics.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Shield::Cover {

namespace {

std::vector<Ref<ShieldBase>> raised;

void Forget(Ref<ShieldBase> lowered) {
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
  return ForCrew(shield, side) || (shield.gameSide == side && shield.shieldType == ShieldType::DestroyerHybrid);
}

bool ForTower(const ShieldBase& shield, GameSide side) {
  return shield.gameSide == side && shield.shieldType == ShieldType::TowerEnergeticFull;
}

// One whose unit has fallen is put away without a word.
bool IsLeft(Kind* covers, GameSide side) {
  return std::ranges::any_of(raised, [&](const Ref<ShieldBase>& shield) {
    return shield && shield->object.IsActive() && covers(*shield, side);
  });
}

bool StopsFirst(Projectile::BaseProjectile& shot, GameSide side) {
  auto isOver = [&] { return !shot.object.IsActive() || shot.GetLaunchedSide() == side; };
  if (isOver()) return false;
  for (const Ref<ShieldBase>& shield : std::vector(raised)) {
    Ref<Collider> field = shield && shield->gameSide == side ? shield->Get<Collider>() : nullptr;
    if (!field || !shield->object.IsActive()) continue;
    std::vector<Ref<Collider>> met = Physics::Overlap(*field, {.layers = 1 << shot.object.Layer()});
    auto touching =
        std::ranges::find_if(met, [&](const Ref<Collider>& other) { return &other->object == &shot.object; });
    if (touching == met.end()) continue;
    shield->OnTriggerEnter(**touching);
    if (isOver()) return true;
  }
  return false;
}

}  // namespace Logic::Shield::Cover
