#include "game/enemies/units/machines/EnemyIslandMortar2.h"

#include "game/characters/CharacterBase.h"
#include "game/characters/operators/IslandMortar2Character.h"
#include "game/combat/controller/WeaponController.h"
#include "game/combat/part/WeaponPart.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/level/LevelProjectileControll.h"
#include "runtime/animation/Animator.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/joints/SliderJoint.h"

namespace Logic::Weapon {

void EnemyIslandMortar2::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                          ::WeaponController& controller) {
  SimpleWeaponGeneric::InitializeWeapon(projectileControl, controller);
  for (const Ref<SliderJoint>& joint : recoilSpringMotor)
    springs.push_back({joint, joint->Get<WeaponPart>(), joint->motor});
}

void EnemyIslandMortar2::SpawnWeapon() {
  SimpleWeaponGeneric::SpawnWeapon();
  ReleaseSprings();
  for (const Ref<ParticleSystem>& smoke : smokeParticles) smoke->object.SetActive(false);
  weaponCharacters.front()->UpdateOldAnimatorController();
}

void EnemyIslandMortar2::OnProjectileShooted(UniversalWeaponBase&, Ref<Projectile::BaseProjectile>, ProjectileType) {
  recoil.Stop();
  recoil = StartRoutine(RecoilProgress());
  weaponCharacters.front()->AnimatorController()->Trigger("hasShooted");
}

Routine EnemyIslandMortar2::RecoilProgress() {
  weaponParts.front()->GetRigidbody()->ApplyImpulse({0, recoilForce});
  for (const Ref<ParticleSystem>& smoke : smokeParticles) {
    smoke->object.SetActive(false);
    smoke->object.SetActive(true);
  }
  for (const Spring& spring : springs) spring.joint->motor = stopMotor2D;
  co_await Seconds(delayToResetSpring);
  ReleaseSprings();
}

void EnemyIslandMortar2::ReleaseSprings() {
  for (const Spring& spring : springs)
    if (!spring.part->IsFrozen()) spring.joint->motor = spring.initialMotor;
}

void EnemyIslandMortar2::OnPartFrozen(WeaponPart& part) {
  SimpleWeaponGeneric::OnPartFrozen(part);
  for (const Spring& spring : springs)
    if (spring.part.Get() == &part) spring.joint->motor = stopMotor2D;
}

void EnemyIslandMortar2::OnPartUnFrozen(WeaponPart& part) {
  SimpleWeaponGeneric::OnPartUnFrozen(part);
  for (const Spring& spring : springs)
    if (spring.part.Get() == &part) spring.joint->motor = spring.initialMotor;
}

void EnemyIslandMortar2::CharacterKilled(Character::CharacterBase& character) {
  SimpleWeaponGeneric::CharacterKilled(character);
  if (auto* loader = dynamic_cast<Character::IslandMortar2Character*>(&character))
    for (const Ref<WeaponPart>& part : loader->AnimDependencyParts()) part->PartDestroyed(false);
}

}  // namespace Logic::Weapon
