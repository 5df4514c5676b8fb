/*
 * Follows the mover's slipping state in two rhythms. On frames it switches the tracks' slipping on
 * and off, and on physics steps it holds the main body in place. Without a tracks module it does
 * neither.
 */
#include "game/modes/tank/player/drive/TankModeTankSlipper.h"

#include "game/combat/part/WeaponPart.h"
#include "game/modes/tank/player/TankModeTankFacade.h"
#include "game/modes/tank/player/TankModeTankPlatform.h"
#include "game/modes/tank/player/modules/TankModeTankModule_Tracks.h"
#include "game/modes/tank/player/modules/TankModeTankModule_Wheels.h"
#include "runtime/physics/Body.h"

void TankModeTankSlipper::Initialize(Ref<TankModeTankFacade> facade) {
  controller = facade;
  mover = facade->Mover();
  tracksModule = facade->Platform()->FirstModule<TankModeTankModule_Tracks>();
}

void TankModeTankSlipper::OnFrame() {
  // Acts on a change alone, so the tracks are not switched anew on each frame.
  if (mover && mover->IsSlipping() != isSlippingEnabled) SetSlipping(mover->IsSlipping());
}

void TankModeTankSlipper::SetSlipping(bool slipping) {
  // With either module missing, isSlippingEnabled stays as it was, so the switch is tried again on
  // the next frame.
  if (!tracksModule || !controller->Platform()->FirstModule<TankModeTankModule_Wheels>()) return;
  isSlippingEnabled = slipping;
  if (!slipping) return tracksModule->DisableSlipping();
  tracksModule->EnableSlipping();
  controller->MainCaterpillarPart()->GetRigidbody()->SetVelocity({});
}

// Taking its speed is not enough: within each step the rest of the tank would drag it a little down the slope.
void TankModeTankSlipper::OnPhysicsStep() {
  if (!mover || !tracksModule) return;
  // The tracks must touch the ground, so a tank in the air keeps falling even with both pedals
  // down.
  bool holds = mover->IsSlipping() && tracksModule->IsTouchGround();
  Body& body = *controller->MainCaterpillarPart()->GetRigidbody();
  if (holds) body.SetVelocity({});
  // The exchange stores the new state and returns the old one, so the locks change just when
  // holding begins or ends. Only x is locked here.
  if (std::exchange(isHolding, holds) != holds) body.SetLocks({.x = holds});
}
