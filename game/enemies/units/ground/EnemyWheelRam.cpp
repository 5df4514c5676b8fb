#include "game/enemies/units/ground/EnemyWheelRam.h"

#include "game/level/objects/Explosive.h"
#include "runtime/physics/Body.h"

namespace Logic::Weapon::Ram {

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
