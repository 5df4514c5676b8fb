#pragma once
#include <functional>
#include <vector>

class IDamageSource;
class WeaponPart;

namespace Logic::Part {

// One hit on its way to a part's health.
class DamageValidationArgs {
 public:
  DamageValidationArgs(IDamageSource* source, float initialDamage)
      : Damage(initialDamage), source(source), initialDamage(initialDamage) {}

  float Damage;  // what will be applied; below 0 it heals
  IDamageSource* Source() const { return source; }
  float InitialDamage() const { return initialDamage; }
  bool DamageAllowed() const { return damageAllowed; }
  void DisallowDamage() { damageAllowed = false; }

 private:
  IDamageSource* source;
  float initialDamage;
  bool damageAllowed = true;
};

}  // namespace Logic::Part

namespace Logic::Parts {

// Those who may soften, raise or forbid the damage of a part. All are asked, the highest priority first.
class WeaponPartDamageValidation {
 public:
  using DamageValidationHandler = std::function<void(WeaponPart& sender, Part::DamageValidationArgs& args)>;

  // The owner's id removes it again.
  void AddValidator(int ownerId, DamageValidationHandler handler, int priority);
  void RemoveValidator(int ownerId);
  void Invoke(WeaponPart& sender, Part::DamageValidationArgs& args) const;

 private:
  struct ValidationItem {
    int ownerId;
    int priority;
    DamageValidationHandler handler;
  };
  std::vector<ValidationItem> damageValidation;
};

}  // namespace Logic::Parts
