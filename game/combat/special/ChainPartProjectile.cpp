/*
 * Frees a chain link from its parent once its hinge is gone, and restores it for another use.
 * InitPart must run first: it records the pose and hinge that ResetPart puts back, and finds the
 * body that the slow motion code scales. While time runs slow, that body is sped up to make up for
 * it.
 */
#include "game/combat/special/ChainPartProjectile.h"

#include "game/core/events/EventManager.h"
#include "game/core/scenes/InitController.h"
#include "game/level/props/ObjectDisabler.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/Physics.h"
#include "runtime/physics/joints/HingeJoint.h"

void ChainPartProjectile::InitPart() {
  initialPartParent = transform.Parent();
  initialPartPosition = transform.LocalPosition();
  initialPartRotation = transform.LocalRotation();
  initialPartScale = transform.LocalScale();
  isBreack = false;
  rigidbody = Get<Body>();
  const HingeJoint& hinge = *Get<HingeJoint>();
  hingeJointContainer = {hinge.ConnectedBody(), hinge.anchor, hinge.connectedAnchor};
  relatedDisabler = View::ObjectDisabler::Of(object);
  EventManager::slowMotionStarted.Add(this, &ChainPartProjectile::OnSlowMotionStarted);
  EventManager::slowMotionEnded.Add(this, &ChainPartProjectile::OnSlowMotionEnded);
}

void ChainPartProjectile::SetBreackForceForHingeJoin() {
  if (Ref<HingeJoint> hinge = Get<HingeJoint>()) hinge->breakForce = breackForceChain;
}

void ChainPartProjectile::ResetPart() {
  // The parent goes first, since the local values below are measured against it.
  transform.SetParent(initialPartParent);
  transform.SetLocalPosition(initialPartPosition);
  transform.SetLocalRotation(initialPartRotation);
  transform.SetLocalScale(initialPartScale);
  isBreack = false;

  HingeJoint& hinge = Get<HingeJoint>() ? *Get<HingeJoint>() : object.Add<HingeJoint>();
  hinge.autoAnchor = false;
  hinge.SetConnectedBody(hingeJointContainer.connectedBody);
  hinge.connectedAnchor = hingeJointContainer.connectedAnchor;
  hinge.anchor = hingeJointContainer.anchor;
  hinge.breakForce = 0;
  relatedDisabler->DisableClearing();
}

void ChainPartProjectile::OnFrame() {
  // The flag lets the link part from its parent once per reset, so that a parent given to it later
  // is left alone.
  if (isBreack || Get<HingeJoint>()) return;
  SetParent();
  isBreack = true;
}

// Half the time needs four times the weight; the scale gives it twice, and this the rest, as for the balls.
void ChainPartProjectile::OnPhysicsStep() {
  if (savedSlowMotionScale != 1 && rigidbody->Kind() == BodyKind::Dynamic)
    rigidbody->SetVelocity(rigidbody->Velocity() + Physics::gravity * Time::step * rigidbody->GravityScale());
}

void ChainPartProjectile::OnSlowMotionStarted() {
  if (!InitController::instance->isSlowmotionActive || rigidbody->Kind() != BodyKind::Dynamic || Time::scale == 0)
    return;
  // Any earlier scaling is undone first, so that a second start does not compound it. With none,
  // the saved 1 changes nothing.
  OnSlowMotionEnded();
  savedSlowMotionScale = Time::scale;
  ScaleMotion(1 / savedSlowMotionScale);
}

void ChainPartProjectile::OnSlowMotionEnded() { ScaleMotion(std::exchange(savedSlowMotionScale, 1)); }

// At a time scale of 0.5 the factor is 2: half the mass, but twice the gravity scale, velocity and
// spin. The end passes 0.5 and so reverses them.
void ChainPartProjectile::ScaleMotion(float factor) {
  rigidbody->SetMass(rigidbody->Mass() / factor);
  rigidbody->SetGravityScale(rigidbody->GravityScale() * factor);
  if (rigidbody->Kind() != BodyKind::Dynamic) return;
  rigidbody->SetVelocity(rigidbody->Velocity() * factor);
  rigidbody->SetSpin(rigidbody->Spin() * factor);
}
