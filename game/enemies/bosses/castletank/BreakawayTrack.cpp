/*
 * Loosens a vehicle's wheels and track links, and restores them from the values noted on the way.
 * FallApart fills pieces and pins and Mend empties them, so a second FallApart without a Mend
 * between would record the loosened values as the originals.
 */
#include "game/enemies/bosses/castletank/BreakawayTrack.h"

#include "runtime/object/Layers.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/joints/HingeJoint.h"

void BreakawayTrack::FallApart(const std::vector<Ref<SceneObject>>& wheels,
                               const std::vector<Ref<SceneObject>>& links) {
  for (const Ref<SceneObject>& wheel : wheels)
    if (Ref<Body> body = wheel->Get<Body>()) Loosen(*body);
  for (const Ref<SceneObject>& link : links) {
    Ref<Body> body = link->Get<Body>();
    Ref<HingeJoint> hinge = link->Get<HingeJoint>();
    if (!body || !hinge) continue;
    // Loosen notes the spin drag, so it must run before the next line clears it.
    Loosen(*body);
    body->SetSpinDrag(0);
    // The whole joint is noted because it may be gone once it breaks; Mend then adds a new one.
    pins.push_back({link, hinge->ConnectedBody(), hinge->anchor, hinge->useLimits, hinge->limits});
    // So low a limit lets the joint give way under a slight load.
    hinge->breakForce = 1;
  }
}

void BreakawayTrack::Loosen(Body& body) {
  pieces.push_back({body, body.object.Layer(), body.Mass(), body.SpinDrag()});
  body.object.SetLayer(Layers::Number("EnemyWeaponLayer"));
  body.SetMass(3);
}

void BreakawayTrack::Mend() {
  for (const Piece& piece : std::exchange(pieces, {})) {
    piece.body->object.SetLayer(piece.layer);
    piece.body->SetMass(piece.mass);
    piece.body->SetSpinDrag(piece.spinDrag);
  }
  for (const Pin& pin : std::exchange(pins, {})) {
    Ref<HingeJoint> hinge = pin.link->Get<HingeJoint>();
    if (!hinge) hinge = pin.link->Add<HingeJoint>();
    hinge->breakForce = 0;
    hinge->anchor = pin.anchor;
    hinge->useLimits = pin.useLimits;
    hinge->limits = pin.limits;
    hinge->SetConnectedBody(pin.holder);
  }
}
