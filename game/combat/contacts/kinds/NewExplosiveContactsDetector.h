#pragma once
#include "game/combat/contacts/ContactsDetector.h"
#include "game/combat/contacts/IExplosive.h"
#include "game/combat/damage/NewExplosiveDamagesData.h"

// The blast of a trap: it weakens evenly down to a least damage, which may be a share of the target's health.
class NewExplosiveContactsDetector : public ContactsDetector {
  FIELDS(NewExplosiveContactsDetector, ContactsDetector)

 public:
  Ref<NewExplosiveDamagesData> damagesData;

  void Initialize(Ref<IExplosive> explosive);
  float GetSplashDamage(float distance, float maxTargetHealth) const;
  // A stickman is hurt once within a second, however many limbs it reaches.
  void HitInObject(int objectId);
  bool IsHittedInObject(int objectId) const;

 protected:
  void OnDetectWeaponPart(ContactSource source, WeaponPart& part, float distance) override;
  void OnDetectCharacterPart(ContactSource source, Logic::Character::CharacterPart& part, float distance) override;
  void OnDetectProjectile(ContactSource source, Logic::Projectile::BaseProjectile& other, float distance) override;
  void OnDetectTankModeObstaclePart(ContactSource source, TankModeObstaclePart& part, float distance) override;

 private:
  bool Reaches(ContactSource source, GameSide side) const;

  Ref<IExplosive> owner;
  std::unordered_map<int, double> lastHittedTargetId;  // with the game time of the hit
};
