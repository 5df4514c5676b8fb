/*
 * Gives a target on the AI side its own health and break sequence, so it takes damage without a
 * weaponBase, which the base PartHit insists on. A collider that enters goes through
 * PartReactions, a shot reaches ProjectileReact, and a moment later PartHit subtracts its force.
 * At zero health the part is marked broken and swapped for its debris.
 */
#include "game/combat/debris/WeaponDebris.h"
#include "game/combat/part/PartReactions.h"
#include "game/combat/part/WeaponPart.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/time/Tween.h"

// A target that needs no unit, for trying out weapons.
class TestWeaponPart : public WeaponPart {
  FIELDS(TestWeaponPart, WeaponPart)

 public:
  GameSide GetWeaponSide() const override { return GameSide::AI; }
  void ProjectileReact(Logic::Projectile::BaseProjectile& projectile) override;
  void DebrisReact(SceneObject& /*debris*/, float /*hitForce*/) override {}
  void PartHit(IDamageSource* source, float hitForce, bool isPenetrateArmor, bool isMortarProjectile) override;
  void PartDestroyed(bool allInactive) override;
  bool CheckWeaponDestructionStatus(int& id) const override;
  int GetWeaponUpgrade() const override { return 0; }

  void OnStart() override;
  void OnTriggerEnter(Collider& other) override;

 private:
  Tween reactTween;
};

void TestWeaponPart::OnStart() {
  if (destroyedPart) destroyedPart->InitPart(GetSpriteRenderer() ? spriteRenderer->order : 0, partMaterial, nullptr);
  currentComponentHelth = componentHealth;
}

void TestWeaponPart::OnTriggerEnter(Collider& other) {
  if (!IsDestroyed()) PartReactions::OnEntered(*this, other);
}

void TestWeaponPart::ProjectileReact(Logic::Projectile::BaseProjectile& projectile) {
  if (projectile.Side() == GameSide::AI) return;
  // Read now, because the shot may have changed or gone by the time the delayed call runs.
  float force = projectile.GetProjectileDefaultDamage();
  if (PartReactions::IsKindOf(projectile, {"BallistaHarpoonPierce"})) projectile.ProjectileCatapultReaction(*this);
  reactTween = CallAfter(0.01f, Clock::Real, this, [this, force, shot = Ref(projectile)] {
    // Within the delay the shot can vanish, or be reflected by the AI side, and then it no longer
    // counts as a hit.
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
  // Must come first: ActivateDestroyedPart returns at once for a part that is not marked broken.
  SetIsDestroyed(true);
  CheckStuckedProjectiles();
  ActivateDestroyedPart(allInactive);
}

bool TestWeaponPart::CheckWeaponDestructionStatus(int& id) const {
  id = -1;
  return false;
}
