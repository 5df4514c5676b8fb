/*
 * Shares out the damage of a blast among the objects reported around its centre. Initialize has to
 * run first, since it fetches the damage settings and keeps the owner, whose side decides who is
 * hit. DetectObjectsInRadius then opens a blast, and a handler answers for each kind of object:
 * Reaches judges weapon parts, characters, projectiles and tank mode obstacles, while SparesTower
 * judges the tower, its weapons and shield, ground defences and pets. Where distance counts,
 * GetSplashDamage turns it into damage. A tower shield that breaks during the blast changes what
 * the later handlers do.
 */
#include "game/combat/contacts/kinds/ExplosiveContactsDetector.h"

#include "game/abilities/defences/GroundDefencePart.h"
#include "game/abilities/pets/PetWeaponGeneric.h"
#include "game/abilities/shields/EnergeticTowerShield.h"
#include "game/characters/CharacterPart.h"
#include "game/combat/contacts/ContactSource.h"
#include "game/combat/contacts/ICanBeExploded.h"
#include "game/combat/damage/DamageType.h"
#include "game/combat/part/WeaponPart.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/combat/projectile/abilities/IDetonatingProjectile.h"
#include "game/core/util/Logger.h"
#include "game/level/obstacles/ObstaclePart.h"
#include "game/modes/tank/obstacles/TankModeObstaclePart.h"
#include "game/player/tower/Tower.h"
#include "game/player/tower/TowerPart.h"
#include "game/player/tower/weapons/TowerWeaponPart.h"

void ExplosiveContactsDetector::Initialize(Ref<IExplosive> explosive) {
  damagesData = Get<ExplosiveDamagesData>();
  owner = explosive;
  damagesData->Initialize();
}

void ExplosiveContactsDetector::DetectObjectsInRadius(Vector2 position, float radius, int layerMask) {
  // The flag belongs to a single blast. It is cleared before the search so that an earlier broken
  // shield spares nobody, and again afterwards so that contacts reported outside this call are not
  // spared either.
  isDestroyedTowerShield = false;
  ContactsDetector::DetectObjectsInRadius(position, radius, layerMask);
  isDestroyedTowerShield = false;
}

// Full damage up to the effective radius, then falling in inverse proportion to the distance. With
// a maximum of 60 and a radius of 2, a target at 1.5 takes 60, at 4 takes 60 * 2 / 4 = 30, and at
// 8 takes 15. The formula has no outer limit of its own, so only the search radius ends the blast.
float ExplosiveContactsDetector::GetSplashDamage(float distance) const {
  float most = damagesData->SplashMaxDamageRuntime, radius = damagesData->SplashEffectiveRadiusRuntime;
  return std::max(distance <= radius ? most : most * radius / distance, 0.0f);
}

bool ExplosiveContactsDetector::Reaches(ContactSource source, GameSide side) const {
  if (source != ContactSource::Splash || !damagesData) return false;
  // A blast without an owner has no side, so friendly fire settings do not matter and both sides
  // are hit.
  if (!owner) return true;
  // The owner's own side needs friendly fire to be on; the other side is hit unless the blast is
  // limited to friends.
  return IsOf(side) ? damagesData->HasFriendlyFireRuntime : !IsOnlyForFriends();
}

// The enemies' blasts reach the tower and all that guards it, even those meant for their own side alone.
bool ExplosiveContactsDetector::SparesTower() const {
  return !damagesData || (IsOf(GameSide::Player1) && (!damagesData->HasFriendlyFireRuntime || IsOnlyForFriends()));
}

// The test of damagesData inside SparesTower also covers the handlers that read the settings after
// this check.
bool ExplosiveContactsDetector::ReachesTower(ContactSource source) const {
  return source == ContactSource::Splash && !SparesTower();
}

void ExplosiveContactsDetector::OnDetectWeaponPart(ContactSource source, WeaponPart& part, float distance) {
  GameSide side = part.GetWeaponSide();
  // Once the tower shield has broken, the player's parts reported after it take nothing from this
  // blast.
  if (!Reaches(source, side) || (side == GameSide::Player1 && isDestroyedTowerShield)) return;
  // The frozen multiplier comes on top of the falloff: 30 left at this distance and a multiplier
  // of 1.5 give 45.
  float damage = GetSplashDamage(distance) * (part.IsFrozen() ? damagesData->FrozenPartDamageMultiplierRuntime : 1);
  part.PartHit(owner.Get(), damage, damagesData->HasShieldPenetratingDamageRuntime, false);
}

void ExplosiveContactsDetector::OnDetectCharacterPart(ContactSource source, Logic::Character::CharacterPart& part,
                                                      float distance) {
  GameSide side = part.GetCharacterSide();
  if (!Reaches(source, side) || (side == GameSide::Player1 && isDestroyedTowerShield)) return;
  part.CharacterHitOutside(GetSplashDamage(distance), DamageType::Unknown, nullptr, false, false, nullptr);
}

void ExplosiveContactsDetector::OnDetectProjectile(ContactSource source, Logic::Projectile::BaseProjectile& other,
                                                   float) {
  auto* bomb = dynamic_cast<Logic::Projectile::IDetonatingProjectile*>(&other);
  if (bomb && Reaches(source, other.Side())) bomb->DetonateProjectile();
}

// The tower is damaged as a whole from the blast's centre, so the first part that gets through
// stands for all the others and the distance of that part is not used.
void ExplosiveContactsDetector::OnDetectTowerPart(ContactSource source, Logic::Towers::TowerPart& part, float) {
  if (!ReachesTower(source) || damagesData->IsDetectedTowerPart() || isDestroyedTowerShield) return;
  // This check comes before the mark is set, so a part without a tower does not use up the tower's
  // one hit.
  if (!part.tower) return Dev::Logger::LogError("[Explosive] Tower is null for part: " + part.Name());
  damagesData->SetDetectedTowerPart();
  part.tower->RadiusDamage(transform.Position(), damagesData->TowerReaction_MaxDamageRuntime,
                           damagesData->TowerReaction_EffectiveRadiusRuntime, 1000,
                           damagesData->HasShieldPenetratingDamageRuntime);
}

void ExplosiveContactsDetector::OnDetectTowerWeapon(ContactSource source, Logic::Towers::TowerWeaponPart& part,
                                                    float distance) {
  if (!ReachesTower(source) || isDestroyedTowerShield) return;
  part.HitOutside(GetSplashDamage(distance), damagesData->HasShieldPenetratingDamageRuntime,
                  owner ? owner->SourceObject() : nullptr);
}

void ExplosiveContactsDetector::OnDetectTowerShieldSkill(ContactSource source, SceneObject& shieldObject, float) {
  auto shield = shieldObject.Get<Logic::Shield::EnergeticTowerShield>();
  // Only a blast owned by the AI side wears the shield down; one without an owner leaves it alone,
  // although it does reach the tower.
  if (!shield || !IsOf(GameSide::AI) || !ReachesTower(source)) return;
  // The shield takes the full tower damage, whatever its distance from the centre.
  shield->ShieldHit(damagesData->TowerReaction_MaxDamageRuntime);
  shield->ShieldReact();
  // Read after the hit, so the very blast that breaks the shield is also the one it absorbs.
  if (shield->currentHP <= 0) isDestroyedTowerShield = true;
}

// Ground defences follow the tower's side rule, but a broken tower shield does not cover them.
void ExplosiveContactsDetector::OnDetectGroundDefence(ContactSource source, Logic::Part::GroundDefencePart& part,
                                                      float distance) {
  if (ReachesTower(source)) part.DefenceHit(GetSplashDamage(distance));
}

// The source is not looked at here, so a pet is hurt by direct contacts as well as by splash.
void ExplosiveContactsDetector::OnDetectPlayerPet(ContactSource, PetWeaponGeneric& pet, float distance) {
  if (!SparesTower()) pet.TakeDamage(GetSplashDamage(distance));
}

void ExplosiveContactsDetector::OnDetectObstaclePart(ContactSource source,
                                                     Logic::Additional::Obstacle::ObstaclePart& part, float distance) {
  // Obstacles belong to no side, so friendly fire settings do not protect them.
  if (source == ContactSource::Splash) part.PartHit(GetSplashDamage(distance));
}

// The obstacles of tank mode count as the enemies' own.
void ExplosiveContactsDetector::OnDetectTankModeObstaclePart(ContactSource source, TankModeObstaclePart& part,
                                                             float distance) {
  // The owner is required here, unlike in Reaches, because the position of its source object is
  // passed on with the hit.
  if (owner && Reaches(source, GameSide::AI))
    part.Hit(GetSplashDamage(distance), owner->SourceObject()->transform.Position(), {});
}

// Neither side nor source is checked, so one charge can set off another whoever owns them.
void ExplosiveContactsDetector::OnObjectWhatCanBeExploded(ContactSource, ICanBeExploded& explosive, float) {
  explosive.Explode();
}
