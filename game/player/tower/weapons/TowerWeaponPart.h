/*
 * Ties a piece of a tower weapon to the interfaces for parts and for freezing, and sends fire,
 * acid and outside hits on to the weapon it has joined. Whether it is destroyed follows from its
 * health alone, while being frozen is a flag kept by a routine.
 */
#pragma once
#include "game/combat/part/WeaponPart.h"
#include "game/data/records/SpriteSheet.h"
#include "game/player/tower/weapons/TowerWeapon.h"

namespace Logic::Shield {
class ShieldBase;
}

namespace Logic::Towers {

// One piece of a tower weapon. Its object has the tag "TowerWeapon".
class TowerWeaponPart : public Component, public IUniversalPart, public IFreezable {
 public:
  WeaponPartMaterial partMaterial = WeaponPartMaterial::Wood;
  float maxHealth = -1;                      // -1: it has none of its own, and never falls
  int detailIndex = SpriteSheet::OwnSprite;  // among the sprites of a special weapon
  // Optional. With it the piece breaks into debris and is switched off, without it the piece's own
  // body falls.
  Ref<WeaponDebris> weaponDebris;
  FIELDS(TowerWeaponPart, Component, partMaterial, maxHealth, detailIndex, weaponDebris)

  void Join(TowerWeapon& weapon);
  void ShowSprites(const SpriteSheet& full, const SpriteSheet& destroyed);

  void HitOutside(float force, bool isPenetration, Ref<SceneObject> source);  // goes to the weapon
  void HitInPart(float force);
  void ComeLoose();
  void Repair(float healthPercentage, bool forced);
  void SetFrozen(float duration);
  void SetFire(float duration, float damage) { parentWeapon->SetUnderFire(duration, damage); }
  void SetAcid(float duration, float damage) { parentWeapon->SetUnderAcid(duration, damage); }

  bool IsHasHealth() const { return maxHealth != -1; }
  float CurrentHealth() const { return health; }
  Ref<::FrozenPart> FrozenPart() const { return frozenPartChild; }
  // The first test is needed: a piece without health of its own holds -1 after Join and would
  // otherwise count as fallen.
  bool IsDestroyed() const override { return IsHasHealth() && health <= 0; }
  // Does nothing, because the answer is worked out from health.
  void SetIsDestroyed(bool) override {}
  Ref<Body> GetRigidbody() const override { return rigidbody; }
  Ref<SceneObject> GetSceneObject() const override { return object; }
  bool IsFrozen() const override { return isFrozen; }
  // Changes the flag alone, without ice, animator or timer.
  void SetIsFrozen(bool frozen) override { isFrozen = frozen; }
  void Freeze(float duration) override { SetFrozen(duration); }
  // Does nothing: a frozen piece thaws when its time is up or when it is rebuilt.
  void Unfreeze() override {}

  void OnEnabled() override;
  void OnDisabled() override;
  void OnTriggerEnter(Collider& other) override;
  void OnContactEnter(const Contact& contact) override;

  Ref<TowerWeapon> parentWeapon;
  bool isShieldDisable = false;
  bool isInvulnerability = false;  // under the energetic shield
  // The length of the last freeze asked for, not the time left. It is noted even if the piece was
  // inactive.
  float frozenTime = 0;

 private:
  void Rebuild();
  Routine StayFrozen(float duration);
  void Thaw();
  void ShieldEnabled(Ref<Shield::ShieldBase> shield);
  void ShieldDisabled(Ref<Shield::ShieldBase> shield);

  float health = 0;
  bool isFrozen = false;
  Ref<Body> rigidbody;
  Ref<PartFrozenDependency> frozenDependency;
  Ref<Animator> animator;
  Ref<::FrozenPart> frozenPartChild;
  RoutineHandle frost;
  // Noted by Join and restored by Rebuild.
  Ref<Transform> initialParent;
  Vector3 initialPosition, initialScale;
  Quaternion initialRotation;
};

}  // namespace Logic::Towers
