/*
 * Sets off a mine when it is touched and hurts what is in a sector above it. The sector is built
 * on creation as an arc collider. A touch leads to Detonate, which searches that collider; the
 * finds are handled in the same detection methods with Splash as their source, where parts are
 * hurt and projectiles removed. After 0.1 s the trap is destroyed and its object goes inactive.
 * Destroying the trap by other means sets it off too.
 */
#include "game/combat/contacts/ContactSource.h"
#include "game/combat/damage/CustomTag.h"
#include "game/combat/damage/IDamageSource.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/util/CoroutineExtensions.h"
#include "game/core/util/Logger.h"
#include "game/level/props/BuildArcCollider.h"
#include "game/meta/progression/AchievementManager.h"
#include "game/meta/progression/AchievementType.h"
#include "game/modes/tank/traps/TankModeGroundTrap.h"
#include "game/modes/tank/traps/TankModeTrapContactsDetector.h"
#include "runtime/object/Search.h"
#include "runtime/physics/Effectors.h"
#include "runtime/physics/Physics.h"
#include "runtime/physics/colliders/PolygonCollider.h"

class Effector;

class TankModeMineTrapModel : public TankModeTrapModel {
 public:
  float detonateDamage = 0;
  float damageSectorRadius = 4;
  // The whole width in degrees, half of it on each side of the centre.
  float damageSectorAngle = 45;
  FIELDS(TankModeMineTrapModel, TankModeTrapModel, detonateDamage, damageSectorRadius, damageSectorAngle)
};

// Goes off at a touch, and hurts every part in a sector above it.
class TankModeMineTrap : public TankModeGroundTrap, public IDamageSource, public IDamageSourceTag {
 public:
  Ref<PolygonCollider> damageZoneCollider;  // beside a BuildArcCollider
  PlaySoundSettings detonateSfx;
  Ref<EffectData> explosionFx;
  FIELDS(TankModeMineTrap, TankModeGroundTrap, damageZoneCollider, detonateSfx, explosionFx)

  void BuildDamageSector();
  void Detonate();
  void OnTrapDestroyed() override;

  Ref<TankModeMineTrapModel> CurrentModel() const { return dynamic_cast<TankModeMineTrapModel*>(BasicModel().Get()); }
  Logic::Additional::CustomTagging::CustomTag& Tags() override { return tags; }

  void OnCreated() override;

 protected:
  void OnDetectWeaponPart(ContactSource source, WeaponPart& part, float distance) override;
  void OnDetectProjectile(ContactSource source, Logic::Projectile::BaseProjectile& projectile, float distance) override;

 private:
  static constexpr int c_DamageArcSegments = 10;

  bool isDetonated = false;
  Ref<Effector> effector;
  std::vector<Ref<WeaponPart>> hurtParts;  // one with two colliders is found twice
  Logic::Additional::CustomTagging::CustomTag tags{{"GroundTrap", "Explosive"}};
};

void TankModeMineTrap::OnCreated() {
  TankModeGroundTrap::OnCreated();
  effector = GetBelow<Effector>(Inactive::Include);
  // Kept off until Detonate, so that the mine pushes nothing while it waits.
  if (effector) effector->object.SetActive(false);
  BuildDamageSector();
}

void TankModeMineTrap::BuildDamageSector() {
  Ref<BuildArcCollider> builder = damageZoneCollider->Get<BuildArcCollider>();
  if (!builder) return Dev::Logger::LogError("Arc builder not found", object);
  // Signed, or the least lean to the right would read as nearly a full turn, and point the sector into the ground.
  float centre = 90 + 0.5f * DeltaAngle(0, transform.Angle()), half = CurrentModel()->damageSectorAngle / 2;
  // An upright mine with 45 degrees gets an arc from 67.5 to 112.5, centred straight up. At an
  // angle of 350 the signed lean is -10, so the centre is 85 and the arc runs from 62.5 to 107.5;
  // unsigned, the centre would be 265.
  builder->BuildArc(c_DamageArcSegments, CurrentModel()->damageSectorRadius, {centre - half, centre + half});
}

void TankModeMineTrap::OnDetectWeaponPart(ContactSource source, WeaponPart& part, float distance) {
  TankModeGroundTrap::OnDetectWeaponPart(source, part, distance);
  // A touch asks for the side, a splash does not: once the mine goes off, parts of either side are
  // hurt.
  if (source != ContactSource::Splash) {
    if (part.GetWeaponSide() != GameSide::AI || CurrentModel()->hasEnemyActivate) Detonate();
  } else if (!std::ranges::count(hurtParts, Ref<WeaponPart>(part))) {
    // Remembered before the hit, so that a further report of the same part, even one during
    // PartHit, is ignored.
    hurtParts.push_back(part);
    part.PartHit(this, CurrentModel()->detonateDamage, false, false);
  }
}

void TankModeMineTrap::OnDetectProjectile(ContactSource source, Logic::Projectile::BaseProjectile& projectile, float) {
  // Shots caught in the blast go back to their pool; any other contact with a shot does nothing
  // here.
  if (source == ContactSource::Splash) projectile.ReturnToPool();
}

void TankModeMineTrap::Detonate() {
  // Set first, because the delayed OnTrapDestroyed calls Detonate again.
  if (std::exchange(isDetonated, true)) return;
  SoundsManager::PlaySound(detonateSfx);
  if (explosionFx)
    explosionFx->BuilderAutoReturned(3)
        .WithPosition(transform.Position())
        .WithRotation(Quaternion::Turn(transform.Angle()))
        .GetOrCreate();
  contactsDetector->DetectObjectsByColliders(*damageZoneCollider, PhysicsFilter().layers, 20);
  if (effector) effector->object.SetActive(true);
  // The delay gives the effector 0.1 s to push before the mine's object, and the effector with it,
  // is switched off.
  InvokeDelayed(this, 0.1f, [this] {
    OnTrapDestroyed();
    object.SetActive(false);
  });
  // Counted once for each mine, since isDetonated lets only the first call come this far.
  Logic::Global::AchievementManager::Instance().AchievementProgress(AchievementType::TM_GroundMineKill,
                                                                    AchievementRegion::AllGame, 1);
}

void TankModeMineTrap::OnTrapDestroyed() {
  TankModeGroundTrap::OnTrapDestroyed();
  Detonate();
}
