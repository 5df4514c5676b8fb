#pragma once
#include "game/abilities/skills/shields/ShieldBase.h"
#include "runtime/object/Event.h"

namespace Logic::Projectile {
class BaseProjectile;
class ProjectileRepeller;
}  // namespace Logic::Projectile

namespace Logic::Shield {

// A shield without a weapon, whose repeller may take over what becomes of a shot.
// Least form: meets shots by itself, without effect or sound, until its base routes contacts.
class ReflectionShield : public ShieldBase {
 public:
  GameSide side = GameSide::Player1;
  RangedVector2 reflectionVelocityScaler = 1.0f;
  FIELDS(ReflectionShield, ShieldBase, side, reflectionVelocityScaler)

  Event<Ref<Projectile::BaseProjectile>> Interacted;

  Ref<Projectile::ProjectileRepeller> Repeller() const;
  RangedVector2 ReflectedVelocityScaler() const override { return reflectionVelocityScaler; }
  void Deactivate() override {}
  void ShieldReact() override {}
  void ProjectileReact(SceneObject& collision) override;
  virtual void ProjectileInteraction(Projectile::BaseProjectile& projectile);

  void OnCreated() override { gameSide = side; }
  void OnTriggerEnter(Collider& other) override;
};

}  // namespace Logic::Shield
