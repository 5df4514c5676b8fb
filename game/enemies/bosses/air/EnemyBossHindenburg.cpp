/*
 * Flies an armoured airship through its phases. It cruises on the flight grid while its envelope
 * takes the hits; when the envelope is worn out, the parts beneath can be reached. Once all its
 * modules are destroyed it leaves the grid and dives, and either a touch or the end of the dive
 * sets off its explosive. Every end goes through WeaponDestroyed, which stops both kinds of
 * movement and lets the balloon loose. Grid flight and dive exclude each other, and frost on an
 * engine halts whichever is under way.
 */
#include "game/enemies/bosses/air/EnemyBossHindenburg.h"

#include "game/combat/controller/WeaponController.h"
#include "game/combat/debris/WeaponDebris.h"
#include "game/combat/debris/WeaponDebrisParticle.h"
#include "game/combat/part/WeaponPart.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/enemies/bosses/BossEnd.h"
#include "game/enemies/bosses/BossMusic.h"
#include "game/enemies/bosses/CollisionDetect.h"
#include "game/enemies/modules/mortars/UniversalWeaponMortarCover.h"
#include "game/enemies/modules/pathfind/FlyOnGridController.h"
#include "game/level/objects/Explosive.h"
#include "game/meta/progression/AchievementType.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Weapon {

void EnemyBossHindenburg::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                           ::WeaponController& controller) {
  FlyWeaponGeneric::InitializeWeapon(projectileControl, controller);
  collisionDetectors = GetAllBelow<CollisionDetect>(Inactive::Include);
  bossExplosive->InitExplosive(nullptr, ::GameSide::AI);
}

void EnemyBossHindenburg::SpawnWeapon() {
  FlyWeaponGeneric::SpawnWeapon();
  for (const auto& mortar : GetAllBelow<UniversalWeapon::UniversalWeaponMortarCover>(Inactive::Include))
    mortar->cannonCover->GetRigidbody()->SetKind(BodyKind::Dynamic);
  SetCovered(true);
  plates.Restore();
  bossExplosive->ResetExplosion();
  // Takes back the negative gravity that ReleaseBalloon gave this piece in an earlier life.
  if (Ref<Body> balloon = LooseBalloon()) balloon->SetGravityScale(3.5f);
}

void EnemyBossHindenburg::SetCovered(bool isCovered) {
  for (const Ref<WeaponPart>& part : underArmourParts) {
    part->isInvulnerability = isCovered;
    // Without colliders the covered parts cannot catch hits meant for the envelope.
    part->Get<Collider>()->SetEnabled(!isCovered);
  }
}

void EnemyBossHindenburg::StartFlying(Vector3, float) {
  if (WeaponController()->isImprisonedInBubble) return;
  const auto& cells = Pathfind::PathFindFlyGrid::instance->GetGridForEnemy()->indexesGrid;
  flyOnGridController->EnableFly();
  // Starts from the last column and row: a grid of 12 by 6 gives cell 11, 5. The position passed
  // in is not used.
  flyOnGridController->StartFlying(cells.width - 1, cells.height - 1);
  PlayFlyingSound();
}

void EnemyBossHindenburg::OnPartHit(WeaponPart& part, float hitForce) {
  part.SetCurrentHealth(part.GetHealth() - hitForce);
  plates.WearTo(armourParts, part.GetHealth(), part.GetMaxHealthWithMultiplier());
  // An inactive envelope has already been opened, so further hits do not uncover the parts again.
  if (part.GetHealth() > 0 || !part.object.IsActive()) return;
  part.object.SetActive(false);
  SetInvulnerabilityToParts(false);
  SetCovered(false);
}

void EnemyBossHindenburg::OnPartFrozen(WeaponPart&, float duration) {
  // Frost on the envelope is passed to the parts inside, since they cannot be hit themselves.
  for (const Ref<WeaponPart>& part : underArmourParts) part->SetFrozen(duration, true, true, true);
}

void EnemyBossHindenburg::OnPartFrozen(WeaponPart& part) {
  FlyWeaponGeneric::OnPartFrozen(part);
  if (!IsEngineFrozen()) return;
  // Both movements are paused without asking which one is in use; OnPartUnFrozen chooses when
  // resuming.
  flyOnGridController->PauseFlying();
  ramMovingTween.Pause();
  StopFlyingSound();
}

void EnemyBossHindenburg::OnPartUnFrozen(WeaponPart& part) {
  FlyWeaponGeneric::OnPartUnFrozen(part);
  // With two engines frozen, the first to thaw changes nothing; the airship moves on when the last
  // one does.
  if (IsEngineFrozen() || isDestroyed || !object.IsActive()) return;
  // A dive that has begun is resumed; otherwise the grid flight goes on.
  ramMovingTween ? ramMovingTween.Play() : flyOnGridController->UnPauseFlying();
  PlayFlyingSound();
}

bool EnemyBossHindenburg::IsEngineFrozen() const {
  return std::ranges::any_of(engineParts, [](const auto& part) { return part->IsFrozen(); });
}

void EnemyBossHindenburg::OnFrame() {
  FlyWeaponGeneric::OnFrame();
  if (isDestroyed) return;
  // An airship without modules does not count as disarmed. The IsMoving test also holds the dive
  // back while the grid flight is not moving.
  if (!listOfWeapons.empty() && CheckAllWeaponsDestroyed() && flyOnGridController->IsMoving()) StartRam();
  CheckTowerRam();
}

void EnemyBossHindenburg::StartRam() {
  StopFlyOnFrid();
  Vector3 target{InfoGameplayController::instance->HorizontalExtendLeft(), -10, 0};
  // Reaching the target detonates the airship even if no detector has touched anything.
  ramMovingTween = MoveTo(transform, target, ramDuration).Ease(Ease::Linear).Owner(this).OnEnd([this] {
    DetonateExplosiveItself(true);
  });
}

void EnemyBossHindenburg::CheckTowerRam() {
  if (BossEnd::HasTouchedPlayer(collisionDetectors)) DetonateExplosiveItself(true);
}

void EnemyBossHindenburg::DetonateExplosiveItself(bool towerTouched) {
  // The ram damage is looked up for upgrade 0, whatever the airship's own upgrade is.
  bossExplosive->Explode(towerTouched, WeaponDataLoader::instance->GetRamDamage(CatapultName(), 0), -1);
  WeaponDestroyed();
}

void EnemyBossHindenburg::WeaponDestroyed() {
  // The dive's end and a touch can both lead here, but the kill must be counted once.
  if (isDestroyed) return;
  flyOnGridController->StopFly();
  FlyWeaponGeneric::WeaponDestroyed();
  weaponParts.front()->PartDestroyed(false);
  SoundsManager::PlaySound("EnemyBossHindenburgDestroy");
  CallAfter(0.1f, Clock::Real, this, [this] { ReleaseBalloon(); });
  BossEnd::CountKill(*this, AchievementType::BossHindenburgKill);
  // A dive left running would detonate the airship again at its end.
  ramMovingTween.Kill();
  BossMusic::Stop();
}

Ref<Body> EnemyBossHindenburg::LooseBalloon() const {
  const auto& pieces = weaponParts.front()->destroyedPart->particleList;
  // Null when the balloon's wreck has no pieces or an empty first entry; both callers test for it.
  return pieces.empty() || !pieces.front() ? nullptr : pieces.front()->Get<Body>();
}

void EnemyBossHindenburg::ReleaseBalloon() {
  Ref<Body> balloon = LooseBalloon();
  if (!balloon) return;
  // Negative gravity makes the balloon rise, while the two impulses push it aside and spin it.
  balloon->SetGravityScale(-0.5f);
  balloon->ApplyImpulse(explodingBalloonForce);
  balloon->ApplySpinImpulse(explodingBalloonForceAngle);
}

void EnemyBossHindenburg::OnDestroyed() {
  // The controller may already be gone when the objects are torn down.
  if (flyOnGridController) flyOnGridController->StopFly();
}

}  // namespace Logic::Weapon
