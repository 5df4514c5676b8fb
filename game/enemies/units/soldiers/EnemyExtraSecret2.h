#pragma once
#include "game/combat/part/WeaponPart.h"
#include "game/enemies/units/soldiers/EnemyExtraSecret1.h"
#include "runtime/physics/Body.h"

namespace Logic::Weapon {

// The gold runner with a barrow, which goes wherever he does.
class EnemyExtraSecret2 : public EnemyExtraSecret1 {
 public:
  std::vector<Ref<WeaponPart>> cartParts;
  FIELDS(EnemyExtraSecret2, EnemyExtraSecret1, cartParts)

  void SpawnWeapon() override {
    EnemyExtraSecret1::SpawnWeapon();
    for (const Ref<WeaponPart>& part : cartParts)
      if (part && part->GetRigidbody()) part->GetRigidbody()->SetKind(BodyKind::Kinematic);
  }
};

}  // namespace Logic::Weapon
