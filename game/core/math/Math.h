#pragma once
#include <array>
#include <vector>

#include "runtime/math/Vector.h"

// Lines, intervals, equations and Bézier curves in the plane.
namespace Utils::Math {

constexpr float E = 2.7182817f;

// y = k·x + b. A vertical line has no number for k, and its x in b.
struct LineEquation {
  float k = 0, b = 0;

  LineEquation() = default;
  LineEquation(float k, float b) : k(k), b(b) {}
  LineEquation(Vector2 linePoint1, Vector2 linePoint2);

  bool IsVertical() const { return std::isnan(k); }
  LineEquation GetPerpendicular(Vector2 linePoint) const;
};

// Solve gives the value at x, not a root.
struct QuadraticEquation {
  float a = 0, b = 0, c = 0;
  float Solve(float x) const { return (a * x + b) * x + c; }
};
struct CubicEquation {
  float a = 0, b = 0, c = 0, d = 0;
  float Solve(float x) const { return ((a * x + b) * x + c) * x + d; }
};

inline bool IsZero(double d) { return -1e-9 < d && d < 1e-9; }
float Remap(float inMin, float inMax, float outMin, float outMax, float value);  // never beyond the ends
float RandomSign();

float Descriminant(const QuadraticEquation& equation);
// False without real roots. A single root is given twice.
bool SolveQuadraticEquation(const QuadraticEquation& equation, Vector2& res);
// How many real roots c0·x³ + c1·x² + c2·x + c3 has; the other results are no numbers. c0 may be 0.
int SolveCubic(double c0, double c1, double c2, double c3, double& s0, double& s1, double& s2);
std::vector<double> SolveCubicEquation(const CubicEquation& equation);

inline LineEquation GetLineEquation(Vector2 linePoint1, Vector2 linePoint2) { return {linePoint1, linePoint2}; }
inline LineEquation GetPerpendicularLineEquation(Vector2 linePoint, LineEquation lineEquation) {
  return lineEquation.GetPerpendicular(linePoint);
}
// Not finite for parallel lines.
Vector2 GetLinesCrossPoint(LineEquation line1Equation, LineEquation line2Equation);
Vector2 GetLinesCrossPoint(Vector2 line1Start, Vector2 line1End, Vector2 line2Start, Vector2 line2End);
Vector2 GetClosestPoint(LineEquation lineEquation, Vector2 toPoint);
float GetDistanceToLine(LineEquation lineEquation, Vector2 toPoint);
bool IsSegmentIntersectsPoint(Vector2 segmentStart, Vector2 segmentEnd, Vector2 point, float radius);
bool PointUnderOrLeftLine(Vector2 point, LineEquation line, bool trueResultIfLineIncludesPoint = false);

// A segment is the interval between its x and its y, in either order.
Vector2 Sort1D(Vector2 segment);
bool IsIntersects1D(Vector2 firstSegment, Vector2 secondSegment);
float GetIntersectsWidth1D(Vector2 firstSegment, Vector2 secondSegment);

// The upper and the right edge are outside.
bool PointInsideRect(Vector2 firstCorner, Vector2 secondCorner, Vector2 point);
// The intersection is written in any case: with a negative size when they lie apart.
bool TryGetIntersection(const Rect& firstRect, const Rect& secondRect, bool includeZeroSize, Rect& intersection);
bool IsInside(const Rect& outterRect, const Rect& innerRect);

Vector2 GetBezierPointQuadratic(Vector2 baseStart, Vector2 baseMiddle, Vector2 baseEnd, float t);
Vector2 GetBezierPointCubic(Vector2 baseA, Vector2 baseB, Vector2 baseC, Vector2 baseD, float t);
// One coordinate of the curve as a polynomial in t, the highest power first.
std::array<double, 4> BezierCoeffs(double P0, double P1, double P2, double P3);
// Where the curve meets the endless line through two points.
std::vector<Vector2> GetBezierIntersections(Vector2 baseA, Vector2 baseB, Vector2 baseC, Vector2 baseD, Vector2 lineP1,
                                            Vector2 lineP2);

}  // namespace Utils::Math
