#include "game/combat/part/WeaponPart.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "game/level/objects/Explosive.h"
#include "runtime/object/Component.h"

// Beside a part: charges that go off when that breaks, and are whole again with it.
class ExplosivePartDependency : public Component {
 public:
  std::vector<Ref<Logic::Additional::Explosive>> explosive;
  FIELDS(ExplosivePartDependency, Component, explosive)

  void OnCreated() override;

 private:
  void Arm(Ref<WeaponPart>);
  void OnBroken(Ref<WeaponPart>);
};

void ExplosivePartDependency::OnCreated() {
  WeaponPart& part = *Get<WeaponPart>();
  part.Initialized.Add(this, &ExplosivePartDependency::Arm);
  part.Resetted.Add(this, &ExplosivePartDependency::Arm);
  part.BrokenBase.Add(this, &ExplosivePartDependency::OnBroken);
}

void ExplosivePartDependency::Arm(Ref<WeaponPart>) {
  for (const auto& charge : explosive) {
    if (!charge) continue;
    if (charge->IsExploded()) charge->ResetExplosion();  // back to its part, before it notes its place anew
    charge->InitExplosive(nullptr, GameSide::AI);
    charge->ResetExplosion();
  }
}

void ExplosivePartDependency::OnBroken(Ref<WeaponPart>) {
  for (const auto& charge : explosive)
    if (charge) charge->Explode(true, charge->maxDamageMultiplier, -1);
}
