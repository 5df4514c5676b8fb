#pragma once
#include "game/combat/contacts/ContactSource.h"
#include "game/combat/contacts/ContactsDetector.h"
#include "game/combat/damage/ProjectileDamagesData.h"
#include "game/combat/projectile/BaseProjectile.h"

namespace Logic::Projectile {

class IProjectileRepeller;

// What a projectile does to whatever it touches or reaches with its splash. Triggers are hit; solid contacts only
// bounce.
class ProjectileContactsDetector : public ContactsDetector {
  FIELDS(ProjectileContactsDetector, ContactsDetector)

 public:
  Ref<ProjectileDamagesData> damagesData;

  virtual void Initialize(BaseProjectile& projectile);
  virtual void ResetData();  // before every use

  bool IsGrounded() const { return groundDetectedCount > 0; }
  // The explosion of the projectile itself.
  void DetectObjectsInRadius(Vector2 position, int layerMask);
  using ContactsDetector::DetectObjectsInRadius;
  // A contact that the projectile has found in its own way.
  void DetectObject(ContactSource source, Collider& collider, float distance) {
    OnColliderDetected(source, collider, distance);
  }

  float GetHitDamage();
  float GetSplashDamage(float distance) const;
  float GetDamageBySource(ContactSource source, float distance);
  void RecordStatisticsHit(ContactSource source);
  void RecordStatisticsMiss(ContactSource source);

 protected:
  void OnDetectProjectile(ContactSource source, BaseProjectile& other, float distance) override;
  void OnDetectSawTeeth(ContactSource source, SawProjectileTeeth& teeth, float distance) override;
  void OnDetectAllyProjectile(ContactSource source, Towers::Weapon::AllyProjectile& ally, float distance) override;
  void OnDetectFlyBonus(ContactSource source, Logic::Additional::BaseBonus& bonus, float distance) override;
  void OnDetectSantaPresent(ContactSource source, Logic::Additional::SantaPresent& present, float distance) override;
  void OnDetectDestroyedWeaponPart(ContactSource source, WeaponDebrisParticle& debris, float distance) override;
  void OnDetectDestroyedGroundDefence(ContactSource source, WeaponDebrisParticle& debris, float distance) override;
  void OnDetectDestroyedProjectilePart(ContactSource source, ProjectileDebrisParticle& debris, float distance) override;
  void OnDetectObstaclePart(ContactSource source, Logic::Additional::Obstacle::ObstaclePart& part,
                            float distance) override;
  void OnDetectTankModeObstaclePart(ContactSource source, TankModeObstaclePart& part, float distance) override;
  void OnDetectTankTrap(ContactSource source, TankModeTrapBase& trap, float distance) override;
  void OnDetectPlatform(ContactSource source, SceneObject& platform, float distance) override;
  void OnDetectGround(ContactSource source, SceneObject& ground, float distance) override;
  void OnDetectGameBounds(ContactSource source, float distance) override;
  void OnDetectWeaponPart(ContactSource source, WeaponPart& part, float distance) override;
  void OnDetectCharacterPart(ContactSource source, Character::CharacterPart& part, float distance) override;
  void OnDetectShield(ContactSource source, Shield::ShieldBase& shield, float distance) override;
  void OnDetectTowerPart(ContactSource source, Towers::TowerPart& part, float distance) override;
  void OnDetectTowerWeapon(ContactSource source, Towers::TowerWeaponPart& part, float distance) override;
  void OnDetectTowerShieldSkill(ContactSource source, SceneObject& shieldObject, float distance) override;
  void OnDetectGroundDefence(ContactSource source, Part::GroundDefencePart& part, float distance) override;
  void OnDetectPlayerPet(ContactSource source, PetWeaponGeneric& pet, float distance) override;
  void OnColliderDetected(ContactSource source, Collider& collider, float distance) override;
  void OnObjectContactLost(ContactSource source, Collider& collider) override;

  // Its projectile, if that is of this kind or has this ability.
  template <class Kind>
  Kind* As() const {
    return dynamic_cast<Kind*>(relatedProjectile.Get());
  }
  void Detonate();  // if it can

  Ref<BaseProjectile> relatedProjectile;

 private:
  static bool IsDirect(ContactSource source) {
    return source == ContactSource::HitTrigger || source == ContactSource::HitCollision;
  }
  bool IsHit(ContactSource source) const;     // one that deals hit damage
  bool IsSplash(ContactSource source) const;  // one that deals splash damage
  float DamageIfAny(ContactSource source, float distance);
  bool Spares(GameSide side) const;
  EffectContactsReaction* Imposed(ContactSource source) const;  // the status effect, if such a contact carries it
  void StickIn(SceneObject& target);
  void ClearWhatLies(ContactSource source);

  Ref<IProjectileRepeller> RepellerOf(const WeaponPart& part) const;
  void HitWeaponPart(WeaponPart& part);
  void SplashWeaponPart(WeaponPart& part, float distance);
  float FrostFactor(const WeaponPart& part) const;
  void BounceOrStick(ContactSource source, WeaponPart& part);
  bool HitCharacterPart(Character::CharacterPart& part);  // false when it glances off
  std::optional<float> DamageToCharacter(Character::CharacterPart& part, float plainDamage);
  void ReportCharacterKill(const Character::CharacterPart& part);
  bool BreakOnObstacle(const SceneObject& obstacle);  // false when it has just hit that one
  void PlayGroundSound();
  bool IsLanding() const;  // on the ground, not only along it

  bool firstGroundSoundPlayed = false;
  int groundDetectedCount = 0;
  int stepOfBounce = -1;  // off a defence, the first of its flight
};

}  // namespace Logic::Projectile
