/*
 * Each shot throws out cases and sets the crew's attack animation going, and the start of a
 * recharge ends it.
 */
#include "game/characters/CharacterBase.h"
#include "game/enemies/framework/SimpleWeaponGeneric.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/physics/Body.h"

namespace Logic::Weapon {

// A quick-firing gun that scatters its empty cases, while its crew shakes with the salvo.
class EnemyFlak : public SimpleWeaponGeneric {
 public:
  Ref<ParticleSystem> bulletShell;
  Ref<WeaponPart> mainPart;
  FIELDS(EnemyFlak, SimpleWeaponGeneric, bulletShell, mainPart)

  void SpawnWeapon() override;
  void OnProjectileShooted(UniversalWeaponBase&, Ref<Projectile::BaseProjectile>, ProjectileType) override;
  void OnWeaponRechargeStarted(UniversalWeaponBase&, float, bool) override { SetCrewAttacking(false); }

 private:
  void SetCrewAttacking(bool isAttack);
};

void EnemyFlak::SpawnWeapon() {
  SimpleWeaponGeneric::SpawnWeapon();
  // This follows the base spawn, so that the main part ends up kinematic whatever the base has
  // set; recoil and hits then can't push it.
  mainPart->GetRigidbody()->SetKind(BodyKind::Kinematic);
}

void EnemyFlak::OnProjectileShooted(UniversalWeaponBase&, Ref<Projectile::BaseProjectile>, ProjectileType) {
  bulletShell->Play();
  // Repeated for each shot of a salvo, this just sets the same flag again.
  SetCrewAttacking(true);
}

void EnemyFlak::SetCrewAttacking(bool isAttack) {
  for (const auto& man : weaponCharacters) man->SetAnimatorBoolParam("IsAttack", isAttack);
}

}  // namespace Logic::Weapon
