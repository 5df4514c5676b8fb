#pragma once
#include <box2d/b2_distance.h>
#include <box2d/box2d.h>

#include "runtime/physics/FlatMatrix.h"

// The pieces of a collider as the solver takes them. The outlines added are in the collider's own space; "space" takes
// them into another.
class Shapes {
 public:
  explicit Shapes(const FlatMatrix& space = {}) : space(space) {}
  const FlatMatrix& Space() const { return space; }
  void SetSpace(const FlatMatrix& newSpace) { space = newSpace; }

  // At most 8 corners, and none of them inwards. One that encloses nothing is left out.
  void AddConvex(const std::vector<Vector2>& corners);
  void AddBox(Vector2 center, Vector2 size);
  void AddCircle(Vector2 center, float radius);
  void AddCapsule(Vector2 center, Vector2 size, bool lying);
  // Closed when it ends where it began.
  void AddLine(const std::vector<Vector2>& points, bool oneSided = false);
  // Is in that space already, and may be a point.
  void AddDisc(Vector2 center, float radius);

  template <class Visit>
  void Each(const Visit& visit) const {
    for (const b2PolygonShape& polygon : polygons) visit(polygon);
    for (const b2CircleShape& circle : circles) visit(circle);
    for (const b2EdgeShape& edge : edges) visit(edge);
  }

 private:
  void AddPolygon(std::vector<Vector2> corners);
  void AddSide(const std::vector<Vector2>& line);

  FlatMatrix space;
  std::vector<b2PolygonShape> polygons;
  std::vector<b2CircleShape> circles;
  std::vector<b2EdgeShape> edges;
};

// The pose of a shape that stands in the world's space already.
const b2Transform& Here();
// How far two shapes are from each other, without the thin skin that the solver gives to polygons. 0 when they touch.
b2DistanceOutput Gap(const b2Shape& a, const b2Transform& poseOfA, const b2Shape& b, const b2Transform& poseOfB);
bool Touch(const b2Shape& a, const b2Transform& poseOfA, const b2Shape& b, const b2Transform& poseOfB);
// Where they touch, and the direction from the first to the second. Returns the number of places.
int TouchPoints(const b2Shape& a, const b2Transform& poseOfA, const b2Shape& b, const b2Transform& poseOfB,
                b2WorldManifold& points);
b2AABB BoxAround(const b2Shape& shape);
