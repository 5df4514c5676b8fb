/*
 * Computes the outline of a hand-shaped block from its Bézier points, and keeps those points
 * within their rules while they are edited. The point count is 3 * arcs + 1, so an index divisible
 * by 3 is an anchor. Adding or removing an arc also drops the stored states, whose points would no
 * longer match in number.
 */
#include "game/modes/tankworld/terrain/custom/CustomBlock.h"

namespace QuickTerrain2D {

Vector3 CustomBlock::bezier(Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3, float t) {
  t = Clamp01(t);
  float u = 1 - t;
  return u * u * u * p0 + 3 * u * u * t * p1 + 3 * u * t * t * p2 + t * t * t * p3;
}

// With three arcs, t = 0.5 gives along 1.5, the middle of arc 1. At t = 1 along is 3, which the
// min turns into the very end of arc 2. There must be at least one arc, or the index falls below
// zero and at throws.
Vector3 CustomBlock::evaluate(float t) const {
  float along = Clamp01(t) * static_cast<float>(arcs());
  int arc = std::min(static_cast<int>(along), arcs() - 1);
  return bezier(vs.at(3 * arc), vs.at(3 * arc + 1), vs.at(3 * arc + 2), vs.at(3 * arc + 3),
                along - static_cast<float>(arc));
}

// Neighbouring arcs share an anchor: 30 segments and 2 arcs give 61 points, not 62.
std::vector<Vector3> CustomBlock::calculate_vertices() const {
  int last = std::max(segments, 1) * arcs();
  std::vector<Vector3> points;
  for (int i = 0; i <= last; i++) points.push_back(evaluate(static_cast<float>(i) / static_cast<float>(last)));
  return points;
}

std::vector<Vector3> CustomBlock::calculate_verices_global() const {
  std::vector<Vector3> points = calculate_vertices();
  for (Vector3& point : points) point = transform.ToWorld(point);
  return points;
}

// An anchor takes its handles along.
void CustomBlock::set_point(int i, Vector3 point) {
  int last = point_count() - 1;
  // The end has to lie on a whole number of block widths: x = 43 goes up to 60.
  if (i == last && std::fmod(point.x, block_width) != 0)
    point = {std::ceil(point.x / block_width) * block_width, point.y};
  if (i % 3 == 0) {
    if (i == 0) point.x = 0;
    // Measured after the corrections above and before the point is stored, so the handles move
    // exactly as far as the anchor does.
    Vector3 way = point - vs.at(i);
    if (i > 0) vs[i - 1] += way;
    if (i < last) vs[i + 1] += way;
  }
  vs.at(i) = point;
}

void CustomBlock::add_arc() {
  Vector3 end = get_point(point_count() - 1);
  // The new end lies one block_width further on, so an outline that ended on a whole width still
  // does.
  for (float x : {5.0f, 15.0f, block_width}) vs.push_back(end + Vector3(x, 0));
  modes.push_back(ControlPointMode::aligned);
  ForgetStates();
}

void CustomBlock::remove_arc() {
  if (arcs() <= 1) return;
  vs.resize(vs.size() - 3);
  if (!modes.empty()) modes.pop_back();
  ForgetStates();
}

void CustomBlock::Reset() {
  vs = {Vector3()};
  modes = {ControlPointMode::aligned};
  segments = 30;
  add_arc();
}

void CustomBlock::OnValidate() {
  segments = std::max(segments, 2);
  if (!is_additional_landscape) return;
  if (Vector3 place = transform.Position(); place.x != 0) transform.SetPosition({0, place.y});
  if (!vs.empty() && vs[0].x < 0) vs[0] = {0, vs[0].y};
}

void CustomBlock::ForgetStates() {
  vs0.clear();
  vs1.clear();
  states = {false, false};
}

}  // namespace QuickTerrain2D
