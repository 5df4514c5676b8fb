#pragma once
#include "runtime/object/Event.h"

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
//   part.DamageValidation.AddValidator(this, &Armour::Soak, 0);
class WeaponPartDamageValidation {
 public:
  template <class T>
  using DamageValidationHandler = void (T::*)(WeaponPart& sender, Part::DamageValidationArgs& args);

  template <class T, class Base>
  void AddValidator(T* target, DamageValidationHandler<Base> handler, int priority) {
    Insert({priority, TypeName<Base>()}).Handler.Add(target, handler);
  }
  template <class T, class Base>
  void RemoveValidator(T* target, DamageValidationHandler<Base> handler) {
    for (auto item = damageValidation.begin(); item != damageValidation.end(); ++item)
      if (item->Handler.Remove(target, handler)) return Erase(item);
  }
  // Throws when a validator adds or removes one.
  void Invoke(WeaponPart& sender, Part::DamageValidationArgs& args) const;

 private:
  struct ValidationItem {
    ValidationItem(int priority, const std::string& ownerOfHandler)
        : Priority(priority), ownerOfHandler(&ownerOfHandler) {}
    std::string ToText() const;
    int Priority;
    const std::string* ownerOfHandler;  // methods have no names at run time, but their classes do
    Event<WeaponPart&, Part::DamageValidationArgs&> Handler;
  };
  ValidationItem& Insert(ValidationItem item);
  void Erase(std::vector<ValidationItem>::iterator item);

  std::vector<ValidationItem> damageValidation;
  int changes = 0;
};

}  // namespace Logic::Parts
