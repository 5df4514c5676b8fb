#pragma once
#include "game/combat/contacts/ContactSource.h"
#include "runtime/object/Component.h"

class WeaponDebrisParticle;
class WeaponPart;
namespace Logic::Character {
class CharacterPart;
}
namespace Logic::Projectile {
class BaseProjectile;
class ProjectileDebrisParticle;
}  // namespace Logic::Projectile
namespace Logic::Towers {
class TowerPart;
}

// Every source of damage has one. It finds what is touched, or lies within the reach of a splash, and calls the handler
// for that kind of thing; a derived detector decides what then happens. The distance is -1 for what was touched.
class ContactsDetector : public Component {
  FIELDS(ContactsDetector, Component)

 public:
  // All solid things around itself, dealt with over the next frames. Their distances are those from the position.
  void DetectObjectsInRadius(Vector2 position, float radius);

  void OnContactEnter(const Contact& contact) override;
  void OnContactExit(const Contact& contact) override;
  void OnTriggerEnter(Collider& other) override;
  void OnTriggerExit(Collider& other) override;

 protected:
  virtual void OnColliderDetected(ContactSource source, Collider& collider, float distance);

  virtual void OnDetectWeaponPart(ContactSource, WeaponPart&, float /*distance*/) {}
  virtual void OnDetectProjectile(ContactSource, Logic::Projectile::BaseProjectile&, float /*distance*/) {}
  virtual void OnDetectCharacterPart(ContactSource, Logic::Character::CharacterPart&, float /*distance*/) {}
  virtual void OnDetectTowerPart(ContactSource, Logic::Towers::TowerPart&, float /*distance*/) {}
  virtual void OnDetectDestroyedWeaponPart(ContactSource, WeaponDebrisParticle&, float /*distance*/) {}
  virtual void OnDetectDestroyedProjectilePart(ContactSource, Logic::Projectile::ProjectileDebrisParticle&,
                                               float /*distance*/) {}
  virtual void OnDetectPlatform(ContactSource, SceneObject&, float /*distance*/) {}
  virtual void OnDetectGround(ContactSource, SceneObject&, float /*distance*/) {}
  virtual void OnDetectGameBounds(ContactSource, SceneObject&, float /*distance*/) {}
  virtual void OnLostContactWeaponPart(ContactSource, WeaponPart&) {}
  virtual void OnObjectContactLost(ContactSource source, Collider& collider);

 private:
  struct Kinds;
  void OnObjectDetected(ContactSource source, SceneObject& contactObject, float distance);
  Routine HandOver(std::vector<Ref<Collider>> found, Vector2 position);
};
