#include "runtime/physics/Body.h"

#include "runtime/Log.h"
#include "runtime/object/SceneObject.h"
#include "runtime/physics/Physics.h"
#include "runtime/physics/World.h"
#include "runtime/physics/colliders/Collider.h"
#include "runtime/time/Time.h"

namespace {
constexpr float smallestMass = 1e-4f;
// The solver moves nothing further in one step than 2 of its lengths and a quarter turn; a little less is on the safe
// side.
constexpr float longestMove = 1.98f / solverScale;
constexpr float widestTurn = 89;

b2BodyType SolverKind(BodyKind kind) {
  return kind == BodyKind::Dynamic ? b2_dynamicBody : kind == BodyKind::Kinematic ? b2_kinematicBody : b2_staticBody;
}

// From the middle of a piece to its nearest side.
float HalfWidth(const b2Shape& shape) {
  if (shape.GetType() != b2Shape::e_polygon) return shape.GetType() == b2Shape::e_circle ? shape.m_radius : 0;
  const auto& polygon = static_cast<const b2PolygonShape&>(shape);
  float least = b2_maxFloat;
  for (int i = 0; i < polygon.m_count; i++)
    least = std::min(least, b2Dot(polygon.m_normals[i], polygon.m_vertices[i] - polygon.m_centroid));
  return least;
}

// What covers only half of its half width in a step passes through nothing. To search its way for hits all the same
// would take most of a step while shots lie between the parts of a unit.
bool MayPassThrough(const b2Body& body) {
  float way = body.GetLinearVelocity().Length() * Time::step;
  for (const b2Fixture* piece = body.GetFixtureList(); piece; piece = piece->GetNext())
    if (!piece->IsSensor() && way > HalfWidth(*piece->GetShape()) / 2) return true;
  return false;
}

// One number that is none would spread through the solver to all that touches the body.
template <class... Numbers>
bool AreFinite(const Body& body, Numbers... numbers) {
  if ((std::isfinite(numbers) && ...)) return true;
  Log::Error("a push or speed of '" + body.Name() + "' is no number; it is left out");
  return false;
}
}  // namespace

void Body::OnEnabled() {
  b2BodyDef start;
  start.type = SolverKind(kind);
  start.position = ToSolver(transform.Position());
  start.angle = SeenAngle(transform) * DegreesToRadians;
  start.linearVelocity = ToSolver(velocity);
  start.angularVelocity = spin * DegreesToRadians;
  start.userData.pointer = reinterpret_cast<uintptr_t>(this);
  World& world = World::The();
  solved = world.solver.CreateBody(&start);
  seen = 0;
  world.Add(*this);
  Apply();
}

void Body::OnDisabled() {
  while (!colliders.empty()) colliders.back()->Detach();
  World::The().Remove(*this);
  World::The().solver.DestroyBody(solved);
  solved = nullptr;
  lock = nullptr;
  moved = false;
  velocity = {};
  spin = 0;
  moveTarget.reset();
  turnTarget.reset();
}

void Body::OnFieldsWritten() { Apply(); }

void Body::Apply() {
  mass = std::max(mass, smallestMass);
  if (!solved) return;
  solved->SetType(SolverKind(kind));
  solved->SetEnabled(simulated);
  solved->SetGravityScale(gravityScale);
  solved->SetLinearDamping(drag);
  solved->SetAngularDamping(spinDrag);
  solved->SetFixedRotation(locks.rotation);
  solved->SetBullet(continuous);
  solved->SetAwake(true);
  PlaceLock();
  massStale = World::The().stale = true;
}

void Body::Settle() const {
  if (World::The().stale) World::The().Refresh();
}

// The solver can lock only the rotation. A free one may still turn about the place, or slide along the line, that this
// joint holds it to.
void Body::PlaceLock() {
  World& world = World::The();
  if (lock) world.solver.DestroyJoint(lock);
  lock = nullptr;
  if (!locks.x && !locks.y) return;
  b2Vec2 center = solved->GetWorldCenter();
  if (locks.x && locks.y) {
    b2RevoluteJointDef pin;
    pin.Initialize(world.frame, solved, center);
    lock = world.solver.CreateJoint(&pin);
  } else {
    b2WheelJointDef rail;
    rail.Initialize(world.frame, solved, center, locks.x ? b2Vec2(0, 1) : b2Vec2(1, 0));
    lock = world.solver.CreateJoint(&rail);
  }
}

void Body::TakePose() {
  if (transform.Changes() == seen) return;
  Vector2 place = transform.Position();
  float angle = Angle();
  seen = transform.Changes();
  depth = 0;
  for (const Transform* above = transform.Parent().Get(); above; above = above->Parent().Get()) depth++;

  // A parent that was written to without moving must not keep it awake.
  bool stands =
      Distance(place, FromSolver(solved->GetPosition())) < 1e-4f && angle == solved->GetAngle() * RadiansToDegrees;
  if (stands) return;
  // What was put elsewhere is drawn there at once.
  if (Distance(place, FromSolver(solved->GetPosition())) > 1e-3f) placeBefore = place;
  if (angle != solved->GetAngle() * RadiansToDegrees) angleBefore = angle;
  solved->SetTransform(ToSolver(place), angle * DegreesToRadians);
  if (lock) PlaceLock();
  // Nothing but its contacts has to be worked out for one that the solver does not move.
  if (kind == BodyKind::Dynamic) solved->SetAwake(true);
  for (b2ContactEdge* edge = solved->GetContactList(); edge; edge = edge->next) edge->other->SetAwake(true);
}

// The solver works with densities and forgets a mass that was set with every change of a shape. Triggers weigh nothing
// beside solid shapes.
void Body::TakeMass() {
  if (!massStale) return;
  massStale = false;
  if (kind != BodyKind::Dynamic) return;
  b2MassData whole{0, {0, 0}, 0};
  for (bool triggers : {false, true}) {
    if (whole.mass > 0) break;
    for (Collider* collider : colliders) {
      if (collider->trigger != triggers) continue;
      for (b2Fixture* fixture : collider->fixtures) {
        b2MassData piece;
        fixture->GetShape()->ComputeMass(&piece, 1);
        whole.mass += piece.mass;
        whole.center += piece.mass * piece.center;
        whole.I += piece.I;
      }
    }
  }
  if (whole.mass > 0) {
    whole.center *= 1 / whole.mass;
    whole.I = (whole.I / whole.mass - b2Dot(whole.center, whole.center)) * mass;
  } else {
    whole.I = mass * torqueScale / 8;  // a disc as wide as one unit
  }
  if (ownCenter) whole.center = ToSolver(ToBody(transform, this) * *ownCenter);
  whole.mass = mass;
  whole.I += mass * b2Dot(whole.center, whole.center);
  solved->SetMassData(&whole);
  if (lock) PlaceLock();
}

void Body::BeforeStep() {
  placeBefore = FromSolver(solved->GetPosition());
  angleBefore = solved->GetAngle() * RadiansToDegrees;
  if (continuous) solved->SetBullet(MayPassThrough(*solved));
  if (moveTarget || turnTarget) AimAtTargets();
}

// It gets just the speed that brings it there in this step, so that it meets what stands in the way.
void Body::AimAtTargets() {
  velocity = Velocity();
  spin = Spin();
  solved->SetBullet(true);
  float turn = turnTarget ? DeltaAngle(Angle(), *turnTarget) : 0;
  Vector2 place = moveTarget.value_or(Position());
  Vector2 way = place - Position();
  Vector2 jump = way - MoveTowards({}, way, longestMove);
  float spring = turn - std::clamp(turn, -widestTurn, widestTurn);
  if (jump != Vector2{} || spring != 0)
    solved->SetTransform(ToSolver(Position() + jump), (Angle() + spring) * DegreesToRadians);

  float step = Time::step;
  if (turnTarget) solved->SetAngularVelocity((turn - spring) * DegreesToRadians / step * (1 + step * spinDrag));
  if (!moveTarget) return;
  b2Vec2 center = solved->GetLocalCenter();
  b2Rot end(solved->GetAngle() + (turn - spring) * DegreesToRadians);
  b2Vec2 needed = ToSolver(place) + b2Mul(end, center) - solved->GetWorldCenter();
  needed *= 1 / step;
  // The solver takes its share for gravity and drag on the way.
  if (kind == BodyKind::Dynamic) needed = (1 + step * drag) * needed - step * gravityScale * ToSolver(Physics::gravity);
  solved->SetLinearVelocity(needed);
}

bool Body::IsMovedBySolver() const {
  if (!simulated || kind == BodyKind::Static) return false;
  return kind == BodyKind::Dynamic || solved->GetLinearVelocity() != b2Vec2(0, 0) || solved->GetAngularVelocity() != 0;
}

void Body::AfterStep() {
  moved = IsMovedBySolver();
  if (moved) WritePose();
  if (!moveTarget && !turnTarget) return;
  solved->SetBullet(continuous);
  if (moveTarget) solved->SetLinearVelocity(ToSolver(velocity));
  if (turnTarget) solved->SetAngularVelocity(spin * DegreesToRadians);
  moveTarget.reset();
  turnTarget.reset();
}

void Body::WritePose() {
  Vector2 place = FromSolver(solved->GetPosition());
  float angle = solved->GetAngle() * RadiansToDegrees;
  Vector3 now = transform.Position();
  if (now.x != place.x || now.y != place.y) transform.SetPosition({place, now.z});

  Vector3 angles = transform.LocalAngles();
  if (!transform.Parent() && angles.x == 0 && angles.y == 0) {
    if (angles.z != angle) transform.SetLocalAngles({0, 0, angle});
  } else if (float turn = DeltaAngle(SeenAngle(transform), angle); std::fabs(turn) > 1e-4f) {
    transform.SetRotation(Quaternion::Turn(turn) * transform.Rotation());
  }

  transform.ToWorld();
  seen = transform.Changes();
  for (Collider* collider : colliders)
    if (&collider->transform == &transform) collider->seen = seen;
}

std::optional<Matrix> Body::WayBack(float share) const {
  if (!moved) return std::nullopt;
  Vector2 place = transform.Position();
  float angle = solved->GetAngle() * RadiansToDegrees;
  // Code may have moved or turned it since the step; the other of the two goes on evenly.
  Vector2 way = Distance(place, FromSolver(solved->GetPosition())) < 1e-3f ? (placeBefore - place) * share : Vector2{};
  float turn = Angle() == angle ? (angleBefore - angle) * share : 0;
  if (!transform.Parent() && way.Length() < 1e-4f && std::fabs(turn) < 1e-3f) return std::nullopt;
  Vector2 right = Direction(turn), up{-right.y, right.x};
  return Matrix{right, up, {0, 0, 1}, place + way - right * place.x - up * place.y};
}

Vector2 Body::Position() const { return transform.Position(); }
float Body::Angle() const {
  if (!solved) return SeenAngle(transform);
  float angle = solved->GetAngle() * RadiansToDegrees;
  if (transform.Changes() == seen) return angle;
  float turn = DeltaAngle(angle, SeenAngle(transform));
  return std::fabs(turn) > 1e-4f ? angle + turn : angle;
}

Vector2 Body::Velocity() const { return solved ? FromSolver(solved->GetLinearVelocity()) : velocity; }
void Body::SetVelocity(Vector2 newVelocity) {
  if (!AreFinite(*this, newVelocity.x, newVelocity.y)) return;
  if (solved)
    solved->SetLinearVelocity(ToSolver(newVelocity));
  else
    velocity = newVelocity;
}
float Body::Spin() const { return solved ? solved->GetAngularVelocity() * RadiansToDegrees : spin; }
void Body::SetSpin(float newSpin) {
  if (!AreFinite(*this, newSpin)) return;
  if (solved)
    solved->SetAngularVelocity(newSpin * DegreesToRadians);
  else
    spin = newSpin;
}

Vector2 Body::WorldCenterOfMass() const {
  if (!solved) return transform.ToWorld(ownCenter.value_or(Vector2{}));
  World::The().Refresh();
  return FromSolver(solved->GetWorldCenter());
}
void Body::SetCenterOfMass(Vector2 center) {
  ownCenter = center;
  Apply();
}

void Body::ApplyImpulse(Vector2 impulse) {
  if (!AreFinite(*this, impulse.x, impulse.y)) return;
  if (kind != BodyKind::Dynamic) return;
  SetVelocity(Velocity() + impulse / mass);
}
void Body::ApplyImpulseAt(Vector2 impulse, Vector2 place) {
  if (!solved || !AreFinite(*this, impulse.x, impulse.y, place.x, place.y)) return;
  Settle();
  solved->ApplyLinearImpulse(ToSolver(impulse), ToSolver(place), true);
}
void Body::ApplySpinImpulse(float impulse) {
  if (!solved || !AreFinite(*this, impulse)) return;
  Settle();
  solved->ApplyAngularImpulse(impulse * torqueScale, true);
}
void Body::ApplyForce(Vector2 force) {
  if (solved && AreFinite(*this, force.x, force.y)) solved->ApplyForceToCenter(ToSolver(force), true);
}
void Body::ApplyForceAt(Vector2 force, Vector2 place) {
  if (!solved || !AreFinite(*this, force.x, force.y, place.x, place.y)) return;
  Settle();
  solved->ApplyForce(ToSolver(force), ToSolver(place), true);
}
void Body::ApplyTorque(float torque) {
  if (solved && AreFinite(*this, torque)) solved->ApplyTorque(torque * torqueScale, true);
}

void Body::MoveTo(Vector2 place) {
  if (solved && AreFinite(*this, place.x, place.y)) moveTarget = place;
}
void Body::TurnTo(float degrees) {
  if (solved && AreFinite(*this, degrees)) turnTarget = degrees;
}

void Body::Sleep() {
  if (solved) solved->SetAwake(false);
}
void Body::WakeUp() {
  if (solved) solved->SetAwake(true);
}
std::vector<Ref<Collider>> Body::Colliders() const {
  if (solved) World::The().Refresh();
  return {colliders.begin(), colliders.end()};
}
