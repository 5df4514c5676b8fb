#pragma once
#include "game/combat/damage/IHasHealth.h"
#include "game/core/values/ExtraValuesCollection.h"
#include "game/data/records/SpriteSheet.h"
#include "runtime/object/SceneObject.h"

class Body;
class FrozenPart;
enum class BodyKind : int;
namespace Logic::Shield {
class ShieldBase;
}

namespace Logic::Towers {

class Tower;
class TowerWeapon;

// A block of the player's tower. A fallen one stays where it was, and can be mended. Its object has the tag
// "TowerPart".
class TowerPart : public Component, public IHasHealth {
 public:
  static constexpr int maxHitSoundCalled = 2;
  struct RepairedEventArgs {
    Ref<TowerPart> part;
    float oldHp = 0, newHp = 0;
  };

  float maxHealth = 100;         // before its tower's upgrade
  bool blockHpChanging = false;  // it keeps that; otherwise the inventory of towers says how much it has
  bool isCriticlalPart = false;  // the tower falls with it
  bool isPartCanHaveLamp = false, isPartCanHaveSpotlight = false;
  bool isPartCanResetCollyder = true;  // its polygon takes the outline of its sprite
  bool isPartCanTakeDamage = true;
  int partSpriteIndex = SpriteSheet::OwnSprite;
  Ref<Transform> relatedSlot;  // the mount that it carries
  FIELDS(TowerPart, Component, maxHealth, blockHpChanging, isCriticlalPart, isPartCanHaveLamp, isPartCanHaveSpotlight,
         isPartCanResetCollyder, isPartCanTakeDamage, partSpriteIndex, relatedSlot)

  Event<RepairedEventArgs> Repaired;

  virtual void InitializePartTower(Tower& currentTower);
  virtual void SetPartSprite();  // and its full health
  virtual void PreviewTowerUpgrade(int upgrade);
  void RevertTowerPreview() { SetPartSprite(); }
  void InitTowerWeapon();

  // Health
  Ref<SceneObject> GetSceneObject() const override { return object; }
  float GetHealth() const override { return currentHealth; }
  float CurrentHealth() const { return currentHealth; }
  float GetMaxHealth() const { return maxHealth; }
  float GetMaxHealthWithMultiplier() const;
  void HitValueCheck(float hitValue, bool isPenetrateShield);
  void PartDestroyed();
  virtual void ExplodeSprite();
  void SetHealth(float value);  // of a standing one, and no more than it can have
  void RepairBySkill(float percent);
  void RepairDestroyedPart(float percentHealthFromMaxHp);
  void RepairDestroyedPartHP(float valueHP);  // leaves IsDestroyed to the caller

  // In TowerPartReactions.cpp. Each runs its first duration out; damage is per second.
  void SetFrozen(float time);
  void DisableFrozen();
  void SetAcid(float duration, float damage);
  void DisableAcid();
  void SetFire(float duration, float damage);
  void DisableFire();
  Ref<::FrozenPart> FrozenPart() const { return frozenPartChild; }

  void OnEnabled() override;
  void OnDisabled() override;
  void OnTriggerEnter(Collider& other) override;
  void OnContactEnter(const Contact& contact) override;

  Ref<Tower> tower;
  ExtraValuesCollection TakenDamageScaler;
  bool IsDestroyed = false;
  bool IsInvulnerability = false;  // under the energetic shield
  bool isUnderAcid = false, isUnderFire = false, isFrozen = false;

 private:
  static int TowerUpgrade();
  Ref<Sprite> OwnLook() const;
  void Rise();
  void ShieldEnabled(Ref<Shield::ShieldBase> shield);
  void ShieldDisabled(Ref<Shield::ShieldBase> shield);
  Routine ThawAfter(float time);
  void SufferFor(float duration, float damage, void (TowerPart::*end)());

  float currentHealth = 0;
  Ref<TowerWeapon> towerWeapon;
  Ref<Body> partRigidbody;
  BodyKind initialRigidbodyType{}, typeBeforeFrozing{};
  RoutineHandle frozenRoutine;
  Ref<::FrozenPart> frozenPartChild;
  Ref<SceneObject> acidEffect, fireEffect;
};

}  // namespace Logic::Towers
