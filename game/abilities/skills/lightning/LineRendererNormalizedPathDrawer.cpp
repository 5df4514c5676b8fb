/*
 * Keeps a measured copy of a line's points in world space and writes it, cut off at a share of its
 * length, into the renderers it is given.
 */
#include "game/abilities/skills/lightning/LineRendererNormalizedPathDrawer.h"

#include "runtime/graphics/renderers/LineRenderer.h"

void LineRendererNormalizedPathDrawer::Init() {
  line = Get<LineRenderer>();
  Init(*line);
}

void LineRendererNormalizedPathDrawer::Init(const LineRenderer& renderer) {
  std::vector<Vector3> points = renderer.points;
  // DrawLine switches its target to world space, so local points are converted here.
  if (!renderer.inWorld)
    for (Vector3& point : points) point = renderer.transform.ToWorld(point);
  lenthProvider.emplace(std::move(points), line->closed);
}

void LineRendererNormalizedPathDrawer::DrawLine(float normalizedLength, Ref<LineRenderer> renderer) const {
  if (!renderer || !lenthProvider) return;
  auto tip = lenthProvider->GetPathPositionData(normalizedLength);
  renderer->inWorld = true;
  renderer->points = lenthProvider->Path();
  // The number of points stays; those past the tip fall onto it. For x 0, 1, 2, 3 at share 0.5 the
  // tip is at 1.5, and the last two points move there.
  for (int i = tip.from + 1; i < lenthProvider->PositionsCount(); i++) renderer->points[i] = tip.position;
}
