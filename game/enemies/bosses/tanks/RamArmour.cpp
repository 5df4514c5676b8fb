#include "game/combat/damage/IDamageSource.h"
#include "game/combat/part/WeaponPart.h"
#include "runtime/object/Component.h"

// On the unit of a boss: it is to be shot down. A ram that leans on a part hurts it at every moment, and would wear the
// whole boss down within seconds.
class RamArmour : public Component {
 public:
  float letsThrough = 1;  // that share of a ram's harm
  FIELDS(RamArmour, Component, letsThrough)

  void OnCreated() override;

 private:
  void OnPartDamage(WeaponPart& part, Logic::Part::DamageValidationArgs& args);
};

void RamArmour::OnCreated() {
  for (const Ref<WeaponPart>& part : GetAllBelow<WeaponPart>(Inactive::Include))
    part->DamageValidation.AddValidator(this, &RamArmour::OnPartDamage, 0);
}

void RamArmour::OnPartDamage(WeaponPart&, Logic::Part::DamageValidationArgs& args) {
  auto* source = dynamic_cast<IDamageSourceTag*>(args.Source());
  if (source && source->Tags().Contains("Ram")) args.Damage *= letsThrough;
}
