#pragma once
#include <initializer_list>
#include "runtime/object/SceneObject.h"

class WeaponPart;
namespace Logic::Projectile {
class BaseProjectile;
}

// What the kinds of parts do alike when something touches them.
namespace PartReactions {

// Hands the part the projectile that has entered it, or the saw whose tooth has.
void OnEntered(WeaponPart& part, Collider& other);
// Hands it the debris that has struck it; false when that is none.
bool OnStruck(WeaponPart& part, const Contact& contact);
// A tall cart passes in front of an island's rock, as the tank does: it would hang from the tip by its neck. What has
// no wheels may hop onto the island.
void PassIsland(const WeaponPart& part, const Contact& contact);

void TakeDebrisHit(WeaponPart& part, float hitForce);
// The projectile's damage; 0 when it has just hit this part.
float ForceOnce(const WeaponPart& part, Logic::Projectile::BaseProjectile& projectile);
// A hit that breaks nothing is heard on wood, and seen on all: it would look like a miss.
void ShowHit(const WeaponPart& part, const Logic::Projectile::BaseProjectile& projectile, float hitForce);

// Before it is switched off: no routine would thaw it then, but its unit waits for that.
void ThawForGood(WeaponPart& part);

// Of one of these classes, or derived from one. By name, so that the core of combat need not know the catalogue.
bool IsKindOf(const Object& object, std::initializer_list<std::string_view> classes);

}  // namespace PartReactions
