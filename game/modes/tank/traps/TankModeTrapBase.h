#pragma once
#include "game/combat/contacts/ContactTargets.h"
#include "game/combat/damage/IDamagedEntity.h"
#include "game/modes/tank/traps/TankModeTrapModel.h"
#include "runtime/object/Component.h"

enum class ContactSource : int;
class ITrapModule;
class TankModeTrapContactsDetector;
class TankModeTrapPart;

// A trap in the tank's way, which pays gold when it is broken and then lies there as debris. Its object has the tag
// "TankTrap", its debris "DestroyedTankTrapPart".
class TankModeTrapBase : public Component, public IDamagedEntity, public IHasMaterial {
 public:
  int killReward = 4;
  int upgrade = 0;
  std::vector<Ref<TankModeTrapModel>> models;  // one for each upgrade
  std::vector<Ref<TankModeTrapPart>> parts, destroyedParts;
  bool isOnDestroyDisableTraps = true;  // its modules end with it
  FIELDS(TankModeTrapBase, Component, killReward, upgrade, models, parts, destroyedParts, isOnDestroyDisableTraps)

  void SetUpgrade(int id);
  virtual void Initialize();
  void OnHitOutside(float damage) override;
  virtual void OnPlayerHit(WeaponPart& /*part*/, float damage) { TankModeTrapBase::OnHitOutside(damage); }
  // It breaks, once; its object stays.
  virtual void OnTrapDestroyed();

  Ref<TankModeTrapContactsDetector> ContactsDetector() const { return contactsDetector; }
  int Upgrade() const { return upgrade; }
  float Health() const override { return health; }
  bool IsDestroyed() const { return health <= 0; }
  Ref<TankModeTrapModel> BasicModel() const;
  WeaponPartMaterial Material() const override { return BasicModel()->material; }

  void OnCreated() override;
  void OnEnabled() override;
  void OnDisabled() override;

 protected:
  virtual void OnWeaponPartHitTrap(WeaponPart& part) = 0;
  virtual void OnDetectProjectile(ContactSource, Logic::Projectile::BaseProjectile&, float /*distance*/) {}
  virtual void OnDetectWeaponPart(ContactSource source, WeaponPart& part, float distance);
  virtual void OnDetectAnyCollider(ContactSource, Collider&, float /*distance*/) {}
  virtual void TryPlayDamageFx(Vector2 position);
  virtual void TryPlayDamageSFx() {}

  Ref<TankModeTrapContactsDetector> contactsDetector;
  std::vector<Ref<ITrapModule>> modules;
  float health = 0;
  bool isDestroyed = false;  // it has broken, which some do with health left

 private:
  void ShowDebris();
};
