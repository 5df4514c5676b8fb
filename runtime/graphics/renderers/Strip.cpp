/*
 * Turns a line of points into one mesh of triangles. DrawStrip drops doubled points, lays a row of
 * vertices across the band at each one left, along the side that SideAt finds, and lets Rows join
 * neighbouring rows. A plain band gets clear vertices around it for a soft edge, while one with a
 * sprite gets texture coordinates that repeat the picture.
 */
#include "runtime/graphics/renderers/Strip.h"

#include "runtime/graphics/Sprite.h"

namespace {
// At a corner both sides keep their distance, but a sharp one must not shoot out far.
constexpr float longestMiter = 2;

Vector2 SideAt(std::span<const StripPoint> points, size_t i, bool closed) {
  size_t count = points.size();
  auto direction = [&](size_t from, size_t to) {
    return (Vector2(points[to].place) - Vector2(points[from].place)).Normalized();
  };
  bool first = i == 0 && !closed, last = i + 1 == count && !closed;
  Vector2 before = first ? direction(0, 1) : direction((i + count - 1) % count, i);
  Vector2 after = last ? before : direction(i, (i + 1) % count);
  Vector2 middle = (before + after).Normalized();
  // The way turns straight back here, and the two directions cancel out.
  if (middle == Vector2{}) middle = after;
  // The dot product is the cosine of half the bend: a right angle gives 0.71 and a stretch of
  // 1.41, while 140 degrees would give 2.9 and is cut to 2.
  float stretch = std::min(longestMiter, 1 / std::max(0.1f, Dot(middle, after)));
  return Vector2{-middle.y, middle.x} * stretch;
}

struct Rows {
  std::vector<Vertex> vertices;
  std::vector<uint32_t> triangles;
  uint32_t perRow;

  void Join(uint32_t a, uint32_t b) {
    // Two triangles for each gap between neighbours: four vertices a row make 18 indices.
    for (uint32_t i = 0; i + 1 < perRow; i++)
      for (uint32_t index : {a + i, b + i, b + i + 1, a + i, b + i + 1, a + i + 1}) triangles.push_back(index);
  }
};
}  // namespace

void DrawStrip(DrawList& list, DrawStyle style, std::vector<StripPoint> points, bool closed, const Sprite* sprite) {
  // Two points in one place have no direction between them.
  auto same = [](const StripPoint& a, const StripPoint& b) {
    return Distance(Vector2(a.place), Vector2(b.place)) < 1e-3f;
  };
  points.erase(std::unique(points.begin(), points.end(), same), points.end());
  if (points.size() < 2) return;
  float aspect = 1;
  if (sprite) {
    Vector2 pixels = sprite->PixelSize();
    aspect = pixels.x / pixels.y;
    // The first point's width alone chooses the picture for the whole band.
    style.texture = sprite->PictureFor(list.pixelsPerUnit * points[0].width / pixels.y, true).texture;
  }
  // Plain bands fade over one pixel at their sides and ends; pictures bring their own edge.
  float fade = sprite ? 0 : 0.5f / list.pixelsPerUnit;
  Rows rows;
  rows.perRow = sprite ? 2 : 4;
  float along = 0;
  auto add = [&](const StripPoint& point, Vector2 side, Vector2 shift, float alpha) {
    float half = point.width / 2;
    uint32_t solid = PackColor(point.color.WithAlpha(point.color.a * alpha)),
             clear = PackColor(point.color.WithAlpha(0));
    auto vertex = [&](float across, float v, uint32_t color) {
      rows.vertices.push_back({point.place + Vector3(side * across + shift), {along, v}, color});
    };
    if (!sprite) vertex(-half - fade, 0, clear);
    // In a band thinner than the fade both solid vertices meet in the middle instead of crossing.
    vertex(-std::max(0.0f, half - fade), 0, solid);
    vertex(std::max(0.0f, half - fade), 1, solid);
    if (!sprite) vertex(half + fade, 1, clear);
  };
  for (size_t i = 0; i < points.size(); i++) {
    Vector2 side = SideAt(points, i, closed), forward = Vector2{side.y, -side.x}.Normalized() * fade;
    bool start = i == 0 && !closed, end = i + 1 == points.size() && !closed;
    // Counted in pictures: a way of 3 at width 0.5 and aspect 2 adds 3. The lower limit keeps a
    // width of 0 from dividing by zero.
    if (i > 0)
      along +=
          Distance(Vector2(points[i - 1].place), Vector2(points[i].place)) / std::max(1e-4f, points[i].width * aspect);
    // An open end gets a clear row half a pixel outside, and its solid row moves half a pixel
    // inwards.
    if (start && fade > 0) add(points[i], side, -forward, 0);
    add(points[i], side, start ? forward : end ? -forward : Vector2{}, 1);
    if (end && fade > 0) add(points[i], side, forward, 0);
  }
  // Counted from the vertices, since faded ends add rows beyond the points.
  auto count = static_cast<uint32_t>(rows.vertices.size()) / rows.perRow;
  for (uint32_t i = 0; i + 1 < count; i++) rows.Join(i * rows.perRow, (i + 1) * rows.perRow);
  if (closed) rows.Join((count - 1) * rows.perRow, 0);
  list.Add(style, rows.vertices, rows.triangles);
}
