#include "game/combat/projectile/addons/IslandsPassed.h"

#include "game/combat/controller/WeaponController.h"
#include "game/combat/part/WeaponPart.h"
#include "game/core/GameSide.h"
#include "game/core/Tags.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "runtime/graphics/Camera.h"
#include "runtime/object/Layers.h"
#include "runtime/object/SceneObject.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/Physics.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Projectile {
namespace {

std::vector<Ref<Collider>> RocksIn(Rect area) {
  std::vector<Ref<Collider>> rocks = Physics::OverlapBox(area.Center(), {area.width, area.height}, 0,
                                                         {.layers = Layers::Mask({"Platform"}), .triggers = false});
  // The barrels and stakes of a road are on that layer, too.
  std::erase_if(rocks, [](const Ref<Collider>& rock) { return !rock->object.HasTag(Tags::Platform); });
  return rocks;
}

// All of each: past the earth alone, the shot would hang below the turf.
std::vector<Ref<Collider>> IslandsAround(Vector2 muzzle) {
  constexpr float reach = 1;  // of a ball that is shot there
  std::vector<Ref<Collider>> rocks;
  for (const Ref<Collider>& touched : RocksIn({muzzle.x - reach, muzzle.y - reach, 2 * reach, 2 * reach}))
    if (Ref<Body> island = touched->GetBody()) std::ranges::copy(island->Colliders(), std::back_inserter(rocks));
  return rocks;
}

}  // namespace

void IslandsPassed::Open(SceneObject& shot) {
  Ref<Weapon::WeaponGeneric> unit = shot.GetAbove<Weapon::WeaponGeneric>();
  Ref<WeaponController> controller = unit ? unit->WeaponController() : nullptr;
  if (!controller) return;
  if (controller->CheckGroundWeapon())
    OpenAll(shot);
  else if (controller->CheckFlyingWeapon())
    Pass(shot, IslandsAround(shot.transform.Position()));
}

void IslandsPassed::OpenAll(SceneObject& shot) { Pass(shot, RocksIn(Camera::Main()->View())); }

void IslandsPassed::Pass(SceneObject& shot, std::vector<Ref<Collider>> rocks) {
  Ref<IslandsPassed> passed = shot.Get<IslandsPassed>();
  if (!passed && rocks.empty()) return;
  if (!passed) passed = shot.Add<IslandsPassed>();
  passed->LetGo();
  passed->rocks = std::move(rocks);
  passed->Ignore(true);
}

void IslandsPassed::Close(SceneObject& shot) {
  Ref<IslandsPassed> passed = shot.Get<IslandsPassed>();
  if (!passed) return;
  passed->isClosing = true;
  passed->OnPhysicsStep();
}

// An outline is made of thin wedges. A ball that slips past one is pressed from all sides, and held for good. Past that
// part alone, it would come to lie on the next one behind it.
void IslandsPassed::FallOut(SceneObject& shot) {
  if (Ref<IslandsPassed> passed = shot.Get<IslandsPassed>(); passed && passed->isClosing) return;
  for (const Ref<Collider>& solid : Physics::OverlapPoint(shot.transform.Position(), {.triggers = false})) {
    Ref<WeaponPart> holder = solid->Get<WeaponPart>();
    if (!holder || holder->GetWeaponSide() != GameSide::AI || !holder->WeaponBase()) continue;
    std::vector<Ref<Collider>> shapes;
    for (const Ref<WeaponPart>& part : holder->WeaponBase()->weaponParts)
      std::ranges::copy(part->GetAll<Collider>(), std::back_inserter(shapes));
    Pass(shot, shapes);
    return Close(shot);
  }
}

// Rock that became solid around a shot would hold it there for good.
void IslandsPassed::OnPhysicsStep() {
  if (isClosing && !(object.IsActive() && IsInside())) LetGo();
}

bool IslandsPassed::IsInside() const {
  for (const Ref<Collider>& shape : GetAll<Collider>())
    if (!shape->IsTrigger())
      for (const Ref<Collider>& touched : Physics::Overlap(*shape, {.triggers = false}))
        if (std::ranges::count(rocks, touched)) return true;
  return false;
}

void IslandsPassed::LetGo() {
  Ignore(false);
  rocks.clear();
  isClosing = false;
}

void IslandsPassed::Ignore(bool on) {
  for (const Ref<Collider>& shape : GetAll<Collider>())
    for (const Ref<Collider>& rock : rocks)
      if (rock) shape->Ignore(*rock, on);
}

}  // namespace Logic::Projectile
