/*
 * Keeps the solver's fixtures in step with a collider's fields, layer, transform and nearest body.
 * Changes only mark the shape stale; Fit later compares and, where something differs, detaches the
 * old fixtures and attaches newly built ones. Questions such as Bounds or Contains don't read the
 * fixtures: they build the shapes anew in world space on each call, and so answer for the present
 * transform.
 */
#include "runtime/physics/colliders/Collider.h"

#include "runtime/object/SceneObject.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/Touches.h"
#include "runtime/physics/colliders/Shapes.h"

namespace {
// The solver lets slower hits end without a bounce.
constexpr float slowestBounce = 1 * solverScale;

std::vector<Vector2> CornersOf(const b2PolygonShape& polygon) {
  std::vector<Vector2> corners;
  for (int i = 0; i < polygon.m_count; i++) corners.push_back(FromSolver(polygon.m_vertices[i]));
  return corners;
}

std::vector<Vector2> CornersOf(const b2EdgeShape& edge) {
  return {FromSolver(edge.m_vertex1), FromSolver(edge.m_vertex2)};
}

// A circle has no corners, so points on its rim stand in for them: i = 8 gives a quarter turn, the
// topmost point.
std::vector<Vector2> CornersOf(const b2CircleShape& circle) {
  constexpr int count = 32;
  std::vector<Vector2> corners;
  for (int i = 0; i < count; i++)
    corners.push_back(
        FromSolver(circle.m_p + circle.m_radius * b2Rot(2 * b2_pi * static_cast<float>(i) / count).GetXAxis()));
  return corners;
}
}  // namespace

void Collider::OnEnabled() {
  World::The().colliders.push_back(this);
  ShapeChanged();
}

void Collider::OnDisabled() {
  Detach();
  std::erase(World::The().colliders, this);
  life++;
}

void Collider::OnDestroyed() { Touches::The().Forget(*this); }

void Collider::ShapeChanged() { shapeStale = World::The().stale = true; }

void Collider::Fit() {
  if (object.Layer() != seenLayer) {
    seenLayer = object.Layer();
    for (b2Fixture* fixture : fixtures) fixture->Refilter();
  }
  // The cheap way out. It needs a carrier, so a collider that has no fixtures goes on to look for
  // its body each time.
  if (carrier && !shapeStale && transform.Changes() == seen) return;
  Body* now = NearestBody();
  FlatMatrix space = ToBody(transform, now);
  seen = transform.Changes();
  // The transform has changed, but a collider that moved along with its body still has the same
  // matrix into it, and its fixtures can stay.
  if (carrier && !shapeStale && now == body && space.Matches(fitted)) return;
  Detach();
  if (now && !now->solved) return;  // its body is switched off, and it with that
  fitted = space;
  Attach(now, now ? *now->solved : *World::The().ground);
}

void Collider::Attach(Body* to, b2Body& newCarrier) {
  body = to;
  carrier = &newCarrier;
  if (body) body->colliders.push_back(this);
  Shapes shapes(fitted);
  Build(shapes);
  // CreateFixture copies the shape it is given, so the pieces here may go when Attach ends.
  shapes.Each([&](const b2Shape& shape) {
    b2FixtureDef piece;
    piece.shape = &shape;
    piece.friction = friction;
    piece.restitution = bounce;
    piece.restitutionThreshold = slowestBounce;
    piece.isSensor = trigger;
    piece.userData.pointer = reinterpret_cast<uintptr_t>(this);
    fixtures.push_back(carrier->CreateFixture(&piece));
  });
  carrier->SetAwake(true);
  if (body) body->massStale = World::The().stale = true;
  shapeStale = false;
}

// Does nothing when already detached. The carrier is cleared last, since the fixtures can only be
// destroyed through the body that made them.
void Collider::Detach() {
  if (!carrier) return;
  for (b2Fixture* fixture : fixtures) carrier->DestroyFixture(fixture);
  fixtures.clear();
  if (body) {
    std::erase(body->colliders, this);
    body->massStale = World::The().stale = true;
  }
  carrier = nullptr;
  body = nullptr;
}

// The search starts at the collider's own object, so a body beside it wins over one on a parent.
Body* Collider::NearestBody() const {
  for (const Transform* at = &transform; at; at = at->Parent().Get())
    for (Component* component : at->object.Components())
      if (Body* found = detail::As<Body>(component)) return found;
  return nullptr;
}

Ref<Body> Collider::GetBody() const { return NearestBody(); }

Shapes Collider::WorldShapes() const {
  Shapes shapes(ToBody(transform, nullptr));
  Build(shapes);
  return shapes;
}

Rect Collider::Bounds() const {
  std::optional<b2AABB> all;
  WorldShapes().Each([&](const b2Shape& shape) {
    if (all)
      all->Combine(BoxAround(shape));
    else
      all = BoxAround(shape);
  });
  // Without pieces there is still an answer: an empty rectangle at the object's position.
  if (!all) return {transform.Position().x, transform.Position().y, 0, 0};
  return Rect::Between(FromSolver(all->lowerBound), FromSolver(all->upperBound));
}

std::vector<std::vector<Vector2>> Collider::Pieces() const {
  std::vector<std::vector<Vector2>> pieces;
  // The lambda is generic so that each piece keeps its own type, which picks the matching
  // CornersOf.
  WorldShapes().Each([&](const auto& shape) { pieces.push_back(CornersOf(shape)); });
  return pieces;
}

// Measures from each piece to a circle of radius 0 and keeps the smallest gap. Without pieces the
// place itself comes back.
Vector2 Collider::NearestPoint(Vector2 place) const {
  b2CircleShape point;
  point.m_p = ToSolver(place);
  point.m_radius = 0;
  Vector2 nearest = place;
  float distance = INFINITY;
  WorldShapes().Each([&](const b2Shape& shape) {
    b2DistanceOutput gap = Gap(shape, Here(), point, Here());
    if (gap.distance >= distance) return;
    distance = gap.distance;
    nearest = distance < 10 * b2_epsilon ? place : FromSolver(gap.pointA);
  });
  return nearest;
}

bool Collider::Contains(Vector2 place) const {
  bool contains = false;
  WorldShapes().Each([&](const b2Shape& shape) { contains |= shape.TestPoint(Here(), ToSolver(place)); });
  return contains;
}

bool Collider::Touches(const Collider& other) const { return ::Touches::The().Exist(*this, other); }
std::vector<Contact> Collider::Contacts() { return ::Touches::The().Of(*this); }

void Collider::Ignore(Collider& other, bool ignore) {
  // Noted on both sides, so either collider can be asked. Erasing first drops colliders that are
  // gone and keeps the other from standing twice; with ignore false only the erasing remains.
  // Refilter then makes the solver decide anew about pairs it already has.
  auto note = [&](Collider& one, Collider& another) {
    std::erase_if(one.ignored, [&](const Ref<Collider>& known) { return !known || known == Ref<Collider>(another); });
    if (ignore) one.ignored.push_back(another);
    for (b2Fixture* fixture : one.fixtures) fixture->Refilter();
  };
  note(*this, other);
  note(other, *this);
}
