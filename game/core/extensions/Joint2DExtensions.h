#pragma once
#include "runtime/physics/joints/HingeJoint.h"

// Each of these changes a hinge's motor, switches it on and gives the hinge back.

inline HingeJoint& MotorWith(HingeJoint& joint, JointMotor motor) {
  joint.motor = motor;
  joint.useMotor = true;
  return joint;
}
inline HingeJoint& MotorWithSpeed(HingeJoint& joint, float motorSpeed) {
  return MotorWith(joint, {motorSpeed, joint.motor.strength});
}
// In spite of its name this one is given a speed too.
inline HingeJoint& MotorWithTorque(HingeJoint& joint, float motorSpeed) { return MotorWithSpeed(joint, motorSpeed); }
inline HingeJoint& MotorWithMul(HingeJoint& joint, float speedScaler, float torqueScaler = 1) {
  return MotorWith(joint, {joint.motor.speed * speedScaler, joint.motor.strength * torqueScaler});
}
inline HingeJoint& MotorWithAdd(HingeJoint& joint, float speedAdd, float torqueAdd = 0) {
  return MotorWith(joint, {joint.motor.speed + speedAdd, joint.motor.strength + torqueAdd});
}
inline HingeJoint& MotorWithSign(HingeJoint& joint, float speedSign, float torqueSign = 1) {
  return MotorWith(
      joint, {std::fabs(joint.motor.speed) * Sign(speedSign), std::fabs(joint.motor.strength) * Sign(torqueSign)});
}

// Ties it anew, after its bodies were moved by hand.
inline void FixConnectings(Joint& joint) { joint.SetConnectedBody(joint.ConnectedBody()); }

inline Vector2 GetWorldAnchor(const Joint& joint) { return joint.WorldAnchor(); }
inline Vector2 GetWorldConnectedAnchor(const Joint& joint) { return joint.WorldConnectedAnchor(); }
