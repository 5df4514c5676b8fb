#include "runtime/graphics/Outline.h"

#include <map>

#include "runtime/math/Polyline.h"

namespace {
constexpr int solidAlpha = 128;
constexpr float leastArea = 16;  // specks are no shape

using Ring = std::vector<Vector2>;

struct Corner {
  int x, y;
  auto operator<=>(const Corner&) const = default;
};

// The sides between what is solid and what is not, by the corner where each begins; solid pixels lie to their left.
std::multimap<Corner, Corner> SidesOf(const SpriteSource::Pixels& pixels) {
  auto solid = [&](int x, int y) {
    return x >= 0 && y >= 0 && x < pixels.width && y < pixels.height && pixels.Alpha(x, y) >= solidAlpha;
  };
  std::multimap<Corner, Corner> sides;
  for (int y = 0; y < pixels.height; y++)
    for (int x = 0; x < pixels.width; x++) {
      if (!solid(x, y)) continue;
      if (!solid(x, y - 1)) sides.insert({{x, y}, {x + 1, y}});
      if (!solid(x + 1, y)) sides.insert({{x + 1, y}, {x + 1, y + 1}});
      if (!solid(x, y + 1)) sides.insert({{x + 1, y + 1}, {x, y + 1}});
      if (!solid(x - 1, y)) sides.insert({{x, y + 1}, {x, y}});
    }
  return sides;
}

// By the middles of its sides, which lie nearer than the corners to the edge that the pixels stand for.
Ring TakeRing(std::multimap<Corner, Corner>& sides) {
  Ring ring;
  const Corner start = sides.begin()->first;
  Corner before = start, at = start;
  do {
    auto [first, end] = sides.equal_range(at);
    auto next = first;
    // Where two pixels touch by a corner only, turning left keeps them apart.
    for (auto each = first; each != end; ++each)
      if ((at.x - before.x) * (each->second.y - at.y) - (at.y - before.y) * (each->second.x - at.x) > 0) next = each;
    ring.push_back(Vector2{static_cast<float>(at.x + next->second.x), static_cast<float>(at.y + next->second.y)} / 2);
    before = at;
    at = next->second;
    sides.erase(next);
  } while (at != start);
  return ring;
}

float AreaOf(const Ring& ring) {
  float twice = 0;
  for (size_t i = 0; i < ring.size(); i++) twice += Cross(ring[i], ring[(i + 1) % ring.size()]);
  return twice / 2;
}
}  // namespace

std::vector<Ring> TraceOutline(const SpriteSource::Pixels& pixels, float tolerance) {
  std::vector<Ring> outline;
  std::multimap<Corner, Corner> sides = SidesOf(pixels);
  while (!sides.empty()) {
    Ring ring = TakeRing(sides);
    if (AreaOf(ring) < leastArea) continue;  // holes run the other way round
    ring.push_back(ring.front());
    outline.push_back(Simplified(ring, tolerance));
    outline.back().pop_back();
  }
  return outline;
}
