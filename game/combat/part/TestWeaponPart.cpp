#include "game/combat/part/TestWeaponPart.h"

#include "game/combat/debris/WeaponDebris.h"
#include "game/combat/part/PartReactions.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"

void TestWeaponPart::OnStart() {
  if (destroyedPart) destroyedPart->InitPart(GetSpriteRenderer() ? spriteRenderer->order : 0, partMaterial, nullptr);
  currentComponentHelth = componentHealth;
}

void TestWeaponPart::OnTriggerEnter(Collider& other) {
  if (!IsDestroyed()) PartReactions::OnEntered(*this, other);
}

void TestWeaponPart::ProjectileReact(Logic::Projectile::BaseProjectile& projectile) {
  if (projectile.Side() == GameSide::AI) return;
  float force = projectile.GetProjectileDefaultDamage();
  if (PartReactions::IsKindOf(projectile, {"BallistaHarpoonPierce"})) projectile.ProjectileCatapultReaction(*this);
  reactTween = CallAfter(0.01f, Clock::Real, this, [this, force, shot = Ref(projectile)] {
    if (!shot || (shot->IsReflected() && shot->GetReflectedFrom() == GameSide::AI)) return;
    bool isMortar = shot->GetIsMortarProjectile();
    shot->ProjectileCatapultReaction(*this);
    PartHit(shot.Get(), force, false, isMortar);
  });
}

void TestWeaponPart::PartHit(IDamageSource*, float hitForce, bool, bool) {
  if (IsDestroyed() || (GetSpriteRenderer() && !spriteRenderer->IsSeen())) return;
  currentComponentHelth -= std::fabs(hitForce);
  if (currentComponentHelth <= 0) PartDestroyed(false);
}

void TestWeaponPart::PartDestroyed(bool allInactive) {
  SetIsDestroyed(true);
  CheckStuckedProjectiles();
  ActivateDestroyedPart(allInactive);
}

bool TestWeaponPart::CheckWeaponDestructionStatus(int& id) const {
  id = -1;
  return false;
}
