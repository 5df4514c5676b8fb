#pragma once
#include "game/combat/contacts/ContactsDetector.h"
#include "game/combat/damage/ProjectileDamagesData.h"

namespace Logic::Projectile {

// What a projectile does to whatever it touches or reaches with its splash. Triggers are hit; solid contacts only
// bounce.
class ProjectileContactsDetector : public ContactsDetector {
  FIELDS(ProjectileContactsDetector, ContactsDetector)

 public:
  void Initialize(BaseProjectile& projectile);
  void ResetData();  // before every use

  ProjectileDamagesData& DamagesData() const { return *damagesData; }
  bool IsGrounded() const { return groundDetectedCount > 0; }
  // The explosion of the projectile itself.
  void DetectObjectsInRadius(Vector2 position);
  // A contact that the projectile has found in its own way.
  void DetectObject(ContactSource source, Collider& collider, float distance) {
    OnColliderDetected(source, collider, distance);
  }

  float GetHitDamage();
  float GetSplashDamage(float distance) const;

 protected:
  void OnDetectWeaponPart(ContactSource source, WeaponPart& part, float distance) override;
  void OnDetectProjectile(ContactSource source, BaseProjectile& other, float distance) override;
  void OnDetectCharacterPart(ContactSource source, Character::CharacterPart& part, float distance) override;
  void OnDetectTowerPart(ContactSource source, Towers::TowerPart& part, float distance) override;
  void OnDetectPlatform(ContactSource source, SceneObject& platform, float distance) override;
  void OnDetectGround(ContactSource source, SceneObject& ground, float distance) override;
  void OnDetectGameBounds(ContactSource source, SceneObject& bounds, float distance) override;
  void OnObjectContactLost(ContactSource source, Collider& collider) override;

 private:
  void RecordStatisticsHit();
  void RecordStatisticsMiss(ContactSource source);
  bool IsHit(ContactSource source) const;     // one that deals hit damage
  bool IsSplash(ContactSource source) const;  // one that deals splash damage
  bool IsLanding() const;                     // on the ground, not only along it
  void HitWeaponPart(WeaponPart& part);
  void HitCharacterPart(Character::CharacterPart& part);

  Ref<BaseProjectile> relatedProjectile;
  Ref<ProjectileDamagesData> damagesData;
  bool firstGroundSoundPlayed = false;
  int groundDetectedCount = 0;
};

}  // namespace Logic::Projectile
