/*
 * Runs a mortar that rides on motorised slider joints. Initialisation records every joint together
 * with its part and the motor it had at that time. A shot throws the first part upward, swaps the
 * joint motors for one with zero speed, and gives the old ones back after a delay. Frost uses the
 * same swap, so shots and frost write to the same motors; ReleaseSprings reconciles them by
 * leaving frozen springs held.
 */
#include "game/characters/CharacterBase.h"
#include "game/characters/operators/IslandMortar2Character.h"
#include "game/combat/controller/WeaponController.h"
#include "game/combat/part/WeaponPart.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/enemies/framework/SimpleWeaponGeneric.h"
#include "game/level/LevelProjectileControll.h"
#include "runtime/animation/Animator.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/joints/Joint.h"
#include "runtime/physics/joints/SliderJoint.h"

namespace Logic::Weapon {

// A mortar on springs. Each shot throws it up, and it hangs there for a moment.
class EnemyIslandMortar2 : public SimpleWeaponGeneric {
 public:
  float recoilForce = 5000;
  float delayToResetSpring = 1;
  std::vector<Ref<SliderJoint>> recoilSpringMotor;
  std::vector<Ref<ParticleSystem>> smokeParticles;
  FIELDS(EnemyIslandMortar2, SimpleWeaponGeneric, recoilForce, delayToResetSpring, recoilSpringMotor, smokeParticles)

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void OnPartFrozen(WeaponPart& part) override;
  void OnPartUnFrozen(WeaponPart& part) override;
  void CharacterKilled(Character::CharacterBase& character) override;
  void OnProjectileShooted(UniversalWeaponBase&, Ref<Projectile::BaseProjectile>, ProjectileType) override;

 private:
  struct Spring {
    Ref<SliderJoint> joint;
    Ref<WeaponPart> part;
    JointMotor initialMotor;
  };

  static constexpr JointMotor stopMotor2D{0, 20000};

  Routine RecoilProgress();
  void ReleaseSprings();

  std::vector<Spring> springs;
  RoutineHandle recoil;
};

void EnemyIslandMortar2::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                          ::WeaponController& controller) {
  SimpleWeaponGeneric::InitializeWeapon(projectileControl, controller);
  // The motors are copied here, before a shot or frost can overwrite them. The list only grows, so
  // a second call would record each spring twice. Every joint needs a WeaponPart on its own
  // object, since ReleaseSprings asks that part about frost.
  for (const Ref<SliderJoint>& joint : recoilSpringMotor)
    springs.push_back({joint, joint->Get<WeaponPart>(), joint->motor});
}

void EnemyIslandMortar2::SpawnWeapon() {
  SimpleWeaponGeneric::SpawnWeapon();
  // The last life may have ended with the springs held, and they would start this one stiff.
  ReleaseSprings();
  for (const Ref<ParticleSystem>& smoke : smokeParticles) smoke->object.SetActive(false);
  weaponCharacters.front()->UpdateOldAnimatorController();
}

void EnemyIslandMortar2::OnProjectileShooted(UniversalWeaponBase&, Ref<Projectile::BaseProjectile>, ProjectileType) {
  // The older recoil must not release the springs in the middle of the new one. With a delay of 1,
  // shots at 0 and 0.6 seconds release them at 1.6, not at 1.
  recoil.Stop();
  recoil = StartRoutine(RecoilProgress());
  weaponCharacters.front()->AnimatorController()->Trigger("hasShooted");
}

Routine EnemyIslandMortar2::RecoilProgress() {
  weaponParts.front()->GetRigidbody()->ApplyImpulse({0, recoilForce});
  for (const Ref<ParticleSystem>& smoke : smokeParticles) {
    // Smoke from the last shot may still be active, and activating it again would then change
    // nothing.
    smoke->object.SetActive(false);
    smoke->object.SetActive(true);
  }
  for (const Spring& spring : springs) spring.joint->motor = stopMotor2D;
  co_await Seconds(delayToResetSpring);
  ReleaseSprings();
}

void EnemyIslandMortar2::ReleaseSprings() {
  // A frozen spring is passed over here and gets its motor back in OnPartUnFrozen instead.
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
  // Only this kind of operator has parts that depend on his animation, and they break with him.
  // For another character the cast gives null and nothing more happens.
  if (auto* loader = dynamic_cast<Character::IslandMortar2Character*>(&character))
    for (const Ref<WeaponPart>& part : loader->AnimDependencyParts()) part->PartDestroyed(false);
}

}  // namespace Logic::Weapon
