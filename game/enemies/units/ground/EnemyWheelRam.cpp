#include "game/enemies/framework/BatteringRamBase.h"
#include "game/level/objects/Explosive.h"
#include "runtime/physics/Body.h"

namespace Logic::Weapon::Ram {

// The plain ram on wheels. A hit can't throw it far back.
class EnemyWheelRam : public BatteringRamBase {
  FIELDS(EnemyWheelRam, BatteringRamBase)

 public:
  void SpawnWeapon() override;
  void OnFrame() override;
};

void EnemyWheelRam::SpawnWeapon() {
  BatteringRamBase::SpawnWeapon();
  explosive->transform.SetLocalRotation({});
}

void EnemyWheelRam::OnFrame() {
  BatteringRamBase::OnFrame();
  Body& brake = *weaponParts.at(1)->GetRigidbody();
  if (brake.Velocity().x > 3) brake.SetVelocity(brake.Velocity() / 3);
}

}  // namespace Logic::Weapon::Ram
