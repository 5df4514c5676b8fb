#include "game/combat/projectile/addons/IslandsPassed.h"

#include "game/core/Tags.h"
#include "game/enemies/framework/IGroundWeapon.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "runtime/graphics/Camera.h"
#include "runtime/object/Layers.h"
#include "runtime/object/SceneObject.h"
#include "runtime/physics/Physics.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Projectile {

void IslandsPassed::Open(SceneObject& shot) {
  if (!dynamic_cast<IGroundWeapon*>(shot.GetAbove<Weapon::WeaponGeneric>().Get())) return;
  Ref<IslandsPassed> passed = shot.Get<IslandsPassed>();
  if (!passed) passed = shot.Add<IslandsPassed>();
  Rect view = Camera::Main()->View();
  passed->rocks = Physics::OverlapBox(view.Center(), {view.width, view.height}, 0,
                                      {.layers = Layers::Mask({"Platform"}), .triggers = false});
  // The barrels and stakes of a road are on that layer, too.
  std::erase_if(passed->rocks, [](const Ref<Collider>& rock) { return !rock->object.HasTag(Tags::Platform); });
  passed->Ignore(true);
}

void IslandsPassed::Close(SceneObject& shot) {
  Ref<IslandsPassed> passed = shot.Get<IslandsPassed>();
  if (!passed) return;
  passed->Ignore(false);
  passed->rocks.clear();
}

void IslandsPassed::Ignore(bool on) {
  for (const Ref<Collider>& shape : GetAll<Collider>())
    for (const Ref<Collider>& rock : rocks)
      if (rock) shape->Ignore(*rock, on);
}

}  // namespace Logic::Projectile
