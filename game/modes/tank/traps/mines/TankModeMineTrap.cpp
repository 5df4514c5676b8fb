#include "game/modes/tank/traps/mines/TankModeMineTrap.h"

#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/util/CoroutineExtensions.h"
#include "game/core/util/Logger.h"
#include "game/level/props/BuildArcCollider.h"
#include "game/meta/progression/AchievementManager.h"
#include "game/modes/tank/traps/TankModeTrapContactsDetector.h"
#include "runtime/object/Search.h"
#include "runtime/physics/Effectors.h"
#include "runtime/physics/Physics.h"
#include "runtime/physics/colliders/PolygonCollider.h"

void TankModeMineTrap::OnCreated() {
  TankModeGroundTrap::OnCreated();
  effector = GetBelow<Effector>(Inactive::Include);
  if (effector) effector->object.SetActive(false);
  BuildDamageSector();
}

void TankModeMineTrap::BuildDamageSector() {
  Ref<BuildArcCollider> builder = damageZoneCollider->Get<BuildArcCollider>();
  if (!builder) return Dev::Logger::LogError("Arc builder not found", object);
  // Signed, or the least lean to the right would read as nearly a full turn, and point the sector into the ground.
  float centre = 90 + 0.5f * DeltaAngle(0, transform.Angle()), half = CurrentModel()->damageSectorAngle / 2;
  builder->BuildArc(c_DamageArcSegments, CurrentModel()->damageSectorRadius, {centre - half, centre + half});
}

void TankModeMineTrap::OnDetectWeaponPart(ContactSource source, WeaponPart& part, float distance) {
  TankModeGroundTrap::OnDetectWeaponPart(source, part, distance);
  if (source != ContactSource::Splash) {
    if (part.GetWeaponSide() != GameSide::AI || CurrentModel()->hasEnemyActivate) Detonate();
  } else if (!std::ranges::count(hurtParts, Ref<WeaponPart>(part))) {
    hurtParts.push_back(part);
    part.PartHit(this, CurrentModel()->detonateDamage, false, false);
  }
}

void TankModeMineTrap::OnDetectProjectile(ContactSource source, Logic::Projectile::BaseProjectile& projectile, float) {
  if (source == ContactSource::Splash) projectile.ReturnToPool();
}

void TankModeMineTrap::Detonate() {
  if (std::exchange(isDetonated, true)) return;
  SoundsManager::PlaySound(detonateSfx);
  if (explosionFx)
    explosionFx->BuilderAutoReturned(3)
        .WithPosition(transform.Position())
        .WithRotation(Quaternion::Turn(transform.Angle()))
        .GetOrCreate();
  contactsDetector->DetectObjectsByColliders(*damageZoneCollider, PhysicsFilter().layers, 20);
  if (effector) effector->object.SetActive(true);
  InvokeDelayed(this, 0.1f, [this] {
    OnTrapDestroyed();
    object.SetActive(false);
  });
  Logic::Global::AchievementManager::Instance().AchievementProgress(AchievementType::TM_GroundMineKill,
                                                                    AchievementRegion::AllGame, 1);
}

void TankModeMineTrap::OnTrapDestroyed() {
  TankModeGroundTrap::OnTrapDestroyed();
  Detonate();
}
