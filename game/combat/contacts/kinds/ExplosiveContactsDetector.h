/*
 * Declares the blast detector together with the side rules that its handlers share. A caller runs
 * Initialize on an object that carries its ExplosiveDamagesData, and then DetectObjectsInRadius
 * for each blast. The private checks build on each other: IsOf and IsOnlyForFriends feed Reaches
 * and SparesTower, and ReachesTower adds the condition that the contact is a splash.
 */
#pragma once
#include "game/combat/contacts/ContactsDetector.h"
#include "game/combat/contacts/IExplosive.h"
#include "game/combat/damage/ExplosiveDamagesData.h"

// The blast of a charge or a barrel: full within its effective radius, and ever weaker beyond. It sets off others.
class ExplosiveContactsDetector : public ContactsDetector {
  FIELDS(ExplosiveContactsDetector, ContactsDetector)

 public:
  // Null until Initialize has fetched it; GetSplashDamage reads it without a check.
  Ref<ExplosiveDamagesData> damagesData;

  void Initialize(Ref<IExplosive> explosive);
  void DetectObjectsInRadius(Vector2 position, float radius, int layerMask) override;
  virtual float GetSplashDamage(float distance) const;

 protected:
  void OnDetectWeaponPart(ContactSource source, WeaponPart& part, float distance) override;
  void OnDetectCharacterPart(ContactSource source, Logic::Character::CharacterPart& part, float distance) override;
  void OnDetectProjectile(ContactSource source, Logic::Projectile::BaseProjectile& other, float distance) override;
  void OnDetectTowerPart(ContactSource source, Logic::Towers::TowerPart& part, float distance) override;
  void OnDetectTowerWeapon(ContactSource source, Logic::Towers::TowerWeaponPart& part, float distance) override;
  void OnDetectTowerShieldSkill(ContactSource source, SceneObject& shieldObject, float distance) override;
  void OnDetectGroundDefence(ContactSource source, Logic::Part::GroundDefencePart& part, float distance) override;
  void OnDetectPlayerPet(ContactSource source, PetWeaponGeneric& pet, float distance) override;
  void OnDetectObstaclePart(ContactSource source, Logic::Additional::Obstacle::ObstaclePart& part,
                            float distance) override;
  void OnDetectTankModeObstaclePart(ContactSource source, TankModeObstaclePart& part, float distance) override;
  void OnObjectWhatCanBeExploded(ContactSource source, ICanBeExploded& explosive, float distance) override;

 private:
  // Without an owner this is false for either side, so such a blast counts as nobody's own.
  bool IsOf(GameSide side) const { return owner && owner->ExplosiveSide() == side; }
  // Reads damagesData directly, so callers must rule out null first, as Reaches and SparesTower
  // do.
  bool IsOnlyForFriends() const { return damagesData->HasFriendlyFireRuntime && damagesData->OnlyFriendlyFire; }
  bool Reaches(ContactSource source, GameSide side) const;
  bool ReachesTower(ContactSource source) const;
  bool SparesTower() const;

  Ref<IExplosive> owner;
  bool isDestroyedTowerShield = false;  // which has then taken the rest of this blast
};
