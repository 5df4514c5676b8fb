/*
 * Holds the numbers for an electric shock and reacts through the bare collider alone, leaving the
 * handlers for separate kinds of target empty.
 */
#pragma once
#include "game/combat/reactions/DummyEffectContactReaction.h"
#include "game/combat/reactions/IHasDamageEffect.h"
#include "game/combat/reactions/IHasDurationEffect.h"
#include "game/combat/reactions/IHasImposeDamageEffect.h"

// Electrifies whatever can be electrified, except on its owner's side.
class ElectricityEffectContactReaction : public DummyEffectContactReaction,
                                         public IHasDamageEffect,
                                         public IHasDurationEffect,
                                         public IHasImposeDamageEffect {
 public:
  // The setters write to these fields directly. There is no second value for one use and nothing
  // here to restore them, so a change stays until the next one.
  float imposeDamage = 50;
  float damagePerSecond = 10;
  float duration = 10;
  FIELDS(ElectricityEffectContactReaction, DummyEffectContactReaction, imposeDamage, damagePerSecond, duration)

  void SetDamagePerSecond(float damage) override { damagePerSecond = damage; }
  float GetDamagePerSecond() const override { return damagePerSecond; }
  void SetDuration(float seconds) override { duration = seconds; }
  float ImposeDamage() const override { return imposeDamage; }
  void SetImposeDamage(float damage) override { imposeDamage = damage; }

  // Compares sides with the stored owner, which is None until SetOwner is called.
  void OnObjectDetected(Collider& collider) override;
};
