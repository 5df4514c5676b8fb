/*
 * Decides which contacts set off the scarab's bomb and which it ignores. The handlers first ask
 * whether a portal has teleported the bomb: if so, ground, bounds, characters and weapon parts
 * count as hits. Otherwise a direct touch of a unit goes to Pass, which switches off the
 * collision, and only splash reaches the base handling. The tower and the ground defences detonate
 * the bomb in either state.
 */
#include "game/characters/CharacterPart.h"
#include "game/combat/contacts/ContactSource.h"
#include "game/combat/contacts/ProjectileContactsDetector.h"
#include "game/combat/controller/EnemyWeaponController.h"
#include "game/combat/part/WeaponPart.h"
#include "game/enemies/units/ground/EnemyGroundScarab.h"
#include "game/projectiles/bombs/ScarabBombProjectile.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Projectile {

// The detector of the scarab's bomb. That rolls past everything up to the tower, unless a portal has thrown it back.
class ScarabProjectileContactsDetector : public ProjectileContactsDetector {
  FIELDS(ScarabProjectileContactsDetector, ProjectileContactsDetector)

 protected:
  void OnDetectGround(ContactSource source, SceneObject& ground, float distance) override;
  void OnDetectGameBounds(ContactSource source, float distance) override;
  void OnDetectCharacterPart(ContactSource source, Character::CharacterPart& part, float distance) override;
  void OnDetectWeaponPart(ContactSource source, WeaponPart& part, float distance) override;
  void OnDetectProjectile(ContactSource source, BaseProjectile& other, float distance) override;
  void OnDetectTowerPart(ContactSource source, Towers::TowerPart& part, float distance) override;
  void OnDetectGroundDefence(ContactSource source, Part::GroundDefencePart& part, float distance) override;

 private:
  bool IsTeleported() const;
  void Pass(const SceneObject& other);
};

bool ScarabProjectileContactsDetector::IsTeleported() const {
  // A projectile of another type gives null here and counts as not teleported.
  const auto* bomb = As<ScarabBombProjectile>();
  return bomb && bomb->IsTeleportedByPortal;
}

// Rolling over the ground is normal for a bomb that was not teleported, so the contact is dropped.
void ScarabProjectileContactsDetector::OnDetectGround(ContactSource source, SceneObject& ground, float distance) {
  if (IsTeleported()) ProjectileContactsDetector::OnDetectGround(source, ground, distance);
}

void ScarabProjectileContactsDetector::OnDetectGameBounds(ContactSource source, float distance) {
  if (IsTeleported()) ProjectileContactsDetector::OnDetectGameBounds(source, distance);
}

// Another enemy on the way, as a tomb, would keep the scarab out of view. But a scarab must go on touching what it
// pushes.
void ScarabProjectileContactsDetector::Pass(const SceneObject& other) {
  Ref<EnemyWeaponController> unit = other.GetAbove<EnemyWeaponController>();
  // An object that belongs to no enemy unit is left as it is, and so is another scarab.
  if (!unit || dynamic_cast<Weapon::EnemyGroundScarab*>(unit->weapon.Get())) return;
  // Collision is switched off for every collider on the touched object itself, so one touch is
  // enough for all its shapes.
  for (const Ref<Collider>& shape : other.GetAll<Collider>()) relatedProjectile->physicCollider->Ignore(*shape);
}

void ScarabProjectileContactsDetector::OnDetectCharacterPart(ContactSource source, Character::CharacterPart& part,
                                                             float distance) {
  // Three cases: a teleported bomb detonates and the contact is handled as usual; a splash from a
  // normal bomb is handled without detonating again; a direct touch of a normal bomb ends in Pass
  // and does no damage.
  if (IsTeleported())
    Detonate();
  else if (source != ContactSource::Splash)
    return Pass(part.object);
  ProjectileContactsDetector::OnDetectCharacterPart(source, part, distance);
}

void ScarabProjectileContactsDetector::OnDetectWeaponPart(ContactSource source, WeaponPart& part, float distance) {
  if (IsTeleported())
    Detonate();
  else if (source != ContactSource::Splash)
    return Pass(part.object);
  ProjectileContactsDetector::OnDetectWeaponPart(source, part, distance);
}

void ScarabProjectileContactsDetector::OnDetectProjectile(ContactSource source, BaseProjectile& other, float distance) {
  // Touching another projectile has no effect, even after a teleport; only the splash acts on it.
  if (source == ContactSource::Splash) ProjectileContactsDetector::OnDetectProjectile(source, other, distance);
}

void ScarabProjectileContactsDetector::OnDetectTowerPart(ContactSource source, Towers::TowerPart& part,
                                                         float distance) {
  // Splash reports arrive here as well, so Detonate has to bear being called more than once.
  Detonate();
  // A direct touch stops at the detonation, so the tower does not go through the base handling for
  // both the touch and the splash.
  if (source == ContactSource::Splash) ProjectileContactsDetector::OnDetectTowerPart(source, part, distance);
}

void ScarabProjectileContactsDetector::OnDetectGroundDefence(ContactSource source, Part::GroundDefencePart& part,
                                                             float distance) {
  // Unlike the tower, a ground defence gets the base handling for a direct touch too.
  Detonate();
  ProjectileContactsDetector::OnDetectGroundDefence(source, part, distance);
}

}  // namespace Logic::Projectile
