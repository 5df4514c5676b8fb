/*
 * Declares a melee module that works by touch alone, with switches for which contacts count and
 * which targets can be hurt. Entry and stay callbacks go through the private handlers to
 * TryDamage, which passes each target to the method for its kind. Events let other code follow
 * detection and damage. The lists and routine handles at the end keep the sounds in step with what
 * is being touched.
 */
#pragma once
#include "game/combat/damage/IHasDamageMultipliers.h"
#include "game/core/sound/PlaySoundSettings.h"
#include "game/core/values/ExtraValuesCollection.h"
#include "game/enemies/modules/UniversalWeaponBase.h"
#include "game/level/props/ICollisionDetector.h"

class ChildToParentCollision;
class EffectData;
// The underlying type must match the one in the full definition.
enum class GameSide : int;

namespace Logic::Weapon::UniversalWeapon {

// Spikes, a blade or a mill wheel: it needs no recharge, and hurts whatever of the other side it touches.
class UniversalWeaponTrigger : public UniversalWeaponBase, public ICollisionDetector, public IHasDamageMultipliers {
 public:
  Ref<WeaponPart> basePart;  // that carries it
  Ref<ChildToParentCollision> trigger;
  // A fresh random value is drawn from the range for each hit, before multipliers are applied.
  RangedFloat hitDamage{25, 55}, stayDamage{10, 25};
  bool hasStayDamage = false;
  float stayDamageRate = 0.5f;  // seconds; it passes faster the more it touches
  // These select the callbacks that count, entry, stay and exit alike; by default only trigger
  // contacts do.
  bool triggerDamage = true, collisionDamage = false;
  bool damageCatapultParts = true, damageCharacters = true, damageTowerParts = true, damageGroundDefence = true;
  bool damageShields = true;
  // When set, a frozen base part still hurts, and freezing does not stop the loop.
  bool damageWhenFrozen = false;
  // An empty sound name means nothing is played.
  PlaySoundSettings staySfx, hitSfx;
  Ref<EffectData> fx;
  FIELDS(UniversalWeaponTrigger, UniversalWeaponBase, basePart, trigger, hitDamage, stayDamage, hasStayDamage,
         stayDamageRate, triggerDamage, collisionDamage, damageCatapultParts, damageCharacters, damageTowerParts,
         damageGroundDefence, damageShields, damageWhenFrozen, staySfx, hitSfx, fx)

  Event<SceneObject&, Collider&> ObjectDetected;  // before the damage
  // Raised for each hit that passed its checks, with the final modified damage.
  Event<Collider&, float> DamageDealled;
  // This and TriggerEnter2D come after the damage step and are raised even if nothing was hurt.
  Event<const Contact&> CollisionEnter2D;
  Event<Collider&> TriggerEnter2D;

  ::GameSide GameSide() const;
  // Gives access to the live collection, so changes made through it affect the next hit. Reset
  // clears them.
  ExtraValuesCollection* DamageMultipliers() override { return &damageMultipliers; }
  float GetModifiedDamage(float base) const;
  // Whether it is something to be heard grinding on: shields and stickmen are hurt, and are not.
  bool TryDamage(Collider& collider, float damage);
  void PlayStaySound();
  void StopStaySound();

  void InitiazileWeapon(Ref<Global::LevelProjectileControll> controll, Ref<IUniversalWeaponBase> stageBase) override;
  void Reset() override;
  void WeaponDestroyed() override;
  // There is no projectile to load or release, so both overrides are empty.
  void StartWeaponRecharge(bool) override {}
  void FreeLoadedWeapon() override {}
  void OnPartFrozen(WeaponPart& part) override;
  void OnPartUnFrozen(WeaponPart& part) override;
  void OnCharacterBeganDansing(Character::CharacterBase& character) override;
  void OnCharacterFinishedDansing(Character::CharacterBase& character) override;
  // The loop is held by the sound manager under this object's id, so it has to be stopped
  // explicitly here.
  void OnDestroyed() override { StopStaySound(); }

  void OnDetectChildCollision2D(SceneObject& child, const Contact& contact) override;
  void OnDetectChildTrigger2D(SceneObject& child, Collider& other) override;
  void OnStayChildCollision2D(SceneObject& child, const Contact& contact) override;
  void OnStayChildTrigger2D(SceneObject& child, Collider& other) override;
  void OnExitChildTrigger2D(SceneObject& child, Collider& other) override;
  void OnExitChildCollision2D(SceneObject& child, const Contact& contact) override;

 private:
  void OnBaseBroken(Ref<WeaponPart>);
  bool IsHarmless() const;
  void OnDetectChild(SceneObject& child, Collider& other);
  void OnStayChild(Collider& other);
  void OnExitChild(Collider& other);
  Routine SoundHitNextFrame();
  Routine ForgetLeftNextFrame();
  static void BreakStones(Collider& other);
  bool TryDamageShields(Collider& collider, float damage);
  bool TryDamageTower(Collider& collider, float damage);
  bool TryDamageGroundDefence(Collider& collider, float damage);
  bool TryDamageCatapult(Collider& collider, float damage);
  bool TryDamageCharacter(Collider& collider, float damage);
  void PlayEffect(Collider& other);

  ExtraValuesCollection damageMultipliers;
  // Shared by all contacts and not reset on exit.
  float stayTimer = 0;
  // The first list holds the touched objects that keep the loop going; the second holds those that
  // have left and are taken off it on the next frame.
  std::vector<Ref<SceneObject>> triggeredPartsWithSound, triggeredPartsWithSoundToRemove;
  Ref<Collider> actualTriggerCollider;
  // Checked before a routine is started, so that the exits or hits of one frame share a single
  // routine.
  RoutineHandle delayer, hitSfxDelayer;
};

}  // namespace Logic::Weapon::UniversalWeapon
