#include "game/combat/contacts/ProjectileContactsDetector.h"

#include "game/characters/CharacterBase.h"
#include "game/characters/CharacterPart.h"
#include "game/combat/controller/WeaponController.h"
#include "game/combat/damage/DamageType.h"
#include "game/combat/effects/EffectManager.h"
#include "game/combat/part/WeaponPart.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/Tags.h"
#include "game/core/events/EventManager.h"
#include "game/core/scenes/InitController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/records/GameTaskType.h"
#include "game/data/tuning/GameConsts.h"
#include "game/level/props/ObjectDisabler.h"
#include "game/level/statistics/PlayerShotsStatisticUpdater.h"
#include "game/player/tower/TowerPart.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Projectile {

void ProjectileContactsDetector::Initialize(BaseProjectile& projectile) {
  relatedProjectile = projectile;
  damagesData = Get<ProjectileDamagesData>();
  ResetData();
}

void ProjectileContactsDetector::ResetData() {
  damagesData->ResetVariables();
  groundDetectedCount = 0;
  firstGroundSoundPlayed = false;
}

void ProjectileContactsDetector::DetectObjectsInRadius(Vector2 position) {
  ContactsDetector::DetectObjectsInRadius(position, damagesData->runtime.splashRadius);
}

float ProjectileContactsDetector::GetHitDamage() {
  float damage = relatedProjectile->GetProjectileDefaultDamage() * damagesData->HitDamageMultiplierRuntime();
  // The player's shots keep their speed in slow motion, and must not hurt more for it.
  bool isTooFast = relatedProjectile->Side() == GameSide::Player1 && InitController::instance->isSlowmotionActive;
  return isTooFast ? damage * Time::scale : damage;
}

float ProjectileContactsDetector::GetSplashDamage(float distance) const {
  float radius = damagesData->runtime.splashRadius, multiplier = damagesData->SplashDamageMultiplierRuntime();
  float least = radius * multiplier * GameConsts::minSpashDamagePercentFromMax / 100;
  return std::max((radius - distance) * multiplier, least);
}

bool ProjectileContactsDetector::IsHit(ContactSource source) const {
  return source == ContactSource::HitTrigger && damagesData->runtime.hasHitDamage;
}
bool ProjectileContactsDetector::IsSplash(ContactSource source) const {
  return source == ContactSource::Splash && damagesData->runtime.hasSplashDamage;
}

void ProjectileContactsDetector::RecordStatisticsHit() {
  if (auto token = relatedProjectile->StatisticsShotToken()) token->Hit();
}
void ProjectileContactsDetector::RecordStatisticsMiss(ContactSource source) {
  auto token = relatedProjectile->StatisticsShotToken();
  if (token && source != ContactSource::HitTrigger) token->Miss();
}

void ProjectileContactsDetector::OnDetectWeaponPart(ContactSource source, WeaponPart& part, float distance) {
  Ref<Weapon::WeaponGeneric> unit = part.WeaponBase();
  if (part.IsDestroyed || !unit) return;
  if (!unit->IsDestroyed()) RecordStatisticsHit();
  if (!damagesData->runtime.hasFriendlyFire && part.GetWeaponSide() == relatedProjectile->Side())
    return RecordStatisticsMiss(source);

  bool wasDestroyed = unit->IsDestroyed();
  if (IsHit(source) && !relatedProjectile->IsHittedInObject(part.object.Id())) HitWeaponPart(part);
  if (IsSplash(source))
    part.PartHit(relatedProjectile.Get(), GetSplashDamage(distance), damagesData->runtime.hasShieldPenetratingDamage,
                 false);

  if (!wasDestroyed && unit->IsDestroyed()) relatedProjectile->EnemyKilledByProjectile(unit->object.Id());
  relatedProjectile->HitInWeapon(unit->WeaponController()->object.Id(), false);
}

void ProjectileContactsDetector::HitWeaponPart(WeaponPart& part) {
  float damage = GetHitDamage();
  relatedProjectile->ProjectileCatapultReaction(part);
  part.PartHit(relatedProjectile.Get(), damage, damagesData->runtime.hasShieldPenetratingDamage, false);
  if (!part.WeaponBase()->IsDestroyed()) relatedProjectile->HitInObject(part.object.Id());
}

void ProjectileContactsDetector::OnDetectCharacterPart(ContactSource source, Character::CharacterPart& part,
                                                       float distance) {
  Ref<Character::CharacterBase> character = part.CharacterController();
  if (!character || character->IsKilled()) return;
  if (!damagesData->runtime.hasFriendlyFire && part.GetCharacterSide() == relatedProjectile->Side())
    return RecordStatisticsMiss(source);
  RecordStatisticsHit();

  // However many of his limbs it reaches: a touch hurts him once within a second, a splash only if nothing of this
  // projectile did before.
  int id = part.GetCharacterID();
  std::vector<int>& known = relatedProjectile->characterPartHitsID;
  Ref<Weapon::WeaponGeneric> unit = character->ParentWeapon();
  bool wasDestroyed = unit && unit->IsDestroyed();
  if (IsHit(source) && !relatedProjectile->IsHittedInObject(id))
    HitCharacterPart(part);
  else if (IsSplash(source) && !std::count(known.begin(), known.end(), id))
    part.CharacterHitOutside(
        {.hitForce = GetSplashDamage(distance), .damageType = DamageType::Splash, .source = relatedProjectile.Get()});
  else
    return;
  known.push_back(id);

  if (!unit) return;
  relatedProjectile->HitInWeapon(unit->object.Id(), false);
  if (!wasDestroyed && unit->IsDestroyed()) relatedProjectile->EnemyKilledByProjectile(unit->object.Id());
}

void ProjectileContactsDetector::HitCharacterPart(Character::CharacterPart& part) {
  Character::CharacterBase& character = *part.CharacterController();
  relatedProjectile->HitInObject(part.GetCharacterID());
  character.CharacterHit(
      {.hitForce = GetHitDamage(), .damageType = DamageType::Collision, .source = relatedProjectile.Get()});
  if (character.IsKilled() && part.GetCharacterSide() == GameSide::AI)
    EventManager::TriggerEvent(GameEventType::ON_TASK_PROGRESS, {{"task", GameTaskType::StickmanKill}, {"value", 1}});
}

void ProjectileContactsDetector::OnDetectTowerPart(ContactSource source, Towers::TowerPart& part, float distance) {
  if (part.IsDestroyed) return;
  if (!damagesData->runtime.hasFriendlyFire && relatedProjectile->Side() == GameSide::Player1) return;
  if (IsHit(source)) {
    relatedProjectile->relatedDisabler->EnableClearing(-1);
    EffectManager::PlayEffect(EffectManager::EffectsType::BulletCollision, transform.Position(), 2);
    EffectManager::PlayCameraShakeEffect(0.4f, 30, 0);
    SoundsManager::PlaySound("StoneSplash", {.maxAmountOnScene = 2});
    part.HitValueCheck(GetHitDamage(), damagesData->runtime.hasShieldPenetratingDamage);
    relatedProjectile->GetBody()->SetContinuous(true);
  }
  if (IsSplash(source)) part.HitValueCheck(GetSplashDamage(distance), damagesData->runtime.hasShieldPenetratingDamage);
}

void ProjectileContactsDetector::OnDetectProjectile(ContactSource source, BaseProjectile& other, float) {
  Global::PlayerShotsStatisticUpdater::TryRecordProjectilesHit(*relatedProjectile, other);
  if (source == ContactSource::Splash)
    other.ProjectileSplashDamageReact(*relatedProjectile);
  else
    other.CheckProjectileForDestruction(*relatedProjectile);
}

// It only bounces there.
void ProjectileContactsDetector::OnDetectPlatform(ContactSource source, SceneObject&, float) {
  if (source != ContactSource::HitCollision || relatedProjectile->PreviousFrameVelocity.Length() <= 10) return;
  EffectManager::PlayEffect(EffectManager::EffectsType::DirtSplashes, transform.Position(), 2);
}

void ProjectileContactsDetector::OnDetectGround(ContactSource source, SceneObject&, float) {
  groundDetectedCount++;
  if (source == ContactSource::Splash || !damagesData->runtime.hasHitDamage) return;
  if (!relatedProjectile->relatedDisabler->IsClearing()) {
    relatedProjectile->relatedDisabler->EnableClearing(-1);
    relatedProjectile->GetBody()->SetDrag(0.5f);
  }
  if (source != ContactSource::HitCollision) return;
  relatedProjectile->IsOnGround = true;
  if (relatedProjectile->PreviousFrameVelocity.Length() <= 3 || (firstGroundSoundPlayed && !IsLanding())) return;
  firstGroundSoundPlayed = true;
  EffectManager::PlayEffect(EffectManager::EffectsType::DirtSplashes, transform.Position(), 2);
  SoundsManager::PlaySound("StoneSplash", {.volume = 0.5f});
}

bool ProjectileContactsDetector::IsLanding() const {
  Vector2 back = -relatedProjectile->PreviousFrameVelocity;
  for (const Contact& contact : relatedProjectile->physicCollider->Contacts()) {
    if (!contact.other->object.HasTag(Tags::Ground)) continue;
    for (const ContactPoint& point : contact.points)
      if (std::fabs(DeltaAngle(back.Angle(), point.normal.Angle())) <= 70) return true;
  }
  return false;
}

void ProjectileContactsDetector::OnDetectGameBounds(ContactSource source, SceneObject&, float) {
  if (source == ContactSource::Splash) return;
  RecordStatisticsMiss(source);
  relatedProjectile->ReturnToPool();
}

void ProjectileContactsDetector::OnObjectContactLost(ContactSource source, Collider& collider) {
  ContactsDetector::OnObjectContactLost(source, collider);
  if (collider.object.HasTag(Tags::Ground)) groundDetectedCount = std::max(groundDetectedCount - 1, 0);
}

}  // namespace Logic::Projectile
