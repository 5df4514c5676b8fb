#pragma once
#include "game/abilities/shields/ShieldBase.h"

namespace Logic::Shield {

class SpinningShield;

// Two spinning shields that turn against each other. The inner one is there only while it is switched on.
class DoubleSpinningShield : public ShieldBase {
 public:
  Ref<SpinningShield> innerShield, outerShield;
  FIELDS(DoubleSpinningShield, ShieldBase, innerShield, outerShield)

  using ShieldBase::InitShield;
  void InitShield(WeaponController& weapon) override;
  void Activate(bool isPreview) override;
  void ActivateForShop() override;
  void Deactivate() override;
  void ShieldReact() override {}  // each of the two answers its own hits
  void WeaponDestroyed() override;

 private:
  void ShowInnerOpposite();
  void TurnAgainstEachOther();
};

}  // namespace Logic::Shield
