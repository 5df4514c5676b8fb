#include "game/combat/debris/IslandPassage.h"

#include "game/enemies/framework/IFlyingWeapon.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "runtime/object/Layers.h"
#include "runtime/object/SceneObject.h"
#include "runtime/physics/Physics.h"
#include "runtime/physics/colliders/Collider.h"

void IslandPassage::Open(const Logic::Weapon::WeaponGeneric* unit, const SceneObject& piece) {
  for (const auto& [shape, rock] : std::exchange(passed, {}))
    if (shape && rock) shape->Ignore(*rock, false);
  if (!dynamic_cast<const IFlyingWeapon*>(unit)) return;
  for (const Ref<Collider>& shape : piece.GetAll<Collider>())
    for (const Ref<Collider>& rock :
         Physics::Overlap(*shape, {.layers = Layers::Mask({"Platform"}), .triggers = false})) {
      shape->Ignore(*rock);
      passed.emplace_back(shape, rock);
    }
}
