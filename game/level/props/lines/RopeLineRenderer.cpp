/*
 * Simulates a rope as a chain of points and draws it as a line. Initialize lays out the points and
 * places both anchors; after that each frame draws the points, moves them by their own momentum
 * and gravity, and pulls them back to the link length. OnCreated saves the settings that pooled
 * use may change, and DisposeOnReturnedToPool restores them.
 */
#include "game/level/props/lines/RopeLineRenderer.h"

#include "runtime/graphics/Sprite.h"
#include "runtime/graphics/renderers/LineRenderer.h"

void RopeLineRenderer::OnCreated() {
  lineRenderer = Get<LineRenderer>();
  lineRenderer->inWorld = true;
  cache.CacheValue(lineRenderer->sprite, [this](Ref<Sprite> sprite) { lineRenderer->sprite = sprite; });
  cache.CacheValue(lineRenderer->spacing, [this](float spacing) { lineRenderer->spacing = spacing; });
  cache.CacheValue(ropeSegLen, [this](float distance) { ropeSegLen = distance; });
  cache.CacheValue(lineWidth, [this](float width) { lineWidth = width; });
  cache.CacheValue(segmentLength, [this](int count) { segmentLength = count; });
}

void RopeLineRenderer::DisposeOnReturnedToPool() {
  cache.Restore();
  Returned();
}

Ref<Transform> RopeLineRenderer::StartPointProp() {
  if (!StartPoint) StartPoint = SceneObject::Create("RopeStart").transform;
  return StartPoint;
}

Ref<Transform> RopeLineRenderer::EndPointProp() {
  if (!EndPoint) EndPoint = SceneObject::Create("RopeEnd").transform;
  return EndPoint;
}

Ref<Sprite> RopeLineRenderer::Texture() const { return lineRenderer->sprite; }

void RopeLineRenderer::SetTexture(Ref<Sprite> texture) { lineRenderer->sprite = texture; }

// Spacing is the inverse of tiling: 4 gives 0.25, and 0 or less gives 0.
void RopeLineRenderer::SetTextureTiling(Vector2 tiling) { lineRenderer->spacing = tiling.x > 0 ? 1 / tiling.x : 0; }

void RopeLineRenderer::Initialize(Vector2 startPoint, int segmentsCount, float distance) {
  ropeSegLen = distance;
  std::vector<Vector2> positions;
  // The rope starts out hanging straight down: three points from height 10 at distance 0.5 lie at
  // 10, 9.5 and 9.
  for (int i = 0; i < segmentsCount; i++) positions.push_back(startPoint - Vector2{0, i * ropeSegLen});
  Initialize(positions);
}

void RopeLineRenderer::Initialize(const std::vector<Vector2>& positions) {
  ropeSegments.clear();
  // Old and new place are equal, so the rope starts at rest.
  for (Vector2 place : positions) ropeSegments.push_back({place, place});
  segmentLength = static_cast<int>(positions.size());
  if (positions.empty()) return;
  StartPointProp()->SetPosition(positions.front());
  EndPointProp()->SetPosition(positions.back());
}

void RopeLineRenderer::OnFrame() {
  if (Time::scale == 0 || ropeSegments.empty()) return;
  Draw();
  Simulate();
}

void RopeLineRenderer::Draw() {
  lineRenderer->width = lineRenderer->endWidth = lineWidth;
  lineRenderer->points.clear();
  for (const RopeSegment& point : ropeSegments) lineRenderer->points.push_back(point.posNow);
}

void RopeLineRenderer::Simulate() {
  for (size_t i = 1; i < ropeSegments.size(); i++) {
    RopeSegment& point = ropeSegments[i];
    // The last step stands in for velocity: a point that went from 1 to 3 moves on to 5, plus
    // gravity. The exchange stores the present place as the old one for the next frame.
    Vector2 way = point.posNow - std::exchange(point.posOld, point.posNow);
    point.posNow += way + Vector2{0, forceGravityY * Time::frame};
  }
  if (!StartPoint || !EndPoint) return;
  // Mending one link disturbs the next, so the pass is repeated to bring all of them close to
  // their length.
  for (int pass = 0; pass < 50; pass++) ApplyConstraint(StartPoint->Position(), EndPoint->Position());
}

// Neighbours share the correction, but the first point stays on its anchor.
void RopeLineRenderer::ApplyConstraint(Vector2 start, Vector2 end) {
  ropeSegments.front().posNow = start;
  ropeSegments.back().posNow = end;
  for (size_t i = 0; i + 1 < ropeSegments.size(); i++) {
    Vector2 &upper = ropeSegments[i].posNow, &lower = ropeSegments[i + 1].posNow;
    // Points 3 apart with a link of 2 give a change of length 1, so each moves 0.5 towards the
    // other. When they are too close the sign turns and they are pushed apart.
    Vector2 change = (upper - lower).Normalized() * (Distance(upper, lower) - ropeSegLen);
    if (i > 0) upper -= change / 2;
    lower += i > 0 ? change / 2 : change;
  }
}
