/*
 * Records where its object has been and draws that as a band. Follow drops old points and adds new
 * ones; Bounds and Draw only read them.
 */
#include "runtime/graphics/renderers/TrailRenderer.h"

#include "runtime/graphics/renderers/Strip.h"

// What it left before must not be joined to the place where the object appears next.
void TrailRenderer::OnEnabled() {
  Renderer::OnEnabled();
  Clear();
}

// Points are added in order of time, so the oldest is in front and dropping can stop at the first
// that is young enough.
bool TrailRenderer::Follow() {
  while (!points.empty() && points.front().born + seconds <= Time::game) points.pop_front();
  Vector3 place = transform.Position();
  if (emitting && (points.empty() || Distance(Vector2(points.back().place), Vector2(place)) >= step))
    points.push_back({place, Time::game});
  // Also while there are no points, or it would not be asked again.
  return true;
}

std::vector<Vector3> TrailRenderer::Places() const {
  std::vector<Vector3> places;
  for (const Point& point : points) places.push_back(point.place);
  return places;
}

Rect TrailRenderer::Bounds() const {
  std::vector<Vector3> places = Places();
  // Draw may end the band at the object itself, ahead of the last point.
  places.push_back(transform.Position());
  return BoundsOf(places, std::max(width, endWidth) / 2);
}

void TrailRenderer::Draw(DrawList& list) const {
  std::vector<StripPoint> strip;
  auto add = [&](Vector3 place, float age) {
    strip.push_back({place, Lerp(width, endWidth, age), Lerp(color, endColor, age)});
  };
  // With seconds at 0.5, a point 0.25 old gets age 0.5, halfway to endWidth and endColor.
  for (const Point& point : points) add(point.place, static_cast<float>(Time::game - point.born) / seconds);
  if (emitting && !points.empty()) add(transform.Position(), 0);
  DrawStrip(list, Style(), strip, false, nullptr);
}
