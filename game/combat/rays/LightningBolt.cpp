/*
 * Keeps one jagged shape as shares of the bolt's length and lays it anew between the two ends each
 * late frame, so it follows them until a fresh shape is due.
 */
#include "game/combat/rays/LightningBolt.h"

#include "runtime/graphics/renderers/LineRenderer.h"

void LightningBolt::Trigger() {
  nextShape = Time::game + duration;
  corners = {{0, 0}};
  for (int corner = 1; corner < pieces; corner++) {
    // Neighbours stray by at most 0.4 each, so corners stay in order: with 12 pieces the first
    // falls between 0.05 and 0.117, the second from 0.133 on.
    float along = (corner + random.Range(-0.4f, 0.4f)) / pieces;
    // The sine fades to 0 towards both ends, which pins the bolt there and lets it stray most
    // halfway.
    corners.push_back({along, random.Range(-chaos, chaos) * std::sqrt(std::sin(along * Pi))});
  }
  corners.push_back({1, 0});
  Stretch();
}

void LightningBolt::OnLateFrame() {
  if (!ManualMode) Time::game >= nextShape ? Trigger() : Stretch();
}

void LightningBolt::Stretch() {
  std::vector<Vector3> points;
  if (StartObject && EndObject) {
    Vector2 from = StartObject->Position(), way = Vector2(EndObject->Position()) - from;
    for (Vector2 corner : corners) points.push_back(from + way * corner.x + way.Rotated(90) * corner.y);
  }
  for (const Ref<LineRenderer>& line : GetAll<LineRenderer>()) {
    line->inWorld = true;
    line->points = points;
  }
}
