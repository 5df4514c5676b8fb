/*
 * Turns the ground line of the terrain into a smooth spline for the camera. The points of the
 * blocks are collected in the world from left to right, those inside camera ground zones are
 * dropped, and the rest is thinned out recursively. Each point that stays gets two handles from
 * the directions to its neighbours. The terrain must be generated beforehand, since its present
 * blocks are read.
 */
#include "game/modes/tankworld/levels/TankModeLevelCameraTrackSplineGenerator.h"

#include "game/core/math/Math.h"
#include "game/core/math/Spline.h"
#include "game/modes/tank/camera/CameraGround.h"
#include "game/modes/tankworld/terrain/Block.h"
#include "game/modes/tankworld/terrain/QuickTerrain.h"
#include "game/modes/tankworld/terrain/custom/CustomBlock.h"

namespace {
SplinePoint TrackPointAt(const std::vector<Vector3>& track, size_t i, float shift) {
  auto towards = [&](size_t other) { return Vector2((track[other] - track[i]).Normalized()); };
  // The first and last points lack a neighbour, so the opposite of the one direction they have
  // stands in for it. This needs a track of at least two points, which SimplifyPoints gives for
  // any input that isn't empty.
  Vector2 back = i > 0 ? towards(i - 1) : -towards(1), ahead = i + 1 < track.size() ? towards(i + 1) : -back;
  // On a straight line with shift 3 the handles lie 3 to either side. At a right angle, back (-1,
  // 0) and ahead (0, 1) give (-1.5, -1.5), so they shorten as the turn sharpens.
  Vector2 place = track[i], handle = (back - ahead) * shift / 2;
  return {place, place + handle, place - handle};
}

bool InsertsBlockWithWord(const QuickTerrain2D::EventAction* action, const std::string& word) {
  auto insert = dynamic_cast<const QuickTerrain2D::InsertBlockAction*>(action);
  if (!insert || !insert->block) return false;
  // Spaces at both ends and in place of hyphens make the search match whole words: "Big" is found
  // in "Hill-Big", but "Bi" isn't.
  std::string words = " " + insert->block->Name() + " ";
  std::ranges::replace(words, '-', ' ');
  return words.find(" " + word + " ") != std::string::npos;
}
}  // namespace

void TankModeLevelCameraTrackSplineGenerator::RegenerateCameraTrackSpline(float splinePointAnchorShift) {
  constexpr float tolerance = 1;
  std::vector<Vector3> points = GetPoints();
  // With the points of a zone gone, the track runs straight from the ground before it to the
  // ground after it.
  for (const Ref<CameraGround>& zone : GetBelow<QuickTerrain2D::QuickTerrain>()->GetAllBelow<CameraGround>())
    std::erase_if(points, [bridged = zone->GetSize()](Vector3 point) { return bridged.Contains(point); });
  // Leaves before the spline is cleared, so the former track stays when there is nothing to build
  // from.
  if (points.empty()) return;

  std::vector<Vector3> track = SimplifyPoints(points, tolerance);
  Ref<Spline> spline = Get<Spline>();
  spline->Points.clear();
  for (size_t i = 0; i < track.size(); i++)
    spline->Points.push_back(spline->InverseTransformPoint(TrackPointAt(track, i, splinePointAnchorShift)));
}

std::vector<Vector3> TankModeLevelCameraTrackSplineGenerator::GetPoints() const {
  auto blocks = GetBelow<QuickTerrain2D::QuickTerrain>()->AllBlocks();
  // The blocks are put in index order first, as the thinning takes the points for one line along
  // the road.
  std::ranges::sort(blocks, {}, [](const auto& block) { return block->index; });
  std::vector<Vector3> points;
  for (const auto& block : blocks)
    for (Vector3 point : block->points) points.push_back(block->transform.ToWorld(point));
  return points;
}

std::vector<Vector3> TankModeLevelCameraTrackSplineGenerator::SimplifyPoints(std::span<const Vector3> points,
                                                                             float epsilon) {
  if (points.empty()) return {};
  // Looks for the point farthest from the chord between the ends. For (0, 0), (1, 3), (2, 0) and
  // epsilon 1 that is the middle one, 3 away, so it stays and the line is split there.
  Utils::Math::LineEquation chord(points.front(), points.back());
  size_t corner = 0;
  float farthest = 0;
  for (size_t i = 1; i + 1 < points.size(); i++)
    if (float distance = Utils::Math::GetDistanceToLine(chord, points[i]); distance > farthest) {
      corner = i;
      farthest = distance;
    }
  // The corner is still 0 when there is no inner point or all lie on the chord. A single point
  // comes back twice.
  if (corner == 0 || farthest < epsilon) return {points.front(), points.back()};

  std::vector<Vector3> kept = SimplifyPoints(points.first(corner + 1), epsilon),
                       rest = SimplifyPoints(points.subspan(corner), epsilon);
  // The corner ends the first half and starts the second, so its second copy is skipped.
  kept.insert(kept.end(), rest.begin() + 1, rest.end());
  return kept;
}

QuickTerrain2D::IndexEvent* TankModeLevelCameraTrackSplineGenerator::GetInsertEventWithBlock(
    QuickTerrain2D::QuickTerrain& terrain, const std::string& name) {
  for (QuickTerrain2D::IndexEvent& event : terrain.actions)
    if (event.type == QuickTerrain2D::IndexEvent::EType::single &&
        std::ranges::any_of(event.actions,
                            [&](const auto& action) { return InsertsBlockWithWord(action.get(), name); }))
      return &event;
  return nullptr;
}
