#include "runtime/physics/colliders/ConvexPieces.h"

#include <algorithm>

namespace {
using Corners = std::vector<Vector2>;
constexpr size_t mostCorners = 8;

float Side(Vector2 a, Vector2 b, Vector2 point) { return Cross(b - a, point - a); }

bool IsInside(Vector2 point, Vector2 a, Vector2 b, Vector2 c) {
  return Side(a, b, point) >= 0 && Side(b, c, point) >= 0 && Side(c, a, point) >= 0;
}

// A corner that can be cut off without cutting into anything else.
bool IsEar(const Corners& outline, size_t at) {
  size_t count = outline.size();
  Vector2 a = outline[(at + count - 1) % count], b = outline[at], c = outline[(at + 1) % count];
  if (Side(a, b, c) <= 0) return false;
  return std::none_of(outline.begin(), outline.end(), [&](Vector2 point) {
    return point != a && point != b && point != c && IsInside(point, a, b, c);
  });
}

// Taking any ear leaves a fan of long slivers, and whatever comes near one of them is near them all for the solver.
// The number of corners when there is none.
size_t NarrowestEar(const Corners& outline) {
  size_t count = outline.size(), best = count;
  float shortest = INFINITY;
  for (size_t at = 0; at < count; at++) {
    float cut = (outline[(at + count - 1) % count] - outline[(at + 1) % count]).SquaredLength();
    if (cut < shortest && IsEar(outline, at)) shortest = cut, best = at;
  }
  return best;
}

std::vector<Corners> CutIntoTriangles(Corners outline) {
  std::vector<Corners> triangles;
  while (outline.size() >= 3) {
    size_t count = outline.size(), at = NarrowestEar(outline);
    // An outline that crosses itself may have no ear left: its flattest corner goes unused.
    if (at == count) {
      auto sharpness = [&](size_t i) {
        return std::fabs(Side(outline[(i + count - 1) % count], outline[i], outline[(i + 1) % count]));
      };
      at = 0;
      for (size_t i = 1; i < count; i++)
        if (sharpness(i) < sharpness(at)) at = i;
    } else {
      triangles.push_back({outline[(at + count - 1) % count], outline[at], outline[(at + 1) % count]});
    }
    outline.erase(outline.begin() + static_cast<std::ptrdiff_t>(at));
  }
  return triangles;
}

bool IsConvex(const Corners& corners) {
  size_t count = corners.size();
  for (size_t i = 0; i < count; i++)
    if (Side(corners[i], corners[(i + 1) % count], corners[(i + 2) % count]) < 0) return false;
  return true;
}

// Both in one, when they share a side and the whole is still convex; else nothing.
Corners Join(const Corners& a, const Corners& b) {
  for (size_t i = 0; i < a.size(); i++)
    for (size_t j = 0; j < b.size(); j++) {
      if (a[i] != b[(j + 1) % b.size()] || a[(i + 1) % a.size()] != b[j]) continue;
      Corners joined;
      for (size_t k = 1; k <= a.size(); k++) joined.push_back(a[(i + k) % a.size()]);
      for (size_t k = 2; k < b.size(); k++) joined.push_back(b[(j + k) % b.size()]);
      if (joined.size() <= mostCorners && IsConvex(joined)) return joined;
    }
  return {};
}

// Twice as large as what it encloses. Afterwards none of its corners stands twice, and it runs against the clock.
float Tidy(Corners& outline) {
  outline.erase(std::unique(outline.begin(), outline.end()), outline.end());
  while (outline.size() > 1 && outline.front() == outline.back()) outline.pop_back();
  float area = 0;
  for (size_t i = 0; i < outline.size(); i++) area += Cross(outline[i], outline[(i + 1) % outline.size()]);
  if (area < 0) std::reverse(outline.begin(), outline.end());
  return area;
}

bool IsLeftOf(Vector2 a, Vector2 b) { return a.x < b.x; }

float HeightAt(const Corners& line, float x) {
  auto right = std::lower_bound(line.begin() + 1, line.end() - 1, Vector2{x, 0}, IsLeftOf);
  Vector2 a = right[-1], b = *right;
  return x == b.x ? b.y : a.y + (b.y - a.y) * (x - a.x) / (b.x - a.x);
}
}  // namespace

std::vector<Corners> CutIntoColumns(Corners outline) {
  Tidy(outline);
  if (outline.size() < 3) return {};
  auto isLower = [](Vector2 a, Vector2 b) { return std::pair(a.x, a.y) < std::pair(b.x, b.y); };
  std::rotate(outline.begin(), std::min_element(outline.begin(), outline.end(), isLower), outline.end());
  auto end = std::max_element(outline.begin(), outline.end(), IsLeftOf);
  Corners bottom(outline.begin(), end + 1), top(end, outline.end());
  if (top.size() > 1 && top[1].x == top[0].x) top.erase(top.begin());  // a wall on the right
  if (top.back().x != outline[0].x) top.push_back(outline[0]);
  std::reverse(top.begin(), top.end());
  auto isStepBack = [](Vector2 a, Vector2 b) { return a.x >= b.x; };
  for (const Corners& line : {bottom, top})
    if (line.size() < 2 || std::ranges::adjacent_find(line, isStepBack) != line.end())
      return CutIntoConvexPieces(std::move(outline));

  std::ranges::sort(outline, IsLeftOf);
  std::vector<Corners> columns;
  for (size_t i = 1; i < outline.size(); i++) {
    float left = outline[i - 1].x, right = outline[i].x;
    if (left == right) continue;
    Corners& column = columns.emplace_back();
    for (Vector2 corner : {Vector2{left, HeightAt(bottom, left)}, {right, HeightAt(bottom, right)},
                           {right, HeightAt(top, right)}, {left, HeightAt(top, left)}})
      if (column.empty() || (corner != column.back() && corner != column.front())) column.push_back(corner);
  }
  return columns;
}

std::vector<Corners> CutIntoConvexPieces(Corners outline) {
  float area = Tidy(outline);
  if (outline.size() >= 3 && outline.size() <= mostCorners && area != 0 && IsConvex(outline)) return {outline};

  std::vector<Corners> pieces = CutIntoTriangles(std::move(outline));
  for (size_t i = 0; i < pieces.size(); i++)
    for (size_t j = i + 1; j < pieces.size(); j++) {
      Corners joined = Join(pieces[i], pieces[j]);
      if (joined.empty()) continue;
      pieces[i] = std::move(joined);
      pieces.erase(pieces.begin() + static_cast<std::ptrdiff_t>(j));
      j = i;  // the larger piece may fit others now
    }
  return pieces;
}
