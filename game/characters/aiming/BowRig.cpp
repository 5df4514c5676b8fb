/*
 * Poses the limbs, bow and string for an archer's aim, and lets bow and arrow fall from his hands.
 * The forearm's rest height is measured from the bow point in the upper arm's own space, so it
 * depends on how that arm is turned at the moment of the call.
 */
#include "game/characters/aiming/BowRig.h"

#include "runtime/graphics/renderers/LineRenderer.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/math/Random.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/joints/FixedJoint.h"
#include "runtime/physics/joints/HingeJoint.h"

namespace Logic::Character {

// Detached first, so that the arm no longer carries it; a body then takes over the hand's
// velocity. What has fallen is destroyed after a delay of 6.
static void LetFall(SceneObject& held, const Transform& hand) {
  held.transform.SetParent(nullptr);
  if (Ref<::Body> body = held.Get<::Body>()) {
    body->SetKind(BodyKind::Dynamic);
    body->SetVelocity(hand.Get<::Body>()->Velocity());
  }
  Destroy(held, 6);
}

void BowRig::ResetShhoting() {
  shooted = false;
  k = armRatio;
  angle = 0;
  pauseBegan = 0;
}

float BowRig::ForearmRestHeight() const { return R_arm->ToLocal(bow_point->Position()).y + 1.607f; }

// A bow at 30 degrees gives asin(0.5 * 0.4334), about 12.5 degrees. With k below 1 the asin stays
// within its domain.
float BowRig::BowArmLead(float bowAngle) const {
  return std::asin(std::sin(bowAngle * DegreesToRadians) * k) * RadiansToDegrees;
}

void BowRig::TurnHead(float bowAngle) {
  // At 25 degrees or more either way the head keeps its last angle.
  if (std::fabs(bowAngle) < 25) head->SetAngle(bowAngle);
}

void BowRig::Reset_R_arm_part() {
  R_arm_part->SetLocalPosition({0, ForearmRestHeight(), 0});
  R_arm_spr_rnd->SetEnabled(true);
}

void BowRig::ResetBowString() { bowstring->points = bowStringPositions; }

void BowRig::LowerForearm() {
  ResetBowString();
  R_arm_part->SetLocalPosition({0, -0.76f, 0});
  R_arm_spr_rnd->SetEnabled(true);
}

void BowRig::LoosenForearm() {
  R_arm_part->Get<::Body>()->SetKind(BodyKind::Dynamic);
  R_arm_part->Get<HingeJoint>()->SetEnabled(true);
  LowerForearm();
}

float BowRig::ReleaseDelay() { return Random::Shared().Range(0.1f, 0.3f); }

void BowRig::ReleaseBow() {
  if (!bow) return;
  // Left enabled, the joint would go on holding the bow that is meant to fall.
  if (Ref<FixedJoint> grip = bow->Get<FixedJoint>()) grip->SetEnabled(false);
  LetFall(bow->object, *L_arm_part);
}

void BowRig::DropArrow(Ref<SceneObject> nocked) {
  if (nocked) LetFall(*nocked, *R_arm_part);
}

}  // namespace Logic::Character
