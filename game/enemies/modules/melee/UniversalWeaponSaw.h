/*
 * Declares the contact-driven saw module: its tunable values, the overrides through which the host
 * and the collision callbacks reach it, and the state it keeps between those callbacks. Entry
 * callbacks set the stay flags and references, stay callbacks use them together with the timers,
 * and exit callbacks clear them. Values listed in FIELDS are settings, while the members below
 * that list change during play.
 */
#pragma once
#include "game/combat/damage/IHasDamageMultipliers.h"
#include "game/core/sound/SoundName.h"
#include "game/core/values/ExtraValuesCollection.h"
#include "game/enemies/modules/UniversalWeaponBase.h"
#include "game/level/props/ICollisionDetector.h"
#include "runtime/time/Tween.h"

class EffectData;
namespace Logic::Defence {
class GroundDefenceBase;
}
namespace Logic::Towers {
class Tower;
}

namespace Logic::Weapon::UniversalWeapon {

// A spinning blade. It hurts what it touches, hard at first and then bit by bit, and shreds stones and barrels. On its
// host's order it is thrown, once.
class UniversalWeaponSaw : public UniversalWeaponBase, public ICollisionDetector, public IHasDamageMultipliers {
 public:
  // With both at zero or less the blade counts as blunt: entry and exit callbacks then skip damage
  // and tracking.
  float sawMinDamage = 25, sawMaxDamage = 55;  // while it stays, and at the first touch
  // Of the thrown one
  float sawChargeTime = 0.05f;
  float sawMaxRotationSpeed = 5;
  int sawHitCountToStopRotation = 30;
  // Enlarges the thrown saw and, equally, its launch impulse.
  float sawScaleFactor = 2.2f;
  float sawShootMultiplier = 2;  // also on the first touch of a defence, a part or a stickman

  // Seconds between repeated bites; each kind of target has its own timer for it.
  float sawStuckDamagePeriod = 0.5f;
  float sawStuckDamageRadius = 6;  // in a tower
  SoundName towerAttackSound;
  Ref<WeaponPart> weaponSaw;  // with a ProjectileRepeller
  // Both are off by default, so catapult parts and characters are not hurt unless this is set.
  bool damageCatapultParts = false, damageCharacters = false;
  Ref<EffectData> sawSparksFx;
  FIELDS(UniversalWeaponSaw, UniversalWeaponBase, sawMinDamage, sawMaxDamage, sawChargeTime, sawMaxRotationSpeed,
         sawHitCountToStopRotation, sawScaleFactor, sawShootMultiplier, sawStuckDamagePeriod, sawStuckDamageRadius,
         towerAttackSound, weaponSaw, damageCatapultParts, damageCharacters, sawSparksFx)

  bool IsShooted = false;
  // Public state set by the contact callbacks; IsStayInTower goes with stayedTower and changes
  // together with it.
  bool IsStayInTower = false, IsStayInShield = false;

  void Shoot();
  float GetModifiedDamage(float base) const;
  void GiveTowerDamage(float damage);
  void PlayTowerStaySound();
  void StopTowerStaySound();
  void TryPlayDamageFx(const Contact& contact) const;

  // Recharging and freeing do nothing, since a blade has no projectile loaded.
  void StartWeaponRecharge(bool) override {}
  void FreeLoadedWeapon() override {}
  void InitiazileWeapon(Ref<Global::LevelProjectileControll> controll, Ref<IUniversalWeaponBase> stageBase) override;
  void WeaponDestroyed() override;
  void Reset() override;
  void OnPartFrozen(WeaponPart& part) override;
  void OnPartUnFrozen(WeaponPart& part) override;
  void OnCharacterBeganDansing(Character::CharacterBase& character) override;
  void OnCharacterFinishedDansing(Character::CharacterBase& character) override;

  void OnDetectChildCollision2D(SceneObject& child, const Contact& contact) override;
  void OnDetectChildTrigger2D(SceneObject& child, Collider& other) override;
  void OnStayChildCollision2D(SceneObject& child, const Contact& contact) override;
  void OnStayChildTrigger2D(SceneObject& child, Collider& other) override;
  void OnExitChildTrigger2D(SceneObject& child, Collider& other) override;
  void OnExitChildCollision2D(SceneObject& child, const Contact& contact) override;
  // Hands out the module's own collection, so a change made through the pointer counts from the
  // next hit. The module keeps ownership.
  ExtraValuesCollection* DamageMultipliers() override { return &damageMultipliers; }

  void OnFrame() override;
  void OnDestroyed() override;

 private:
  // True once either this module or its host weapon is destroyed; most bites are refused from then
  // on.
  bool IsOut() const { return isDestroyed || baseController->IsBaseWeaponDestroyed(); }
  bool IsBlunt() const { return sawMinDamage <= 0 && sawMaxDamage <= 0; }
  // With the defaults the base is 55 * 2 = 110, before the damage multipliers are applied.
  float FirstBite() const { return GetModifiedDamage(sawMaxDamage * sawShootMultiplier); }
  bool IsTickDue(float& timer) const;
  Ref<WeaponPart> PartToCut(const Collider& other) const;
  void SawReaction(Collider& other) const;
  void BiteTower(const Contact& contact);
  void BiteDefence(const Contact& contact);
  void BitePet(const Contact& contact);
  void BitePart(const Contact& contact);
  void NoteShield(Collider& other, bool isInside);

  // Kept so that OnDestroyed can cancel a launch that has not happened yet.
  Tween shootTween;
  Ref<Towers::Tower> stayedTower;
  // Set and cleared together with isStayInDefence.
  Ref<Defence::GroundDefenceBase> stayedDefence;
  bool isStayInDefence = false;
  // Not reset when contact ends, so a later touch goes on from the time already gathered.
  float stayTimeInTower = 0, stayTimeInShield = 0, stayTimeInDefence = 0, stayTimeInCatapult = 0,
        stayTimeInCharacter = 0;
  ExtraValuesCollection damageMultipliers;
};

}  // namespace Logic::Weapon::UniversalWeapon
