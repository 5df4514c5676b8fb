#include "runtime/physics/joints/Joint.h"

#include "runtime/object/SceneObject.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/World.h"
#include "runtime/time/Time.h"

void Joint::OnCreated() { TakeZero(); }

void Joint::OnEnabled() {
  World::The().joints.push_back(this);
  // An object from a pool hangs where it is put now, not where it was made.
  if (!placed && !connectedBody) TakeAnchor();
  placed = true;
}

void Joint::OnDisabled() {
  Untie();
  std::erase(World::The().joints, this);
  if (object.IsActive()) return;
  placed = false;
  lastTurn = 0;
}

void Joint::SetConnectedBody(Ref<Body> body) {
  Untie();
  connectedBody = body;
  TakeZero();
}

void Joint::TakeZero() {
  lastTurn = 0;
  zeroAngle = SeenAngle(transform) - (connectedBody ? SeenAngle(connectedBody->transform) : 0);
  TakeAnchor();
}

void Joint::TakeAnchor() {
  if (!autoAnchor) return;
  connectedAnchor = WorldAnchor();
  if (connectedBody) connectedAnchor = connectedBody->transform.ToLocal(connectedAnchor);
}

Vector2 Joint::WorldAnchor() const { return transform.ToWorld(anchor); }
Vector2 Joint::WorldConnectedAnchor() const {
  return connectedBody ? Vector2(connectedBody->transform.ToWorld(connectedAnchor)) : connectedAnchor;
}

Vector2 Joint::OwnDirection(float degrees) const {
  return ToBody(transform, OwnBody()).Turn(Direction(degrees)).Normalized();
}
Vector2 Joint::ConnectedDirection(float degrees) const {
  if (!connectedBody) return Direction(degrees);
  return ToBody(connectedBody->transform, connectedBody.Get()).Turn(Direction(degrees)).Normalized();
}

Body* Joint::OwnBody() const { return Get<Body>().Get(); }

float Joint::TurnNow() const {
  float angle = SeenAngle(transform) - (connectedBody ? SeenAngle(connectedBody->transform) : 0);
  return lastTurn + DeltaAngle(lastTurn, angle - zeroAngle);
}

// Ties it as soon as both bodies are there, and anew when a scale has moved the anchors.
void Joint::Fit() {
  Body* own = OwnBody();
  bool lostOther = connectedBody.Id() != 0 && !connectedBody;  // destroyed: it must not hang on the world now
  b2Body* ownSolved = own ? own->solved : nullptr;
  b2Body* other = connectedBody ? connectedBody->solved : World::The().frame;
  if (!ownSolved || !other || lostOther || ownSolved == other) return Untie();
  lastTurn = TurnNow();

  Vector2 ownAnchor = ToBody(transform, own) * anchor;
  Vector2 otherAnchor =
      connectedBody ? ToBody(connectedBody->transform, connectedBody.Get()) * connectedAnchor : connectedAnchor;
  // What a motor has built up while it pressed on a limit goes away as slowly as it came, and the solver falls asleep
  // over it. So one that is to run back begins anew.
  bool fits = solved && !IsReversed() && Distance(ownAnchor, fittedAnchor) < 2e-3f &&
              Distance(otherAnchor, fittedConnectedAnchor) < 2e-3f && fittedCollide == collideConnected;
  if (!fits) {
    Untie();
    solved = Make({ownSolved, other, ownAnchor, otherAnchor, lastTurn});
    fittedAnchor = ownAnchor;
    fittedConnectedAnchor = otherAnchor;
    fittedCollide = collideConnected;
  }
  Tune();
}

void Joint::Untie() {
  if (!solved) return;
  World::The().solver.DestroyJoint(solved);
  solved = nullptr;
}

bool Joint::IsOverloaded() const {
  if (!solved || (breakForce <= 0 && breakTorque <= 0)) return false;
  float steps = 1 / Time::step;
  if (breakForce > 0 && FromSolver(solved->GetReactionForce(steps)).Length() > breakForce) return true;
  return breakTorque > 0 && std::fabs(solved->GetReactionTorque(steps)) / torqueScale > breakTorque;
}

void Joint::Break() {
  SetEnabled(false);
  Destroy(Ref<Component>(*this));
}
