/*
 * Drives two spinning shields as one, passing each call on to both and keeping them opposite in
 * angle and direction. The inner object is switched off outside of use, and its angle is taken
 * from the outer one whenever it appears.
 */
#include "game/abilities/shields/spinning/DoubleSpinningShield.h"

#include "game/abilities/shields/spinning/SpinningShield.h"

namespace Logic::Shield {

void DoubleSpinningShield::InitShield(WeaponController& weapon) {
  ShieldBase::InitShield(weapon);
  innerShield->InitShield(weapon);
  // Its InitShield switches the object on, so this has to follow.
  innerShield->object.SetActive(false);
  outerShield->InitShield(weapon);
  // Comes last, since InitShield gives both the same direction.
  TurnAgainstEachOther();
}

void DoubleSpinningShield::Activate(bool) {
  ShowInnerOpposite();
  innerShield->Activate(false);
  outerShield->Activate(false);
}

void DoubleSpinningShield::ActivateForShop() {
  ShowInnerOpposite();
  innerShield->ActivateForShop();
  outerShield->ActivateForShop();
  TurnAgainstEachOther();
}

void DoubleSpinningShield::Deactivate() {
  outerShield->Deactivate();
  innerShield->Deactivate();
  innerShield->object.SetActive(false);
}

void DoubleSpinningShield::WeaponDestroyed() {
  ShieldBase::WeaponDestroyed();
  innerShield->WeaponDestroyed();
  outerShield->WeaponDestroyed();
}

void DoubleSpinningShield::ShowInnerOpposite() {
  // An outer angle of 30 degrees puts the inner at -150, straight across.
  innerShield->transform.SetAngles(outerShield->transform.Angles() - Vector3{0, 0, 180});
  innerShield->object.SetActive(true);
}

void DoubleSpinningShield::TurnAgainstEachOther() {
  innerShield->SetRotationSide(-1);
  outerShield->SetRotationSide(1);
}

}  // namespace Logic::Shield
