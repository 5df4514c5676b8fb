/*
 * Turns outlines into the solver's polygons, circles and edges. An outline is taken through the
 * current space first, then checked, and scaled to solver units last, so the limits below are in
 * units of that space. What is too small is left out, except a disc given directly. The free
 * functions measure gaps, contacts and bounds of the finished shapes with the solver's own
 * routines.
 */
#include "runtime/physics/colliders/Shapes.h"

#include "runtime/physics/World.h"

namespace {
// Corners nearer to each other are one to the solver, and what then encloses nothing, or is a mere line beside its
// length, would stop it.
constexpr float nearestCorners = 0.5f * b2_linearSlop / solverScale;
constexpr float smallestArea = 1e-4f;
constexpr float thinnest = 1e-6f;

// Each corner is compared with all those kept so far, not just its neighbour, and the first of a
// close pair stays. The extra hundredth leaves room for rounding at the solver's own limit.
std::vector<Vector2> WithoutDoubles(const std::vector<Vector2>& corners) {
  std::vector<Vector2> distinct;
  for (Vector2 corner : corners)
    if (std::none_of(distinct.begin(), distinct.end(),
                     [&](Vector2 other) { return Distance(corner, other) < nearestCorners * 1.01f; }))
      distinct.push_back(corner);
  return distinct;
}

// Of three corners in a line the solver can't tell which is the outer one, and then finds no way round.
std::vector<Vector2> WithoutFlatCorners(std::vector<Vector2> corners) {
  constexpr float flattest = 2e-3f;
  for (size_t i = 0; corners.size() >= 3 && i < corners.size();) {
    Vector2 before = corners[(i + corners.size() - 1) % corners.size()];
    Vector2 way = corners[(i + 1) % corners.size()] - before;
    // The cross product divided by the length of the way is the corner's distance from the line
    // between its neighbours. With these at {0, 0} and {2, 0}, a corner at {1, 0.001} gives 0.002
    // against 0.004 and goes.
    bool isFlat = std::fabs(Cross(way, corners[i] - before)) < flattest * way.Length();
    if (isFlat) corners.erase(corners.begin() + static_cast<std::ptrdiff_t>(i));
    // Taking a corner away gives its neighbours a new line to be measured against, so the search
    // starts over.
    i = isFlat ? 0 : i + 1;
  }
  return corners;
}

// Adds up a fan of triangles around the first corner. The sign is dropped, as a mirrored space
// turns the direction round.
float Area(const std::vector<Vector2>& corners) {
  float twice = 0;
  for (size_t i = 2; i < corners.size(); i++) twice += Cross(corners[i - 1] - corners[0], corners[i] - corners[0]);
  return std::fabs(twice) / 2;
}

bool EnclosesSomething(const std::vector<Vector2>& corners) {
  float length = 0;
  for (Vector2 corner : corners) length = std::max(length, Distance(corner, corners[0]));
  // The second limit takes over beyond a length of 10: at 100 the area must exceed 0.01 instead of
  // 0.0001.
  return Area(corners) > std::max(smallestArea, thinnest * length * length);
}

// A circle's radius is its real size and stays; that of polygons and edges is only skin. The proxy
// points into the shape, which must outlive it.
b2DistanceProxy ProxyOf(const b2Shape& shape) {
  b2DistanceProxy proxy;
  proxy.Set(&shape, 0);
  if (shape.GetType() != b2Shape::e_circle) proxy.m_radius = 0;
  return proxy;
}
}  // namespace

void Shapes::AddConvex(const std::vector<Vector2>& corners) {
  std::vector<Vector2> there;
  for (Vector2 corner : corners) there.push_back(space * corner);
  AddPolygon(std::move(there));
}

void Shapes::AddBox(Vector2 center, Vector2 size) {
  Vector2 half = size / 2;
  AddConvex({center - half, center + Vector2{half.x, -half.y}, center + half, center + Vector2{-half.x, half.y}});
}

void Shapes::AddCircle(Vector2 center, float radius) {
  // Radius 0.5 in a space scaled 2 by 3 gives 1.5.
  float size = std::fabs(radius) * std::max(space.x.Length(), space.y.Length());
  if (size > nearestCorners) AddDisc(space * center, size);
}

void Shapes::AddCapsule(Vector2 center, Vector2 size, bool lying) {
  Vector2 along = lying ? space.x : space.y, across = lying ? space.y : space.x;
  float length = std::fabs(lying ? size.x : size.y) * along.Length();
  float radius = std::fabs(lying ? size.y : size.x) * across.Length() / 2;
  // Put this way round, the test also turns away a radius that is not a number.
  if (!(radius > nearestCorners)) return;
  Vector2 middle = space * center;
  // Size {1, 2}, upright and unscaled, has radius 0.5 and ends 0.5 from the middle. One that is
  // wider than long gets 0 here and stays a single disc.
  Vector2 toEnd = along.Normalized() * std::max(0.0f, length / 2 - radius);
  AddDisc(middle + toEnd, radius);
  if (toEnd == Vector2{}) return;
  AddDisc(middle - toEnd, radius);
  Vector2 side = Vector2{-toEnd.y, toEnd.x}.Normalized() * radius;
  AddPolygon({middle - toEnd - side, middle + toEnd - side, middle + toEnd + side, middle - toEnd + side});
}

// The solver smooths the seams only of edges that are solid from one side, so the line is laid once each way.
void Shapes::AddLine(const std::vector<Vector2>& points, bool oneSided) {
  std::vector<Vector2> line;
  for (Vector2 point : points)
    if (line.empty() || Distance(space * point, line.back()) > 2 * nearestCorners) line.push_back(space * point);
  if (line.size() < 2) return;
  // The solver's one-sided edges are solid towards the right of their way, so the reversed line is
  // met from the left of the given one. Mirroring swaps left and right, and then the line as given
  // is the one to lay.
  bool isMirrored = Cross(space.x, space.y) < 0;
  if (!oneSided || isMirrored) AddSide(line);
  std::reverse(line.begin(), line.end());
  if (!oneSided || !isMirrored) AddSide(line);
}

// Each edge is told its neighbours. An open line is taken to go straight on, so that the next one joins it smoothly.
void Shapes::AddSide(const std::vector<Vector2>& line) {
  size_t last = line.size() - 1;
  // A triangle that returns to its start has 4 points, so last is 3. Going to a point and back has
  // last 2 and stays open.
  bool isClosed = last > 2 && Distance(line[0], line[last]) <= 2 * nearestCorners;
  // An open line from {0, 0} to {1, 0} gets {-1, 0} as the point before it.
  Vector2 before = isClosed ? line[last - 1] : line[0] * 2 - line[1];
  Vector2 after = isClosed ? line[1] : line[last] * 2 - line[last - 1];
  for (size_t i = 0; i < last; i++)
    edges.emplace_back().SetOneSided(ToSolver(i > 0 ? line[i - 1] : before), ToSolver(line[i]), ToSolver(line[i + 1]),
                                     ToSolver(i + 1 < last ? line[i + 2] : after));
}

void Shapes::AddPolygon(std::vector<Vector2> corners) {
  corners = WithoutFlatCorners(WithoutDoubles(corners));
  if (corners.size() < 3 || !EnclosesSomething(corners)) return;
  // The filters above only take corners away, so the limit stated for AddConvex is what makes them
  // fit here.
  b2Vec2 points[b2_maxPolygonVertices];
  for (size_t i = 0; i < corners.size(); i++) points[i] = ToSolver(corners[i]);
  // Set finds the hull itself, so the direction of the corners doesn't matter.
  polygons.emplace_back().Set(points, static_cast<int>(corners.size()));
}

void Shapes::AddDisc(Vector2 center, float radius) {
  b2CircleShape& circle = circles.emplace_back();
  circle.m_p = ToSolver(center);
  circle.m_radius = radius * solverScale;
}

const b2Transform& Here() {
  static const b2Transform here({0, 0}, b2Rot(0));
  return here;
}

b2DistanceOutput Gap(const b2Shape& a, const b2Transform& poseOfA, const b2Shape& b, const b2Transform& poseOfB) {
  b2DistanceInput input;
  input.proxyA = ProxyOf(a);
  input.proxyB = ProxyOf(b);
  input.transformA = poseOfA;
  input.transformB = poseOfB;
  input.useRadii = true;
  b2SimplexCache cache;
  // b2Distance reads the count before it writes the cache; 0 makes it start afresh.
  cache.count = 0;
  b2DistanceOutput output;
  b2Distance(&output, &cache, &input);
  return output;
}

bool Touch(const b2Shape& a, const b2Transform& poseOfA, const b2Shape& b, const b2Transform& poseOfB) {
  // The gap is in solver units and computed in floats, hence a small tolerance instead of 0.
  return Gap(a, poseOfA, b, poseOfB).distance < 10 * b2_epsilon;
}

int TouchPoints(const b2Shape& a, const b2Transform& poseOfA, const b2Shape& b, const b2Transform& poseOfB,
                b2WorldManifold& points) {
  b2Manifold manifold;
  bool roundA = a.GetType() == b2Shape::e_circle, roundB = b.GetType() == b2Shape::e_circle;
  bool edgeA = a.GetType() == b2Shape::e_edge, edgeB = b.GetType() == b2Shape::e_edge;
  // The solver has no routine for two edges.
  if (edgeA && edgeB) return 0;
  // The routines want an edge first, and a polygon before a circle. A circle against a polygon is
  // therefore asked the other way round, and the normal turned back to point from the first to the
  // second. The swapped pair never swaps again.
  if (edgeB || (roundA && !roundB)) {
    int count = TouchPoints(b, poseOfB, a, poseOfA, points);
    points.normal = -points.normal;
    return count;
  }
  if (edgeA && roundB)
    b2CollideEdgeAndCircle(&manifold, static_cast<const b2EdgeShape*>(&a), poseOfA,
                           static_cast<const b2CircleShape*>(&b), poseOfB);
  else if (edgeA)
    b2CollideEdgeAndPolygon(&manifold, static_cast<const b2EdgeShape*>(&a), poseOfA,
                            static_cast<const b2PolygonShape*>(&b), poseOfB);
  else if (roundA)
    b2CollideCircles(&manifold, static_cast<const b2CircleShape*>(&a), poseOfA, static_cast<const b2CircleShape*>(&b),
                     poseOfB);
  else if (roundB)
    b2CollidePolygonAndCircle(&manifold, static_cast<const b2PolygonShape*>(&a), poseOfA,
                              static_cast<const b2CircleShape*>(&b), poseOfB);
  else
    b2CollidePolygons(&manifold, static_cast<const b2PolygonShape*>(&a), poseOfA,
                      static_cast<const b2PolygonShape*>(&b), poseOfB);
  // The radii include the skin here, unlike in Gap, so polygons a hair apart can still have
  // points. With a count of 0 there is nothing to read in them.
  points.Initialize(&manifold, poseOfA, a.m_radius, poseOfB, b.m_radius);
  return manifold.pointCount;
}

b2AABB BoxAround(const b2Shape& shape) {
  b2AABB box;
  shape.ComputeAABB(&box, Here(), 0);
  // ComputeAABB widens the box by the radius. For polygons and edges that is only skin and is
  // taken off again; for a circle it is the size itself.
  b2Vec2 skin = shape.GetType() != b2Shape::e_circle ? b2Vec2(shape.m_radius, shape.m_radius) : b2Vec2(0, 0);
  box.lowerBound += skin;
  box.upperBound -= skin;
  return box;
}
