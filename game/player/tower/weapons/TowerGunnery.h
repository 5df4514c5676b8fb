#pragma once
#include "runtime/math/Random.h"
#include "runtime/object/SceneObject.h"

namespace Logic::Projectile {
class BaseProjectile;
}
namespace Logic::Character {
class CharacterBase;
}
namespace Logic::Weapon {
class WeaponGeneric;
}
namespace Logic::Towers {
class TowerWeapon;
}

// What all that shoot from the tower by themselves have in common. Angles are in degrees.
namespace Logic::Towers::Gunnery {

bool IsInputActive();
bool HasEnemies();

template <class List>
typename List::value_type AnyOf(const List& list) {
  if (list.empty()) return nullptr;
  return list[Random::Shared().Range(0, static_cast<int>(list.size()))];
}
Ref<Logic::Weapon::WeaponGeneric> AnyEnemy();
std::vector<Ref<Character::CharacterBase>> CrewOf(const Logic::Weapon::WeaponGeneric& enemy);

float Bearing(Vector2 from, Vector2 to);
bool IsBarred(Vector2 from, float bearing, float way);  // by an island's rock
// The same, or just over the rim of the island that bars the way: from below, each shot would end in its rock.
float ClearBearing(Vector2 from, Vector2 to);
// Whether no island bars a throw at this angle that comes down at the target.
bool IsLobClear(Vector2 from, Vector2 to, float angle);
float Depression(Vector2 from, Vector2 to);  // how far the target lies below the horizon
// Steeper where a shot of at most that speed would fall short of who stands high and near, or end in an island's rock.
float LobAngle(Vector2 from, Vector2 to, float fastest = INFINITY);
float LaunchSpeed(Vector2 from, Vector2 to, float angle);  // under plain gravity

Ref<Projectile::BaseProjectile> TakeProjectile(const TowerWeapon& weapon);
// Parks one of the weapon's projectiles at the muzzle; none when its pool has none.
Ref<Projectile::BaseProjectile> Load(TowerWeapon& weapon, Transform& muzzle);
// The shot does not count in the player's statistics.
void Fire(Projectile::BaseProjectile& projectile, Vector2 impulse);
void FireAhead(Projectile::BaseProjectile& projectile, float power);
void LetPass(const SceneObject& thing, const SceneObject& obstacle);
// The bay is as low as the defences before it, and a mortar may lean on one: door and shots pass them.
void LetPassDefences(const SceneObject& thing);

}  // namespace Logic::Towers::Gunnery
