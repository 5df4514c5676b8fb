#pragma once
#include "game/abilities/shields/ShieldBase.h"

namespace Logic::Projectile {
class ProjectileRepeller;
}

namespace Logic::Shield {

// A piece of shield that a skill puts up for a moment. It needs no weapon and no switching, and leaves a shot to the
// repeller beside it, if there is one.
class ReflectionShield : public ShieldBase {
 public:
  GameSide side = GameSide::Player1;
  RangedVector2 reflectionVelocityScaler{RangedFloat(1), RangedFloat(1)};
  FIELDS(ReflectionShield, ShieldBase, side, reflectionVelocityScaler)

  Event<Ref<Projectile::BaseProjectile>> Interacted;

  Ref<Projectile::ProjectileRepeller> Repeller() const;
  RangedVector2 ReflectedVelocityScaler() const override { return reflectionVelocityScaler; }
  void ProjectileInteraction(Projectile::BaseProjectile& projectile) override;

  void Activate(bool /*isPreview*/) override {}
  void ActivateForShop() override {}
  void Deactivate() override {}
  void ShieldReact() override {}

  void OnCreated() override { gameSide = side; }
};

}  // namespace Logic::Shield
