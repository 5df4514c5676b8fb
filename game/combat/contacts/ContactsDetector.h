#pragma once
#include "game/combat/contacts/ContactTargets.h"
#include "runtime/object/Component.h"
#include "runtime/object/Event.h"

enum class ContactSource : int;
class ICanBeExploded;

// Every source of damage has one. It finds what is touched, or lies within the reach of a splash, and calls the handler
// for that kind of thing; a derived detector decides what then happens. The distance is -1 for what was touched.
class ContactsDetector : public Component {
  FIELDS(ContactsDetector, Component)

 public:
  using ObjectDetectedEventHandler = Event<ContactSource, SceneObject&, float>;
  using ObjectDetectedHandler = std::function<void(ContactSource, Collider&, float distanceToObject)>;
  using CustomObjectsInRadiusDetecttorHandler =
      std::function<void(Vector2 position, float radius, int layerMask, ObjectDetectedHandler onObjectDetected)>;

  static constexpr const char* Tag_TowerShield = "TowerShieldSkill";
  static constexpr const char* Tag_Shield = "Shield";
  static constexpr const char* Tag_CharacterPart = "CharacterPart";

  // Before and after the handler, for all but projectiles.
  ObjectDetectedEventHandler ObjectDetecting, ObjectDetected;
  // When set, it searches for a splash instead; only it is given the layers.
  CustomObjectsInRadiusDetecttorHandler CustomObjectsInRadiusDetector;

  // All solid things around itself, dealt with over the next frames. Their distances are those from the position.
  virtual void DetectObjectsInRadius(Vector2 position, float radius, int layerMask);
  // The same for the solid things that a collider covers.
  virtual void DetectObjectsByColliders(Collider& collider, int layerMask, int maxAmountContacts);
  // A splash reaches the higher ones first: things, then people, then shields.
  static int GetOverlapDamagePriority(Ref<Collider> collider);

  void OnContactEnter(const Contact& contact) override;
  void OnContactExit(const Contact& contact) override;
  void OnTriggerEnter(Collider& other) override;
  void OnTriggerExit(Collider& other) override;

 protected:
  // Every contact comes this way, and goes on by the tag of its object.
  virtual void OnColliderDetected(ContactSource source, Collider& collider, float distance);
  virtual void OnObjectDetected(ContactSource source, SceneObject& contactObject, float distance);
  virtual void OnObjectContactLost(ContactSource source, Collider& collider);

  virtual void OnDetectWeaponPart(ContactSource, WeaponPart&, float) {}
  virtual void OnDetectProjectile(ContactSource, Logic::Projectile::BaseProjectile&, float) {}
  virtual void OnDetectSawTeeth(ContactSource, Logic::Projectile::SawProjectileTeeth&, float) {}
  virtual void OnDetectAllyProjectile(ContactSource, Logic::Towers::Weapon::AllyProjectile&, float) {}
  virtual void OnDetectCharacterPart(ContactSource, Logic::Character::CharacterPart&, float) {}
  virtual void OnDetectTowerPart(ContactSource, Logic::Towers::TowerPart&, float) {}
  virtual void OnDetectTowerWeapon(ContactSource, Logic::Towers::TowerWeaponPart&, float) {}
  virtual void OnDetectShield(ContactSource, Logic::Shield::ShieldBase&, float) {}
  virtual void OnDetectFlyBonus(ContactSource, Logic::Additional::BaseBonus&, float) {}
  virtual void OnDetectWaveSkill(ContactSource, Logic::Skills::WaveSkill&, float) {}
  virtual void OnDetectDestroyedWeaponPart(ContactSource, WeaponDebrisParticle&, float) {}
  virtual void OnDetectDestroyedGroundDefence(ContactSource, WeaponDebrisParticle&, float) {}
  virtual void OnDetectDestroyedProjectilePart(ContactSource, Logic::Projectile::ProjectileDebrisParticle&, float) {}
  virtual void OnDetectObstaclePart(ContactSource, Logic::Additional::Obstacle::ObstaclePart&, float) {}
  virtual void OnDetectGroundDefence(ContactSource, Logic::Part::GroundDefencePart&, float) {}
  virtual void OnDetectPlatform(ContactSource, SceneObject&, float) {}
  virtual void OnDetectGround(ContactSource, SceneObject&, float) {}
  virtual void OnDetectGameBounds(ContactSource, float) {}
  virtual void OnDetectTowerShieldSkill(ContactSource, SceneObject&, float) {}
  virtual void OnDetectSantaPresent(ContactSource, Logic::Additional::SantaPresent&, float) {}
  virtual void OnDetectExplosive(ContactSource, Logic::Additional::Explosive&, float) {}
  virtual void OnDetectPlayerPet(ContactSource, PetWeaponGeneric&, float) {}
  virtual void OnDetectTankModeObstaclePart(ContactSource, TankModeObstaclePart&, float) {}
  virtual void OnDetectTankTrap(ContactSource, TankModeTrapBase&, float) {}
  virtual void OnDetectTankModeObstacleDestroyedPart(ContactSource, TankModeObstacleDestroyedPart&, float) {}
  virtual void OnDetectTankModeTrapDestroyedPart(ContactSource, TankModeTrapDestroyedPart&, float) {}
  virtual void OnObjectWhatCanBeExploded(ContactSource, ICanBeExploded&, float) {}  // whatever its tag
  virtual void OnLostContactWeaponPart(ContactSource, WeaponPart&) {}

 private:
  struct Kinds;
  Routine HandOverArea(Vector2 position, float radius);
  Routine HandOverCovered(std::vector<Ref<Collider>> found, int budget);
};
