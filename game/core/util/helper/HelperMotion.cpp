/*
 * Works out angles, travel times and curve points for moving objects, without keeping any state.
 * FlyObject uses GetCurvePoint to build a finished tween, and the two ChangeValueSide functions
 * work as a pair: one picks the direction, the other tells when the goal is reached.
 */
#include "game/core/util/helper/Helper.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/joints/Joint.h"

float Helper::GetRigidbodyCorrectAngle(const Body& body) { return NormalizeAngle(body.transform.LocalAngle()); }

// The sum is not normalized again, so it may leave the range of GetRigidbodyCorrectAngle.
float Helper::GetNextAngle(const Body& body) { return GetRigidbodyCorrectAngle(body) + body.Spin() * Time::frame; }

void Helper::LookAt2D(Transform& me, Vector2 eye, Vector2 target) { me.Turn(SignedAngle(eye, target - me.Position())); }

Helper::ChangeValueSide Helper::GetChangeValueSide(float actualValue, float finalValue) {
  // Equal values count as Increment, for which IsValueDestination is true at once.
  return finalValue >= actualValue ? ChangeValueSide::Increment : ChangeValueSide::Decrement;
}

bool Helper::IsValueDestination(float actualValue, float finalValue, ChangeValueSide type) {
  // An inequality allows for overshooting: going from 10 to 3 in steps of 4 ends at 2.
  if (type == ChangeValueSide::Decrement) return actualValue <= finalValue;
  return type == ChangeValueSide::Increment && actualValue >= finalValue;
}

float Helper::GetDurationBySpeed(const std::vector<Vector3>& path, float speed) {
  float length = 0;
  for (size_t i = 1; i < path.size(); i++) length += Distance(path[i - 1], path[i]);
  return length / speed;
}

void Helper::CreateMotor(JointMotor& motor2D, float speed, float torque) { motor2D = {speed, torque}; }

Vector2 Helper::GetCurvePoint(Vector2 pos1, Vector2 pos2, float offset) {
  Vector2 direction = (pos2 - pos1).Normalized();
  // The offset is at right angles to the way: from (0, 0) to (10, 0) an offset of 5 gives (5, 5),
  // and a negative one bends to the other side.
  return (pos1 + pos2) / 2 + Vector2{-direction.y, direction.x} * offset;
}

Tween Helper::FlyObject(SceneObject& obj, Vector2 startPos, Vector2 targetPos, float duration) {
  obj.transform.SetPosition(startPos);
  return MoveAlong(obj.transform, PathShape::Smooth, {GetCurvePoint(startPos, targetPos, 5), targetPos}, duration)
      .Ease(Ease::Linear);
}
