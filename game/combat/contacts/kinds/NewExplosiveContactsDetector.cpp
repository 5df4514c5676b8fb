/*
 * Deals the damage of a blast whose strength falls in a straight line with distance and can be
 * scaled to the target's health. Initialize must come first, as it fetches the settings and the
 * owner. Each handler asks Reaches about the side where sides matter, and characters are also
 * checked against the time of their last hit.
 */
#include "game/combat/contacts/kinds/NewExplosiveContactsDetector.h"

#include "game/characters/CharacterPart.h"
#include "game/combat/contacts/ContactSource.h"
#include "game/combat/damage/DamageType.h"
#include "game/combat/part/WeaponPart.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/combat/projectile/abilities/IDetonatingProjectile.h"
#include "game/modes/tank/obstacles/TankModeObstaclePart.h"

void NewExplosiveContactsDetector::Initialize(Ref<IExplosive> explosive) {
  damagesData = Get<NewExplosiveDamagesData>();
  owner = explosive;
  damagesData->Initialize();
}

// With a maximum of 100, a radius of 4 and a minimum of 20, distance 1 gives 75, while distance
// 3.5 gives 12.5, which is raised to 20. Beyond the radius the minimum still applies. If the value
// is not absolute it is a percentage, capped at 100: 75 against 200 health deals 150. A radius of
// 0 never reaches the division.
float NewExplosiveContactsDetector::GetSplashDamage(float distance, float maxTargetHealth) const {
  float radius = damagesData->MaxSplashDamageRadiusRuntime;
  float falling = distance < radius ? damagesData->MaxSplashDamageRuntime * (1 - distance / radius) : 0;
  float value = std::max({damagesData->MinSplashDamageRuntime, falling, 0.0f});
  if (damagesData->DamageTypeRuntime == NewExplosiveDamagesData::DamageValueType::Absolute) return value;
  return Clamp01(value / 100) * maxTargetHealth;
}

void NewExplosiveContactsDetector::HitInObject(int objectId) { lastHittedTargetId[objectId] = Time::game; }

bool NewExplosiveContactsDetector::IsHittedInObject(int objectId) const {
  auto hit = lastHittedTargetId.find(objectId);
  // A hit at game time 10 blocks further ones until 11, when the target can be hurt again.
  return hit != lastHittedTargetId.end() && Time::game < hit->second + 1;
}

bool NewExplosiveContactsDetector::Reaches(ContactSource source, GameSide side) const {
  if (source != ContactSource::Splash || !damagesData) return false;
  return damagesData->HasFriendlyFireRuntime || !owner || owner->ExplosiveSide() != side;
}

void NewExplosiveContactsDetector::OnDetectWeaponPart(ContactSource source, WeaponPart& part, float distance) {
  if (Reaches(source, part.GetWeaponSide()))
    part.PartHit(owner.Get(), GetSplashDamage(distance, part.GetMaxHealthWithMultiplier()), false, false);
}

void NewExplosiveContactsDetector::OnDetectCharacterPart(ContactSource source, Logic::Character::CharacterPart& part,
                                                         float distance) {
  auto character = part.CharacterController();
  // The id is that of the whole character, not of the limb, so limbs share one entry.
  if (!character || !Reaches(source, part.GetCharacterSide()) || IsHittedInObject(character->object.Id())) return;
  part.CharacterHitOutside(GetSplashDamage(distance, character->stickmanMaxHP), DamageType::Unknown, nullptr, false,
                           false, nullptr);
  HitInObject(character->object.Id());
}

void NewExplosiveContactsDetector::OnDetectProjectile(ContactSource source, Logic::Projectile::BaseProjectile& other,
                                                      float) {
  auto* bomb = dynamic_cast<Logic::Projectile::IDetonatingProjectile*>(&other);
  if (bomb && Reaches(source, other.Side())) bomb->DetonateProjectile();
}

void NewExplosiveContactsDetector::OnDetectTankModeObstaclePart(ContactSource source, TankModeObstaclePart& part,
                                                                float distance) {
  // No side is asked for, so an obstacle is hurt by its own side's blasts too.
  if (source == ContactSource::Splash) part.Hit(GetSplashDamage(distance, part.Model->health), {}, {});
}
