#include "game/enemies/units/island/EnemyFlak.h"

#include "game/characters/CharacterBase.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/physics/Body.h"

namespace Logic::Weapon {

void EnemyFlak::SpawnWeapon() {
  SimpleWeaponGeneric::SpawnWeapon();
  mainPart->GetRigidbody()->SetKind(BodyKind::Kinematic);
}

void EnemyFlak::OnProjectileShooted(UniversalWeaponBase&, Ref<Projectile::BaseProjectile>, ProjectileType) {
  bulletShell->Play();
  SetCrewAttacking(true);
}

void EnemyFlak::SetCrewAttacking(bool isAttack) {
  for (const auto& man : weaponCharacters) man->SetAnimatorBoolParam("IsAttack", isAttack);
}

}  // namespace Logic::Weapon
