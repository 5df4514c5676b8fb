/*
 * Solves equations up to the third degree and answers questions about lines, intervals, rects and
 * Bézier curves. The cubic solvers and the Bézier intersections share RootsOfPolynomial, which
 * falls to a lower degree when leading coefficients vanish and otherwise normalizes for
 * RootsOfNormalCubic. Line functions build on LineEquation, where a NaN slope marks a vertical
 * line that has to be handled before any arithmetic with k. Closest points and distances come from
 * crossing a line with its perpendicular.
 */
#include "game/core/math/Math.h"

#include <numbers>

#include "runtime/math/Random.h"

namespace Utils::Math {
namespace {
// Cardano's method for x³ + a·x² + b·x + c.
std::vector<double> RootsOfNormalCubic(double a, double b, double c) {
  // Putting x = y - a/3 removes the square term and leaves y³ + 3p·y + 2q = 0. That is why shift
  // is taken off the roots at the end.
  double shift = a / 3, p = (b - a * a / 3) / 3, q = (2.0 / 27 * a * a * a - a * b / 3 + c) / 2;
  double discriminant = q * q + p * p * p;
  // Here roots coincide, and a repeated one is listed once: x³ - 3x + 2 has p = -1, q = 1 and u =
  // -1, which gives -2 and 1. With q at 0 too, all three are the same.
  if (IsZero(discriminant)) {
    if (IsZero(q)) return {-shift};
    double u = std::cbrt(-q);
    return {2 * u - shift, -u - shift};
  }
  if (discriminant > 0) {
    double root = std::sqrt(discriminant);
    // The one real root. std::cbrt accepts negative arguments, for which std::pow with a broken
    // exponent would return NaN.
    return {std::cbrt(root - q) - std::cbrt(root + q) - shift};
  }
  constexpr double third = std::numbers::pi / 3;
  // Three real roots, found by cosines. A negative discriminant implies p < 0, so the square roots
  // are real; the clamp stops rounding from pushing the argument past 1, where acos gives NaN. For
  // x³ - 3x, phi is 30 degrees and m is 2, so the roots are √3, 0 and -√3.
  double phi = std::acos(std::clamp(-q / std::sqrt(-p * p * p), -1.0, 1.0)) / 3, m = 2 * std::sqrt(-p);
  return {m * std::cos(phi) - shift, -m * std::cos(phi + third) - shift, -m * std::cos(phi - third) - shift};
}

// Of a straight or evenly bent piece of a curve the higher coefficients are 0, or what rounding has left of it.
std::vector<double> RootsOfPolynomial(double a, double b, double c, double d) {
  // The measure is relative, so scaling all coefficients alike changes nothing. Dividing by a
  // leading coefficient that is tiny beside the others would magnify their rounding errors.
  auto counts = [](double leading, double rest) { return std::fabs(leading) > 1e-5 * rest; };
  if (counts(a, std::fabs(b) + std::fabs(c))) return RootsOfNormalCubic(b / a, c / a, d / a);
  // The linear case. When c is 0 as well the list is empty, even if d is 0 and any x would do.
  if (!counts(b, std::fabs(c))) return c == 0 ? std::vector<double>() : std::vector{-d / c};
  double discriminant = c * c - 4 * b * d;
  if (discriminant < 0) return {};
  if (discriminant == 0) return {-c / (2 * b)};
  return {(-c - std::sqrt(discriminant)) / (2 * b), (-c + std::sqrt(discriminant)) / (2 * b)};
}

// Below 0 when they lie apart.
float OverlapOfSegments(Vector2 firstSegment, Vector2 secondSegment) {
  Vector2 first = Sort1D(firstSegment), second = Sort1D(secondSegment);
  // (0, 5) and (3, 9) give 5 - 3 = 2, while (0, 2) and (5, 9) give 2 - 5 = -3. Touching intervals
  // give 0, which IsIntersects1D accepts.
  return std::min(first.y, second.y) - std::max(first.x, second.x);
}
}  // namespace

LineEquation::LineEquation(Vector2 linePoint1, Vector2 linePoint2) : k(NAN), b(linePoint1.x) {
  // The initializers have already made a vertical line, so leaving here avoids a division by 0.
  // Two equal points also end up vertical.
  if (linePoint1.x == linePoint2.x) return;
  k = (linePoint1.y - linePoint2.y) / (linePoint1.x - linePoint2.x);
  b = linePoint1.y - linePoint1.x * k;
}

LineEquation LineEquation::GetPerpendicular(Vector2 linePoint) const {
  // Vertical and level lines turn into each other and have no usable -1 / k. For k = 2 and the
  // point (4, 1) the general case gives k = -0.5 and b = 3.
  if (IsVertical()) return {0.0f, linePoint.y};
  if (k == 0) return {NAN, linePoint.x};
  return {-1 / k, linePoint.y + linePoint.x / k};
}

float Remap(float inMin, float inMax, float outMin, float outMax, float value) {
  return Lerp(outMin, outMax, InverseLerp(inMin, inMax, value));
}

float RandomSign() { return Random::Shared().Range(0, 2) == 0 ? -1.0f : 1.0f; }

float Descriminant(const QuadraticEquation& equation) { return equation.b * equation.b - 4 * equation.a * equation.c; }

bool SolveQuadraticEquation(const QuadraticEquation& equation, Vector2& res) {
  auto [a, b, c] = equation;
  float discriminant = Descriminant(equation);
  // Failure leaves both roots at 0, which TryGetVelocity relies on.
  res = {};
  if ((a == 0 && b == 0) || discriminant < 0) return false;
  float root = std::sqrt(discriminant);
  // With a negative a the larger root comes first, so callers that need an order must sort.
  res = a == 0 ? Vector2{-c / b, -c / b} : Vector2{-b - root, -b + root} / (2 * a);
  return true;
}

int SolveCubic(double c0, double c1, double c2, double c3, double& s0, double& s1, double& s2) {
  std::vector<double> roots = RootsOfPolynomial(c0, c1, c2, c3);
  int count = static_cast<int>(roots.size());
  // Fills up to three entries, so that the indexing below is valid for any count.
  roots.resize(3, NAN);
  s0 = roots[0], s1 = roots[1], s2 = roots[2];
  return count;
}

std::vector<double> SolveCubicEquation(const CubicEquation& equation) {
  return RootsOfPolynomial(equation.a, equation.b, equation.c, equation.d);
}

Vector2 GetLinesCrossPoint(LineEquation first, LineEquation second) {
  // Swapping the lines makes sure that first has a slope, which the last line needs to compute y.
  if (first.IsVertical()) return second.IsVertical() ? Vector2{NAN, NAN} : GetLinesCrossPoint(second, first);
  float x = second.IsVertical() ? second.b : (second.b - first.b) / (first.k - second.k);
  return {x, first.b + first.k * x};
}

Vector2 GetLinesCrossPoint(Vector2 line1Start, Vector2 line1End, Vector2 line2Start, Vector2 line2End) {
  return GetLinesCrossPoint(LineEquation(line1Start, line1End), LineEquation(line2Start, line2End));
}

Vector2 GetClosestPoint(LineEquation lineEquation, Vector2 toPoint) {
  return GetLinesCrossPoint(lineEquation, lineEquation.GetPerpendicular(toPoint));
}

float GetDistanceToLine(LineEquation lineEquation, Vector2 toPoint) {
  return Distance(GetClosestPoint(lineEquation, toPoint), toPoint);
}

bool IsSegmentIntersectsPoint(Vector2 segmentStart, Vector2 segmentEnd, Vector2 point, float radius) {
  Vector2 closest = GetClosestPoint({segmentStart, segmentEnd}, point);
  if (closest == point) return true;
  return PointInsideRect(segmentStart, segmentEnd, point) && (closest - point).SquaredLength() <= radius * radius;
}

bool PointUnderOrLeftLine(Vector2 point, LineEquation line, bool trueResultIfLineIncludesPoint) {
  // Beside a vertical line x is compared, because a NaN border would make both comparisons false.
  // Otherwise the point's y is held against the height of the line at its x.
  float own = line.IsVertical() ? point.x : point.y, border = line.IsVertical() ? line.b : line.b + point.x * line.k;
  return trueResultIfLineIncludesPoint ? own <= border : own < border;
}

Vector2 Sort1D(Vector2 segment) { return {std::min(segment.x, segment.y), std::max(segment.x, segment.y)}; }

bool IsIntersects1D(Vector2 firstSegment, Vector2 secondSegment) {
  return OverlapOfSegments(firstSegment, secondSegment) >= 0;
}

float GetIntersectsWidth1D(Vector2 firstSegment, Vector2 secondSegment) {
  return std::max(0.0f, OverlapOfSegments(firstSegment, secondSegment));
}

bool PointInsideRect(Vector2 firstCorner, Vector2 secondCorner, Vector2 point) {
  return Rect::Around(std::array<Vector3, 2>{firstCorner, secondCorner}).Contains(point);
}

bool TryGetIntersection(const Rect& first, const Rect& second, bool includeZeroSize, Rect& intersection) {
  intersection = Rect::Between({std::max(first.x, second.x), std::max(first.y, second.y)},
                               {std::min(first.Max().x, second.Max().x), std::min(first.Max().y, second.Max().y)});
  // Rects that share just an edge have a side of 0 here, and includeZeroSize decides whether that
  // counts.
  float narrowest = std::min(intersection.width, intersection.height);
  return includeZeroSize ? narrowest >= 0 : narrowest > 0;
}

bool IsInside(const Rect& outterRect, const Rect& innerRect) {
  auto isNear = [](Vector2 a, Vector2 b) { return (a - b).SquaredLength() <= 0.001f; };
  Rect common;
  // The inner rect lies inside when cutting it with the outer one leaves it as it was, give or
  // take about 0.03 units. An inner rect without width or height is refused, as zero sizes are
  // excluded.
  return TryGetIntersection(outterRect, innerRect, false, common) && isNear(common.Size(), innerRect.Size()) &&
         isNear(common.Min(), innerRect.Min());
}

Vector2 GetBezierPointQuadratic(Vector2 baseStart, Vector2 baseMiddle, Vector2 baseEnd, float t) {
  return Lerp(Lerp(baseStart, baseMiddle, t), Lerp(baseMiddle, baseEnd, t), t);
}

Vector2 GetBezierPointCubic(Vector2 baseA, Vector2 baseB, Vector2 baseC, Vector2 baseD, float t) {
  // One round of blending turns four points into three, and the quadratic form does the rest.
  return GetBezierPointQuadratic(Lerp(baseA, baseB, t), Lerp(baseB, baseC, t), Lerp(baseC, baseD, t), t);
}

std::array<double, 4> BezierCoeffs(double P0, double P1, double P2, double P3) {
  // At t = 0 just P0 is left, and at t = 1 the four add up to P3.
  return {-P0 + 3 * P1 - 3 * P2 + P3, 3 * P0 - 6 * P1 + 3 * P2, -3 * P0 + 3 * P1, P0};
}

std::vector<Vector2> GetBezierIntersections(Vector2 baseA, Vector2 baseB, Vector2 baseC, Vector2 baseD, Vector2 lineP1,
                                            Vector2 lineP2) {
  // How far a point lies beside the line: along the curve that is a polynomial too.
  auto aside = [&](Vector2 point) {
    // Zero on the line, with opposite signs on its two sides. The differences are taken in double
    // to keep digits that float would lose.
    return (double{lineP2.y} - lineP1.y) * (double{point.x} - lineP1.x) +
           (double{lineP1.x} - lineP2.x) * (double{point.y} - lineP1.y);
  };
  // Since aside is linear in x and y apart from a constant, its values at the control points are
  // the control values of the distance along the curve. The roots are then the t of the crossings.
  auto [a, b, c, d] = BezierCoeffs(aside(baseA), aside(baseB), aside(baseC), aside(baseD));
  constexpr double rounding = 1e-5;  // or a line through an end of the curve would miss it
  std::vector<Vector2> points;
  // A curve that lies wholly on the line has all coefficients 0 and yields no points.
  for (double t : RootsOfPolynomial(a, b, c, d))
    if (t >= -rounding && t <= 1 + rounding)
      points.push_back(GetBezierPointCubic(baseA, baseB, baseC, baseD, static_cast<float>(t)));
  return points;
}

}  // namespace Utils::Math
