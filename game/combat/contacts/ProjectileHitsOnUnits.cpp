// What a projectile does to the parts, the crew and the shield of a unit.
#include "game/abilities/shields/EnergeticTowerShield.h"
#include "game/abilities/shields/ShieldCover.h"
#include "game/characters/CharacterPart.h"
#include "game/characters/clothes/CharacterClothesPart.h"
#include "game/combat/contacts/ContactSource.h"
#include "game/combat/contacts/ProjectileContactsDetector.h"
#include "game/combat/controller/WeaponController.h"
#include "game/combat/damage/DamageType.h"
#include "game/combat/part/GroupWeaponPart.h"
#include "game/combat/projectile/abilities/IDetonatingProjectile.h"
#include "game/combat/projectile/abilities/IStuckProjectileFailedCallback.h"
#include "game/combat/reactions/EffectContactsReaction.h"
#include "game/combat/repel/IProjectileRepeller.h"
#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/scenes/SceneIndex.h"
#include "game/data/records/GameTaskType.h"
#include "game/economy/offers/GoldOffersModule.h"
#include "game/economy/offers/OfferTermsType.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "game/meta/progression/AchievementManager.h"
#include "game/meta/progression/AchievementType.h"
#include "game/projectiles/arrows/StickmanProjectileArrow.h"
#include "game/projectiles/arrows/StickmanProjectileSpear.h"
#include "game/projectiles/frost/FrozenProjectile.h"
#include "game/projectiles/harpoons/BallistaHarpoonPierce.h"
#include "game/projectiles/rotors/RotorRepel.h"
#include "game/projectiles/saws/SawSimpleProjectile.h"
#include "runtime/object/Layers.h"
#include "runtime/physics/PassedBy.h"

namespace Logic::Projectile {

namespace {
// A missing unit counts as not alive, so whoever has found wasAlive true may use the unit without
// another null check.
bool IsUnitAlive(Ref<Logic::Weapon::WeaponGeneric> unit) { return unit && !unit->IsDestroyed(); }

// The tank passes in front of islands, and so does a ball that lies on it: held between barrel and rock, it would tip
// the tank over.
void RideOn(const WeaponPart& part, BaseProjectile& shot) {
  // Units of other sides, and other scenes, leave the shot's passing as it is.
  if (!IsPlayerSide(part.GetWeaponSide()) || !IsActiveScene(SceneIndex::TankMode)) return;
  // A second touch finds the component that the first one added and sets the same layers again, so
  // they do not pile up. Layers that an existing component held before are replaced.
  Ref<PassedBy> passed = shot.Get<PassedBy>();
  (passed ? *passed : shot.object.Add<PassedBy>()).layers = {Layers::Mask({"Platform"})};
}
}  // namespace

void ProjectileContactsDetector::OnDetectWeaponPart(ContactSource source, WeaponPart& part, float distance) {
  if (part.IsDestroyed()) return;
  // Cover is asked about for direct contacts only; a splash reaches the part behind it.
  if (IsDirect(source) && Shield::Cover::StopsFirst(*relatedProjectile, part.GetWeaponSide())) return;
  Ref<Logic::Weapon::WeaponGeneric> unit = part.WeaponBase();
  // Taken before any damage, so that the kill below is reported just for the contact that destroys
  // the unit, not for later ones on its wreck.
  bool wasAlive = IsUnitAlive(unit);
  if (wasAlive) RecordStatisticsHit(source);
  if (Spares(part.GetWeaponSide())) return RecordStatisticsMiss(source);

  // Which of its colliders touches first is chance, and a blade would throw it back before it has hurt.
  bool isHit = source == ContactSource::HitTrigger || (IsDirect(source) && RepellerOf(part));
  // The mark is set in HitWeaponPart and keeps a second collider of the same part from hurting it
  // again. The splash on the next line does not ask for it, so a part that was hit can still take
  // splash damage.
  if (isHit && !relatedProjectile->IsHittedInObject(part.object.Id())) HitWeaponPart(part);
  if (IsSplash(source)) SplashWeaponPart(part, distance);

  if (wasAlive && unit->IsDestroyed()) relatedProjectile->EnemyKilledByProjectile(unit->object.Id(), false);
  if (unit && unit->WeaponController()) relatedProjectile->HitInWeapon(unit->WeaponController()->object.Id(), false);
  if (auto* effect = Imposed(source)) effect->OnDetectWeaponPart(part);
  if (source == ContactSource::HitCollision) RideOn(part, *relatedProjectile);
  // Left to the end because a repeller may throw the shot back; damage, kill report and effect
  // have to be done by then.
  BounceOrStick(source, part);
}

// It throws back all but what goes off. Frost does so on a saw, but not on a rotor.
Ref<IProjectileRepeller> ProjectileContactsDetector::RepellerOf(const WeaponPart& part) const {
  // Null has two meanings for the callers: the part has no repeller, or this shot goes off on it.
  // In both cases nothing is thrown back, and OnDetectWeaponPart does not take a solid contact for
  // a hit.
  bool goesOff = As<IDetonatingProjectile>() || (As<FrozenProjectile>() && !part.Get<RotorRepel>());
  return goesOff ? nullptr : part.Get<IProjectileRepeller>();
}

void ProjectileContactsDetector::HitWeaponPart(WeaponPart& part) {
  BaseProjectile& projectile = *relatedProjectile;
  // Stands before the early return, so a piercing harpoon sets off this reaction on wood even
  // where no damage follows.
  if (As<BallistaHarpoonPierce>() && part.partMaterial == WeaponPartMaterial::Wood)
    projectile.ProjectileCatapultReaction(part);
  // A shot that was thrown back does not hurt the side that threw it, but it can hurt others.
  bool isOfReflector = projectile.IsReflected() && part.GetWeaponSide() == projectile.GetReflectedFrom();
  if (isOfReflector || !damagesData->HasHitDamageRuntime) return;

  // Read before the reaction, so that nothing the reaction changes in the projectile can alter the
  // damage.
  float damage = GetHitDamage();
  projectile.ProjectileCatapultReaction(part);
  part.PartHit(&projectile, damage * FrostFactor(part), damagesData->HasShieldPenetratingDamageRuntime,
               projectile.GetIsMortarProjectile());
  // Marked only while the unit still lives after the hit. Parts of a dead unit stay unmarked and
  // can be hit again by the same shot.
  if (IsUnitAlive(part.WeaponBase())) projectile.HitInObject(part.object.Id());
}

void ProjectileContactsDetector::SplashWeaponPart(WeaponPart& part, float distance) {
  auto* group = dynamic_cast<GroupWeaponPart*>(&part);
  // A group that takes full splash damage is treated as if it stood at the centre: touched at
  // distance 3, it is reckoned at 0.
  float damage = GetSplashDamage(group && group->isTakeFullSplashDamage ? 0 : distance);
  part.PartHit(relatedProjectile.Get(), damage * FrostFactor(part), damagesData->HasShieldPenetratingDamageRuntime,
               false);
}

float ProjectileContactsDetector::FrostFactor(const WeaponPart& part) const {
  // With a multiplier of 1.5, a damage of 40 becomes 60 on a frozen part and stays 40 on others.
  // Touch and splash both go through here.
  return part.IsFrozen() ? damagesData->FrozenPartDamageMultiplierRuntime : 1;
}

void ProjectileContactsDetector::BounceOrStick(ContactSource source, WeaponPart& part) {
  // Repelling goes first, and a shot that is thrown back must not stick as well. When TryRepel
  // refuses, the shot may still find its hold below.
  if (IsDirect(source) && !part.IsDestroyed())
    if (auto repeller = RepellerOf(part); repeller && repeller->TryRepel(*relatedProjectile)) return;
  // A ballista's bolt looks for its hold by itself.
  if (!As<IStuckProjectile>() || As<BallistaHarpoonSimple>()) return;
  // Only wood holds it. On other materials the projectile is told of the failure, if it wants to
  // know.
  if (part.partMaterial == WeaponPartMaterial::Wood) return StickIn(part.object);
  if (auto* glancing = As<IStuckProjectileFailedCallback>()) glancing->OnStuckFailed();
}

// However many of his limbs it reaches: a touch hurts him once within a second, a splash only if nothing of this
// projectile did before.
void ProjectileContactsDetector::OnDetectCharacterPart(ContactSource source, Character::CharacterPart& part,
                                                       float distance) {
  Ref<Character::CharacterBase> character = part.CharacterController();
  if (!character || character->IsKilled()) return;
  if (Spares(part.GetCharacterSide())) return RecordStatisticsMiss(source);
  RecordStatisticsHit(source);

  // This is the id of the whole man, not of the limb, so a splash that reaches his arm and his
  // head finds him known at the second.
  int id = part.GetCharacterID();
  std::vector<int>& known = relatedProjectile->CharacterPartHitsID;
  Ref<Logic::Weapon::WeaponGeneric> unit = character->ParentWeapon();
  bool wasAlive = IsUnitAlive(unit);
  // What glances off his clothes ends here: no effect, no sticking, and he is not added to the
  // known ones.
  if (IsHit(source) && !HitCharacterPart(part)) return;
  if (IsSplash(source)) {
    if (std::ranges::count(known, id)) return;
    part.CharacterHitOutside(GetSplashDamage(distance), DamageType::Splash, relatedProjectile,
                             damagesData->HasShieldPenetratingDamageRuntime,
                             damagesData->HasShieldPartPenetratingDamageRuntime, relatedProjectile.Get());
    if (unit) relatedProjectile->HitInWeapon(unit->object.Id(), false);
  }
  if (wasAlive && unit->IsDestroyed()) relatedProjectile->EnemyKilledByProjectile(unit->object.Id(), false);

  // Without a status effect this does not apply, and a repeated touch may go on to stick.
  if (damagesData->imposeEffect && std::ranges::count(known, id)) return;
  if (auto* effect = Imposed(source)) effect->OnDetectCharacterPart(part);
  StickIn(part.object);
  // Added last on purpose: any earlier, the check above would find him at his first touch, and the
  // effect would not be imposed. He may be listed more than once, which does no harm, as the list
  // is only searched for his presence.
  if (DamageIfAny(source, distance) > 0) known.push_back(id);
}

bool ProjectileContactsDetector::HitCharacterPart(Character::CharacterPart& part) {
  BaseProjectile& projectile = *relatedProjectile;
  Character::CharacterBase& character = *part.CharacterController();
  float plainDamage = GetHitDamage();
  // Answers true although no new damage is done: the touch did not glance off, so the caller goes
  // on with effect and sticking.
  if (projectile.IsHittedInObject(character.object.Id())) return true;
  std::optional<float> damage = DamageToCharacter(part, plainDamage);
  if (!damage) return false;

  Ref<Logic::Weapon::WeaponGeneric> unit = character.ParentWeapon();
  // The mark is on the man's own object, so his other limbs are covered too. It is set before the
  // damage, while his unit is known to live, and not for a hit of zero.
  if (*damage > 0 && IsUnitAlive(unit)) projectile.HitInObject(character.object.Id());
  bool wasKilled = character.IsKilled();
  character.CharacterHit(*damage, projectile, DamageType::Collision, projectile.IsStuck,
                         damagesData->HasShieldPenetratingDamageRuntime, projectile.GetIsMortarProjectile(),
                         damagesData->HasShieldPartPenetratingDamageRuntime, nullptr);
  // Compared with the state before the hit, so one death is reported once.
  if (!wasKilled && character.IsKilled()) ReportCharacterKill(part);
  if (unit) projectile.HitInWeapon(unit->object.Id(), false);
  return true;
}

// With what is pointed it counts where it strikes, not how fast.
std::optional<float> ProjectileContactsDetector::DamageToCharacter(Character::CharacterPart& part, float plainDamage) {
  Character::CharacterBase& character = *part.CharacterController();
  Ref<Character::CharacterClothesPart> clothes = part.Get<Character::CharacterClothesPart>();
  // Arrow and spear ignore plainDamage. With a maximum of 100 and 30 left, a strike on the head
  // gives 30, which is all he has, and one elsewhere gives 50. One that is already stuck, or is
  // stopped by clothes, gives no value at all, which the caller takes for a miss and not for zero
  // damage.
  if (As<StickmanProjectileArrow>() || As<StickmanProjectileSpear>()) {
    if (relatedProjectile->IsStuck) return {};
    if (!clothes || clothes->CheckClothPierced(*relatedProjectile))
      return part.isHead ? character.StickmanHP() : character.stickmanMaxHP * 0.5f;
    relatedProjectile->ArmorRicochet(false);
    return {};
  }
  // The piercing harpoon kills wherever it strikes, the simple one only by head or body. This
  // holds against the AI's men; those of other sides take plainDamage.
  bool isDeadly = As<BallistaHarpoonPierce>() || (As<BallistaHarpoonSimple>() && (part.isHead || part.isBody));
  if (clothes) clothes->CheckClothPierced(*relatedProjectile);  // they wear, but stop nothing
  return isDeadly && part.GetCharacterSide() == GameSide::AI ? character.StickmanHP() : plainDamage;
}

void ProjectileContactsDetector::ReportCharacterKill(const Character::CharacterPart& part) {
  // A lost man of the player counts towards an offer and nothing else. The task and the
  // achievement below are for men of other sides.
  if (part.GetCharacterSide() == GameSide::Player1)
    return GoldOffersModule::OfferTermFulfilled(OfferTermsType::CharacterKill);
  EventManager::TriggerEvent(GameEventType::ON_TASK_PROGRESS, {{"task", GameTaskType::StickmanKill}, {"value", 1}});
  if (part.isHead && relatedProjectile->Tags().Contains("PlayerBallista"))
    Global::AchievementManager::Instance().AchievementProgress(AchievementType::TM_EnemyBallistaHeadKill,
                                                               AchievementRegion::AllGame, 1);
}

void ProjectileContactsDetector::OnDetectShield(ContactSource source, Shield::ShieldBase& shield, float) {
  if (shield.gameSide == relatedProjectile->Side())
    RecordStatisticsMiss(source);
  else
    RecordStatisticsHit(source);
  // A tower shield sets the projectile off whatever its side, before any of the returns below.
  if (dynamic_cast<Shield::EnergeticTowerShield*>(&shield)) Detonate();
  // The shield may have turned it to its own side in this very step.
  if (shield.gameSide == relatedProjectile->PreviousFixedUpdateLaunchSide() && !damagesData->HasFriendlyFireRuntime)
    return;
  if (source != ContactSource::Splash) {  // each of its colliders touches, but it is one hit
    if (relatedProjectile->HasJustHit(shield.object.Id())) return;
    relatedProjectile->HitInObject(shield.object.Id());
  }

  // A simple saw counts five times: 20 becomes 100. Distance 0 keeps a splash from being weakened.
  shield.ShieldHit(GetDamageBySource(source, 0) * (As<SawSimpleProjectile>() ? 5 : 1));
  // The hit is also noted for the unit behind the shield, if there is one with a controller.
  if (shield.protectingWeapon && shield.protectingWeapon->WeaponController())
    relatedProjectile->HitInWeapon(shield.protectingWeapon->WeaponController()->object.Id(), false);
  if (auto* effect = Imposed(source)) effect->OnDetectShield(shield);
}

}  // namespace Logic::Projectile
