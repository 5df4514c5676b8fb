#pragma once
#include "game/combat/damage/CustomTag.h"
#include "game/combat/damage/IDamageSource.h"
#include "game/modes/tank/player/ramming/RamDamage.h"
#include "runtime/object/Component.h"

class Body;
class WeaponPart;

// Beside a part that hurts what it runs into: once at the contact, then at every step for which that lasts. The part
// pays for it, but never for more than the target had left.
class RamDamageHandler : public Component, public IDamageSource, public IDamageSourceTag {
 public:
  FIELDS(RamDamageHandler, Component)

  void SetDamageProvider(RamDamageIndexer provider);  // without one it does nothing
  std::optional<float> MovingSpeed() const { return cachedSpeed; }
  Logic::Additional::CustomTagging::CustomTag& Tags() override { return tags; }

  void OnCreated() override;
  void OnEnabled() override { postFixedUpdate = StartRoutine(PushOn()); }
  void OnDisabled() override { postFixedUpdate.Stop(); }
  void OnPhysicsStep() override;
  void OnContactEnter(const Contact& contact) override;
  void OnContactExit(const Contact& contact) override;

 private:
  using Damage = TankModeDamageByContactSource;

  Routine PushOn();
  void HurtWhatStays();
  void Detect(Collider& other, ContactSource source, Vector2 place);
  void RamStickman(SceneObject& target, const Damage& damage);
  void RamPart(SceneObject& target, const Damage& damage);
  void RamObstacle(SceneObject& target, const Damage& damage, Vector2 place);
  void RamTrap(SceneObject& target, const Damage& damage);
  void HurtSelf(float amount, const Damage& damage);

  std::optional<RamDamageIndexer> damageProvider;
  Ref<Body> rigidbody;
  Ref<WeaponPart> weaponPart;
  std::optional<float> cachedSpeed;
  RoutineHandle postFixedUpdate;
  std::vector<Ref<Collider>> collisionStay;
  Logic::Additional::CustomTagging::CustomTag tags{{std::string("Ram"), std::string("Contact")}};
};

namespace RamDamageHandlerExtensions {
void Initialize(const std::vector<Ref<RamDamageHandler>>& handlers,
                const std::vector<TankModeDamageByTarget>& damageByTarget, int upgrade);
// Against parts and stickmen; all values rise evenly to the given ones at the last level.
std::vector<TankModeDamageByTarget> GetDefaultSettings(int upgradesCount, float defaultHitDamage,
                                                       float defaultStayDamage, float defaultSelfDamagePercent,
                                                       float defaultTargetDamagePercent);
}  // namespace RamDamageHandlerExtensions
