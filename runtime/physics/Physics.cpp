/*
 * Answers which colliders overlap a shape and which ones a line meets. Overlap queries build their
 * shapes in world space, let the solver propose fixtures, test those exactly and sort the
 * colliders by id. Line queries first collect the colliders that hold the start, then add what the
 * solver's ray hits and sort by distance. Both cut the result to the filter's limit only at the
 * end, so that the limit keeps the first in order and not whatever the solver came upon first.
 */
#include "runtime/physics/Physics.h"

#include "runtime/object/Layers.h"
#include "runtime/object/SceneObject.h"
#include "runtime/physics/World.h"
#include "runtime/physics/colliders/Collider.h"
#include "runtime/physics/colliders/Shapes.h"

namespace {
// A ray without end still needs one that the solver can count with.
constexpr float longestRay = 10000;

bool Wants(const PhysicsFilter& filter, const Collider& collider) {
  // A trigger is found only when both the filter and the global switch allow it.
  if (collider.IsTrigger() && !(filter.triggers && Physics::findsTriggers)) return false;
  return LayerMask{filter.layers}.Has(collider.object.Layer());
}

// The whole search runs inside the constructor, so the references it holds need to last no longer
// than that.
class OverlapSearch : public b2QueryCallback {
 public:
  OverlapSearch(const b2Shape& shape, const PhysicsFilter& filter, std::vector<Ref<Collider>>& found)
      : shape(shape), filter(filter), found(found) {
    World::The().solver.QueryAABB(this, BoxAround(shape));
  }
  bool ReportFixture(b2Fixture* fixture) override {
    Collider& collider = ColliderOf(*fixture);
    // The solver's query compares only bounding boxes, so a fixture it reports may still lie apart
    // from the shape.
    if (Wants(filter, collider) && Touch(shape, Here(), *fixture->GetShape(), fixture->GetBody()->GetTransform()))
      found.push_back(collider);
    // Returning false would end the query at this fixture.
    return true;
  }

 private:
  const b2Shape& shape;
  const PhysicsFilter& filter;
  std::vector<Ref<Collider>>& found;
};

template <class T>
std::vector<T> Shortened(std::vector<T> found, const PhysicsFilter& filter) {
  // A negative limit counts as 0 and gives an empty list; with 5 found and a limit of 3, the first
  // 3 stay.
  found.resize(std::min(found.size(), static_cast<size_t>(std::max(filter.most, 0))));
  return found;
}

// Oldest first, each once.
// "found" is handed in only for its memory.
std::vector<Ref<Collider>> FindAllOverlaps(const Shapes& shapes, const PhysicsFilter& filter,
                                           std::vector<Ref<Collider>> found = {}) {
  // Changes that still wait must reach the solver before it is asked.
  World::The().Refresh();
  found.clear();
  shapes.Each([&](const b2Shape& shape) { OverlapSearch(shape, filter, found); });
  // Sorting also brings repeats together, which unique needs, as it drops only equal neighbours.
  // Repeats arise when a collider has several fixtures or the searched outline several pieces.
  std::sort(found.begin(), found.end(), [](const Ref<Collider>& a, const Ref<Collider>& b) { return a.Id() < b.Id(); });
  found.erase(std::unique(found.begin(), found.end()), found.end());
  return found;
}
std::vector<Ref<Collider>> FindOverlaps(const Shapes& shapes, const PhysicsFilter& filter) {
  return Shortened(FindAllOverlaps(shapes, filter), filter);
}
// Not shortened, because LineAll has to know every collider that holds its start, whatever the
// limit.
std::vector<Ref<Collider>> FindAllAt(Vector2 place, const PhysicsFilter& filter) {
  Shapes point;
  point.AddDisc(place, 0);
  return FindAllOverlaps(point, filter);
}

FlatMatrix Turned(float angle, Vector2 center) { return {Direction(angle), Direction(angle + 90), center}; }

class RaySearch : public b2RayCastCallback {
 public:
  RaySearch(Vector2 from, Vector2 way, const PhysicsFilter& filter, std::vector<RayHit>& hits)
      : length(way.Length()), filter(filter), hits(hits), startsIn(hits.size()) {
    World::The().solver.RayCast(this, ToSolver(from), ToSolver(from + way));
  }
  float ReportFixture(b2Fixture* fixture, const b2Vec2& place, const b2Vec2& normal, float share) override {
    Collider& collider = ColliderOf(*fixture);
    // To the solver, -1 means to go on as if this fixture were not there.
    if (!Wants(filter, collider)) return -1;
    RayHit hit{collider, FromSolver(place), {normal.x, normal.y}, share * length};
    auto known =
        std::find_if(hits.begin(), hits.end(), [&](const RayHit& other) { return other.collider == hit.collider; });
    // A collider of several fixtures is reported once for each, in no fixed order, and keeps its
    // nearest hit. One that holds the start already stands among the first startsIn entries and
    // stays at distance 0, even if the ray meets another of its pieces later.
    if (known == hits.end())
      hits.push_back(hit);
    else if (known - hits.begin() >= static_cast<std::ptrdiff_t>(startsIn) && hit.distance < known->distance)
      *known = hit;
    // 1 leaves the ray at full length, so that hits further on are reported too; returning the
    // share would cut it off here.
    return 1;
  }

 private:
  float length;
  const PhysicsFilter& filter;
  std::vector<RayHit>& hits;
  size_t startsIn;  // so many of the hits are colliders that hold the start
};
}  // namespace

std::vector<Ref<Collider>> Physics::OverlapPoint(Vector2 place, const PhysicsFilter& filter) {
  return Shortened(FindAllAt(place, filter), filter);
}

std::vector<Ref<Collider>> Physics::OverlapCircle(Vector2 center, float radius, const PhysicsFilter& filter) {
  Shapes shapes;
  shapes.AddDisc(center, radius);
  return FindOverlaps(shapes, filter);
}

void Physics::OverlapCircle(Vector2 center, float radius, const PhysicsFilter& filter,
                            std::vector<Ref<Collider>>& found) {
  Shapes shapes;
  shapes.AddDisc(center, radius);
  // The caller's vector is moved through the search and back, so that repeated calls can reuse its
  // memory.
  found = Shortened(FindAllOverlaps(shapes, filter, std::move(found)), filter);
}

std::vector<Ref<Collider>> Physics::OverlapBox(Vector2 center, Vector2 size, float angle, const PhysicsFilter& filter) {
  Shapes shapes(Turned(angle, center));
  shapes.AddBox({}, size);
  return FindOverlaps(shapes, filter);
}

std::vector<Ref<Collider>> Physics::OverlapCapsule(Vector2 center, Vector2 size, bool lying, float angle,
                                                   const PhysicsFilter& filter) {
  Shapes shapes(Turned(angle, center));
  shapes.AddCapsule({}, size, lying);
  return FindOverlaps(shapes, filter);
}

std::vector<Ref<Collider>> Physics::Overlap(const Collider& collider, const PhysicsFilter& filter) {
  std::vector<Ref<Collider>> found = FindAllOverlaps(collider.WorldShapes(), filter);
  // The collider overlaps itself; it is taken out before the cut so that it uses up none of the
  // limit.
  std::erase_if(found, [&](const Ref<Collider>& other) { return other.Get() == &collider; });
  return Shortened(std::move(found), filter);
}

std::vector<RayHit> Physics::LineAll(Vector2 from, Vector2 to, const PhysicsFilter& filter) {
  Vector2 way = to - from;
  std::vector<RayHit> hits;
  // The solver's ray does not report a solid shape that it starts in, so these are looked up
  // apart. With no surface to meet, their normal points back along the way.
  for (const Ref<Collider>& holder : FindAllAt(from, filter)) hits.push_back({holder, from, -way.Normalized(), 0});
  size_t startsIn = hits.size();
  // A line shorter than 0.0001 has no usable direction for the solver; only the colliders at its
  // start count then.
  if (way.SquaredLength() > 1e-8f) RaySearch(from, way, filter, hits);
  // Dropped only after the search, which needs them in the list to leave out their other pieces.
  if (!findsStart) hits.erase(hits.begin(), hits.begin() + static_cast<std::ptrdiff_t>(startsIn));
  // The id settles equal distances, so that the order does not depend on the solver.
  std::sort(hits.begin(), hits.end(), [](const RayHit& a, const RayHit& b) {
    return std::pair(a.distance, a.collider.Id()) < std::pair(b.distance, b.collider.Id());
  });
  return Shortened(std::move(hits), filter);
}

std::vector<RayHit> Physics::RayAll(Vector2 from, Vector2 direction, float length, const PhysicsFilter& filter) {
  // An infinite length becomes 10000, and a negative one 0, which leaves only the start to be
  // looked at.
  return LineAll(from, from + direction.Normalized() * std::clamp(length, 0.0f, longestRay), filter);
}

namespace {
RayHit Nearest(const std::vector<RayHit>& hits) { return hits.empty() ? RayHit{} : hits.front(); }
}  // namespace

RayHit Physics::Line(Vector2 from, Vector2 to, const PhysicsFilter& filter) {
  return Nearest(LineAll(from, to, filter));
}
RayHit Physics::Ray(Vector2 from, Vector2 direction, float length, const PhysicsFilter& filter) {
  return Nearest(RayAll(from, direction, length, filter));
}
