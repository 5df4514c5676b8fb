// What a projectile does to the player's tower and to all that guards it.
#include "game/abilities/defences/GroundDefencePart.h"
#include "game/abilities/pets/PetWeaponGeneric.h"
#include "game/abilities/shields/EnergeticTowerShield.h"
#include "game/combat/contacts/ContactSource.h"
#include "game/combat/contacts/ProjectileContactsDetector.h"
#include "game/combat/projectile/abilities/IStuckProjectile.h"
#include "game/combat/reactions/EffectContactsReaction.h"
#include "game/data/records/abilities/GroundDefenceType.h"
#include "game/level/props/ObjectDisabler.h"
#include "game/player/tower/TowerPart.h"
#include "game/player/tower/weapons/TowerWeaponPart.h"
#include "game/projectiles/SteelProjectile.h"
#include "runtime/physics/colliders/Collider.h"
#include "runtime/time/Time.h"

namespace Logic::Projectile {

// Touch and splash are dealt with apart, and a contact that is neither still reaches the status
// effect and the sticking at the end. A spared or repeated hit returns at once and so brings no
// effect and no statistics.
void ProjectileContactsDetector::OnDetectTowerPart(ContactSource source, Towers::TowerPart& part, float distance) {
  if (part.IsDestroyed) return;
  if (IsHit(source)) {
    if (Spares(GameSide::Player1)) return;
    // In the joint of two blocks each throws it at the other again, with all its speed.
    if (relatedProjectile->HasJustHit(part.object.Id())) return;
    // The id is noted after the check above; noted before it, the first touch would already count
    // as a repeat.
    relatedProjectile->HitInObject(part.object.Id());
    if (relatedProjectile->relatedDisabler) relatedProjectile->relatedDisabler->EnableClearing(-1);
    part.HitValueCheck(GetHitDamage(), damagesData->HasShieldPenetratingDamageRuntime);
    relatedProjectile->GetBody()->SetContinuous(true);
  }
  // Spares is not asked for a splash: without friendly fire it hurts the tower only while the
  // projectile is on the AI's side.
  if (IsSplash(source) && (damagesData->HasFriendlyFireRuntime || relatedProjectile->Side() == GameSide::AI))
    part.HitValueCheck(GetSplashDamage(distance), damagesData->HasShieldPenetratingDamageRuntime);
  if (auto* effect = Imposed(source)) effect->OnDetectTowerPart(part);
  StickIn(part.object);
  if (relatedProjectile->CahcedLaunchSide() != GameSide::Player1) RecordStatisticsHit(source);
}

void ProjectileContactsDetector::OnDetectTowerWeapon(ContactSource source, Towers::TowerWeaponPart& part,
                                                     float distance) {
  // The weapon's own side decides whether it is spared, while the tower's blocks count as
  // Player1's. A touch goes to the weapon as a whole, a splash to the part, with its distance.
  Ref<Towers::TowerWeapon> weapon = part.parentWeapon;
  if (!weapon || weapon->IsKilled()) return;
  if (Spares(weapon->GameSide)) return RecordStatisticsMiss(source);
  bool penetrates = damagesData->HasShieldPenetratingDamageRuntime;
  if (IsHit(source)) weapon->WeaponHit(GetHitDamage(), penetrates, relatedProjectile->object);
  if (IsSplash(source)) part.HitOutside(GetSplashDamage(distance), penetrates, relatedProjectile->object);
  if (auto* effect = Imposed(source)) effect->OnDetectTowerWeapon(part);
  if (part.partMaterial == WeaponPartMaterial::Wood) StickIn(part.object);
  if (relatedProjectile->CahcedLaunchSide() != GameSide::Player1) RecordStatisticsHit(source);
}

void ProjectileContactsDetector::OnDetectTowerShieldSkill(ContactSource source, SceneObject& shieldObject, float) {
  Ref<Shield::EnergeticTowerShield> shield = shieldObject.Get<Shield::EnergeticTowerShield>();
  // A shield of the projectile's own side is passed without detonation or damage, yet the contact
  // still reaches the statistics below.
  if (shield && shield->gameSide != relatedProjectile->Side()) {
    Detonate();
    if (source != ContactSource::Splash) {  // each of its colliders touches, but it is one hit
      if (relatedProjectile->HasJustHit(shield->object.Id())) return;
      relatedProjectile->HitInObject(shield->object.Id());
    }
    // Distance 0 stands in for the real one, so a splash is not weakened on its way to the shield.
    shield->ShieldHit(GetDamageBySource(source, 0));
    shield->ShieldReact();
    shield->ProjectileReact(relatedProjectile->object);
  }
  RecordStatisticsHit(source);
}

// The player's own shots come to rest on his defences, too.
void ProjectileContactsDetector::ClearWhatLies(ContactSource source) {
  if (source != ContactSource::HitCollision) return;
  Ref<View::ObjectDisabler> disabler = relatedProjectile->relatedDisabler;
  // Has to be read before EnableClearing, since it tells whether this is the bounce that starts
  // the clearing. Later bounces leave stepOfBounce as it is.
  if (!disabler->ClearStarted()) stepOfBounce = Time::steps;
  disabler->EnableClearing(-1);
}

void ProjectileContactsDetector::OnDetectGroundDefence(ContactSource source, Part::GroundDefencePart& part,
                                                       float distance) {
  // A spared shot does no damage, but a solid contact must still start its clearing, or it would
  // stay lying there.
  if (Spares(GameSide::Player1)) return ClearWhatLies(source);
  if (part.defence->isDestoyed) return;
  Defence::GroundDefenceBase& defence = *part.defence;
  Vector2 place = relatedProjectile->transform.Position();
  Ref<Collider> own = Get<Collider>();
  defence.PlayContactParticle(own ? own->NearestPoint(place) : place);

  // One that is spent only rolls against it. A fast one bounces off and hits in the same step.
  bool isSpent = relatedProjectile->relatedDisabler->ClearStarted() && stepOfBounce != Time::steps;
  // If a shot bounces off in step 100, the clearing starts and stepOfBounce becomes 100. A trigger
  // contact in step 100 still hurts; in step 101 the shot is spent and does not. A splash hurts in
  // either case. A SteelProjectile has its damage divided by 1.5, so 30 becomes 20.
  if (source == ContactSource::Splash || !isSpent)
    defence.DefenceHitted(DamageIfAny(source, distance) / (As<SteelProjectile>() ? 1.5f : 1));
  // Comes after the damage: isSpent must be judged by what earlier contacts left behind, not by
  // this one.
  ClearWhatLies(source);
  if (auto* effect = Imposed(source)) effect->OnDetectGroundDefence(part);
  // Nothing stays stuck in a saw; such a projectile goes back to the pool instead.
  if (As<IStuckProjectile>() && defence.type == GroundDefenceType::Saw)
    relatedProjectile->ReturnToPool(0.1f);
  else
    StickIn(part.object);
  RecordStatisticsHit(source);
}

void ProjectileContactsDetector::OnDetectPlayerPet(ContactSource source, PetWeaponGeneric& pet, float distance) {
  if (Spares(GameSide::Player1)) return RecordStatisticsMiss(source);
  // A contact without hit or splash damage, or one that the pet already knows of, ends here,
  // before damage, effect and statistics.
  if (!(IsHit(source) || IsSplash(source)) || pet.HasProjectileAlreadyHit(*relatedProjectile, source)) return;
  pet.TakeDamage(GetDamageBySource(source, distance));
  pet.OnProjectileHit(*relatedProjectile, source);
  if (auto* effect = Imposed(source)) effect->OnDetectPlayerPet(pet);
  if (pet.PartMaterial == WeaponPartMaterial::Wood) StickIn(pet.object);
  RecordStatisticsHit(source);
}

}  // namespace Logic::Projectile
