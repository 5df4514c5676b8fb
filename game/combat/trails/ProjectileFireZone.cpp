/*
 * Sets fire to what enters a trigger circle around a projectile. InitializeFireZone comes first,
 * since it supplies the projectile and the particle systems; after that, Switch turns the collider
 * and the flames on or off together. A trigger contact passes the state checks, then Ignite picks
 * the kind of target, and a success is counted as a hit for the shot.
 */
#include "game/combat/trails/ProjectileFireZone.h"

#include "game/characters/CharacterPart.h"
#include "game/combat/part/WeaponPart.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/Tags.h"
#include "game/level/obstacles/ObstaclePart.h"
#include "game/level/statistics/IShotToken.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/physics/colliders/CircleCollider.h"

namespace Logic::Projectile::Additional {

void ProjectileFireZone::InitializeFireZone(Ref<BaseProjectile> projectile) {
  relatedProjectile = projectile;
  fireZoneCollider->SetEnabled(false);
  isActive = false;
  // Without an effect the list stays empty, and SetEmissionState has nothing to switch.
  if (fireZoneEffect) fireZoneEmission = fireZoneEffect->GetAllBelow<ParticleSystem>(Inactive::Include);
}

void ProjectileFireZone::SetupFireZone(float radius) { fireZoneCollider->SetRadius(radius); }

void ProjectileFireZone::Switch(bool on) {
  // Asking for the state that already holds changes nothing, so repeated calls are harmless to the
  // collider and the emission.
  if (std::exchange(isActive, on) == on) return;
  fireZoneCollider->SetEnabled(on);
  SetEmissionState(on);
}

GameSide ProjectileFireZone::GetLaunchedSide() const {
  return relatedProjectile ? relatedProjectile->GetLaunchedSide() : GameSide::None;
}

void ProjectileFireZone::SetEmissionState(bool on) {
  for (const Ref<ParticleSystem>& system : fireZoneEmission) system->emitting = on;
}

void ProjectileFireZone::OnTriggerEnter(Collider& other) {
  if (!isActive || !relatedProjectile || !object.IsActive()) return;
  if (!relatedProjectile->IsCanDetonate || relatedProjectile->IsInMagneticField || relatedProjectile->IsFrozen())
    return;
  // Things that Ignite leaves alone must not count as hits in the statistics.
  if (!Ignite(other.object)) return;
  if (auto token = relatedProjectile->StatisticsShotToken()) token->Hit();
}

// Weapon parts and characters burn only if their side differs from the launching one, while
// obstacles burn for either side. Both the component and the tag must be there.
bool ProjectileFireZone::Ignite(const SceneObject& thing) const {
  auto part = thing.Get<WeaponPart>();
  auto limb = thing.Get<Character::CharacterPart>();
  auto obstacle = thing.Get<Logic::Additional::Obstacle::ObstaclePart>();
  if (part && thing.HasTag(::Tags::CatapultPart) && part->GetWeaponSide() != GetLaunchedSide())
    part->SetOnFire(fireDuration, fireDamage);
  else if (limb && thing.HasTag(::Tags::CharacterPart) && limb->GetCharacterSide() != GetLaunchedSide())
    limb->SetCharacterOnFire(fireDuration, fireDamage);
  else if (obstacle && thing.HasTag(::Tags::ObstaclePart))
    obstacle->SetOnFire(fireDuration, fireDamage);
  else
    return false;
  return true;
}

}  // namespace Logic::Projectile::Additional
