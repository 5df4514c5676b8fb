/*
 * Carries contacts from the base detector's sorting by tag to the status effects, which decide
 * what happens. The overridden handlers drop the contact source and pass what was found to Tell,
 * which calls the matching method on the collected effects in turn. Kinds with no override here,
 * such as presents, explosives and the tank mode parts, end in the base's empty handlers, so no
 * effect is told of them by kind. The repetition lives between enabling and disabling, held by one
 * routine handle.
 */
#pragma once
#include <list>

#include "game/combat/contacts/ContactsDetector.h"
#include "game/combat/reactions/EffectContactsReaction.h"

// Hands whatever enters it to the status effects on its object: at once, and again and again while it stays.
class ContactReactionArea : public ContactsDetector {
 public:
  GameSide owner = GameSide::Player1;  // the effects learn it when they are collected
  FIELDS(ContactReactionArea, ContactsDetector, owner, repeatRate)

  Event<Collider&> PreOnObjectDetected, PostOnObjectDetected;

  // In seconds; 0 or less repeats nothing. A running repetition keeps its period.
  float RepeatRate() const { return repeatRate; }
  void SetRepeatRate(float value);
  const std::vector<Ref<EffectContactsReaction>>& Effects();
  // For a contact that somebody else has found.
  void OnDetectObject(ContactSource contactSource, Collider& collider, float distanceToObject) {
    // Enters at the protected virtual step and does not call Enter itself; the finder's source and
    // distance go on unchanged.
    OnColliderDetected(contactSource, collider, distanceToObject);
  }

  void OnCreated() override;
  void OnEnabled() override { StartRepeating(); }
  // Must stay paired with OnEnabled, which starts the repetition anew.
  void OnDisabled() override { slowUpdate.Stop(); }
  void OnContactEnter(const Contact& contact) override;
  void OnTriggerEnter(Collider& other) override;
  void OnContactExit(const Contact& contact) override;
  void OnTriggerExit(Collider& other) override;

 protected:
  void OnColliderDetected(ContactSource source, Collider& collider, float distance) override;

  // The effect's method takes only the found thing, so from this call it cannot tell a touch from
  // a splash or a stay.
  void OnDetectWeaponPart(ContactSource, WeaponPart& found, float) override {
    Tell(&Effect::OnDetectWeaponPart, found);
  }
  void OnDetectProjectile(ContactSource, Logic::Projectile::BaseProjectile& found, float) override {
    Tell(&Effect::OnDetectProjectile, found);
  }
  void OnDetectSawTeeth(ContactSource, Logic::Projectile::SawProjectileTeeth& found, float) override {
    Tell(&Effect::OnDetectSawTeeth, found);
  }
  void OnDetectAllyProjectile(ContactSource, Logic::Towers::Weapon::AllyProjectile& found, float) override {
    Tell(&Effect::OnDetectAllyProjectile, found);
  }
  void OnDetectCharacterPart(ContactSource, Logic::Character::CharacterPart& found, float) override {
    Tell(&Effect::OnDetectCharacterPart, found);
  }
  void OnDetectTowerPart(ContactSource, Logic::Towers::TowerPart& found, float) override {
    Tell(&Effect::OnDetectTowerPart, found);
  }
  void OnDetectTowerWeapon(ContactSource, Logic::Towers::TowerWeaponPart& found, float) override {
    Tell(&Effect::OnDetectTowerWeapon, found);
  }
  void OnDetectShield(ContactSource, Logic::Shield::ShieldBase& found, float) override {
    Tell(&Effect::OnDetectShield, found);
  }
  void OnDetectFlyBonus(ContactSource, Logic::Additional::BaseBonus& found, float) override {
    Tell(&Effect::OnDetectFlyBonus, found);
  }
  void OnDetectWaveSkill(ContactSource, Logic::Skills::WaveSkill& found, float) override {
    Tell(&Effect::OnDetectWaveSkill, found);
  }
  void OnDetectDestroyedWeaponPart(ContactSource, WeaponDebrisParticle& found, float) override {
    Tell(&Effect::OnDetectDestroyedWeaponPart, found);
  }
  void OnDetectDestroyedGroundDefence(ContactSource, WeaponDebrisParticle& found, float) override {
    Tell(&Effect::OnDetectDestroyedGroundDefence, found);
  }
  void OnDetectDestroyedProjectilePart(ContactSource, Logic::Projectile::ProjectileDebrisParticle& found,
                                       float) override {
    Tell(&Effect::OnDetectDestroyedProjectilePart, found);
  }
  void OnDetectObstaclePart(ContactSource, Logic::Additional::Obstacle::ObstaclePart& found, float) override {
    Tell(&Effect::OnDetectObstaclePart, found);
  }
  void OnDetectGroundDefence(ContactSource, Logic::Part::GroundDefencePart& found, float) override {
    Tell(&Effect::OnDetectGroundDefence, found);
  }
  void OnDetectPlatform(ContactSource, SceneObject& found, float) override { Tell(&Effect::OnDetectPlatform, found); }
  void OnDetectTowerShieldSkill(ContactSource, SceneObject& found, float) override {
    Tell(&Effect::OnDetectTowerShieldSkill, found);
  }
  void OnDetectPlayerPet(ContactSource, PetWeaponGeneric& found, float) override {
    Tell(&Effect::OnDetectPlayerPet, found);
  }
  // The ground and the bounds give the effects a distance and no object. By the detector's
  // convention it is -1 for a touch, so an effect must not take it for a length.
  void OnDetectGround(ContactSource, SceneObject&, float distance) override { Tell(&Effect::OnDetectGround, distance); }
  void OnDetectGameBounds(ContactSource, float distance) override { Tell(&Effect::OnDetectGameBounds, distance); }

 private:
  using Effect = EffectContactsReaction;

  // Both types are deduced: Found is the class of the found thing, or float for the ground and the
  // bounds. The Effect method named by a handler must not be overloaded, or the compiler cannot
  // tell which one is meant.
  template <class Callback, class Found>
  void Tell(Callback callback, Found& found) {
    // The list is walked by reference, so nothing called from here may add to it or rebuild it. An
    // empty entry is passed over.
    for (const Ref<Effect>& effect : Effects())
      if (effect) (effect.Get()->*callback)(found);
  }
  void Enter(ContactSource source, Collider& collider);
  // Takes a handle of its own, so erasing the entry from detectedObjects cannot pull the argument
  // away.
  void Leave(Ref<Collider> collider);
  void StartRepeating();
  void Repeat();

  float repeatRate = 1;
  // No value and an empty list are different states: not collected yet, and collected with nothing
  // found.
  std::optional<std::vector<Ref<Effect>>> imposeEffects;
  // Erasing one entry of a list leaves iterators to the others valid.
  std::list<Ref<Collider>> detectedObjects;  // in the order of their entry, once for each contact
  RoutineHandle slowUpdate;
};
