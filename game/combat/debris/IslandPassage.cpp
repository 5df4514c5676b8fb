/*
 * Makes the shapes of a falling piece ignore the rock around its unit, and remembers each pair so
 * that the next call can undo it. A unit that is neither a flier nor a connected parasite gets no
 * passage.
 */
#include "game/combat/debris/IslandPassage.h"

#include "game/combat/controller/EnemyWeaponController.h"
#include "game/enemies/framework/IFlyingWeapon.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "runtime/object/Layers.h"
#include "runtime/object/SceneObject.h"
#include "runtime/physics/Physics.h"
#include "runtime/physics/colliders/BoxCollider.h"

namespace {
std::vector<Ref<Collider>> RocksInTheWay(const Logic::Weapon::WeaponGeneric* unit, const Collider& shape) {
  // Finds just the rock that the shape overlaps now, so the piece must already be in its place.
  if (dynamic_cast<const IFlyingWeapon*>(unit))
    return Physics::Overlap(shape, {.layers = Layers::Mask({"Platform"}), .triggers = false});
  auto* parasite = unit ? dynamic_cast<const EnemyWeaponController*>(unit->WeaponController().Get()) : nullptr;
  if (!parasite || !parasite->connectedTo) return {};
  std::vector<Ref<Collider>> rocks = parasite->connectedTo->Island()->GetAll<Collider>();
  rocks.push_back(parasite->connectedTo->detendCollider);
  return rocks;
}
}  // namespace

void IslandPassage::Open(const Logic::Weapon::WeaponGeneric* unit, const SceneObject& piece) {
  // Undone before new pairs are made, or a pair that recurs would collide again in this fall.
  for (const auto& [shape, rock] : std::exchange(passed, {}))
    if (shape && rock) shape->Ignore(*rock, false);
  for (const Ref<Collider>& shape : piece.GetAll<Collider>())
    for (const Ref<Collider>& rock : RocksInTheWay(unit, *shape)) {
      shape->Ignore(*rock);
      passed.emplace_back(shape, rock);
    }
}
