/*
 * Answers questions about one built piece of ground: where its collider lies, which meshes it has,
 * how high and steep it is at a placement, and how far its obstacles reach. place_object takes the
 * footing from the stored points on a custom block and from the noise on others. The terrain must
 * have filled in points, handles and noise before.
 */
#include "game/modes/tankworld/terrain/Block.h"

#include "game/core/util/Logger.h"
#include "game/modes/tankworld/terrain/mesh/GeneratedMesh.h"
#include "runtime/physics/colliders/Collider.h"
#include "runtime/text/Format.h"

namespace QuickTerrain2D {

std::vector<Vector2> Block::PolygonColliderWorldPoints() const {
  std::vector<Vector2> inWorld = outline;
  Vector2 place = transform.Position();
  // Only the position is added, so a turn or a scale of the block would not show in the result.
  for (Vector2& point : inWorld) point += place;
  return inWorld;
}

Ref<GeneratedMesh> Block::get_mesh(const std::string& mesh_name) const {
  for (const Ref<GeneratedMesh>& mesh : meshes)
    if (mesh && mesh->Name() == mesh_name) return mesh;
  return nullptr;
}

Ref<GeneratedMesh> Block::GetCachedMesh(const std::string& meshName) {
  auto [entry, isNew] = cachedMeshes.try_emplace(meshName);
  // A miss is stored too: a name asked for before its mesh is there goes on giving null.
  if (isNew) entry->second = get_mesh(meshName);
  return entry->second;
}

float Block::left_seam(const std::string& mesh_name) const {
  Ref<GeneratedMesh> mesh = get_mesh(mesh_name);
  return mesh ? mesh->left_seam : 0;
}

float Block::right_seam(const std::string& mesh_name) const {
  Ref<GeneratedMesh> mesh = get_mesh(mesh_name);
  return mesh ? mesh->right_seam : 0;
}

void Block::place_object(float placement, Ref<SceneObject> obj, bool align_to_normal) {
  // A refused object is left untouched, without a new parent.
  if (placement < 0 || placement > 1)
    return Dev::Logger::LogError(
        FormatFixed("placement cant be less than 0 or larger than 1. placement = {0}", placement));
  // The parent comes first, because the position set below is local to the block.
  obj->transform.SetParent(transform);
  Footing footing = custom ? FootingOnOutline(placement) : FootingOnNoise(placement);
  if (align_to_normal) obj->transform.SetAngles({0, 0, footing.angle});
  obj->transform.SetLocalPosition({width() * placement, footing.height});
}

// The points of an outline are not evenly spaced, so the placement only tells where to begin the search.
Block::Footing Block::FootingOnOutline(float placement) const {
  // The index of the last segment, so the line needs at least two points.
  size_t last = points.size() - 2;
  auto slopeOf = [&](size_t i) { return Vector2(points[i + 1] - points[i]).Angle(); };
  if (placement <= 0.0001) return {points.front().y, slopeOf(0)};
  if (placement >= 0.9999) return {points.back().y, slopeOf(last)};
  float x = width() * placement;
  // With 5 points and placement 0.5 the search begins at segment 2, then steps left or right until
  // x lies within the segment. Comparing x with the points needs a line that starts at x 0.
  size_t i = static_cast<size_t>(static_cast<float>(last + 1) * placement);
  while (i > 0 && x < points[i].x) i--;
  while (i < last && x > points[i + 1].x) i++;
  return {Lerp(points[i].y, points[i + 1].y, InverseLerp(points[i].x, points[i + 1].x, x)), slopeOf(i)};
}

Block::Footing Block::FootingOnNoise(float placement) const {
  constexpr float accuracy = 0.01f;
  float x = left_handle + width() * placement;
  if (!secondary_noise) return {noise.value_at(x), noise.angle_at(x, accuracy)};
  // The fade runs away from the root, so left of it the right end is where t is 0: placement 0.25
  // gives 0.75.
  float t = index < 0 ? 1 - placement : placement;
  return {secondary_noise->value_at(x, t, noise),
          secondary_noise->angle_at(x, t, noise, index > 0 ? width() : -width(), accuracy)};
}

void Block::MeasureObstacles(float top) {
  float from = transform.Position().x, to = from + points.back().x;
  BoundingBox bounds;
  for (const Ref<SceneObject>& obstacle : Obstacles) {
    Ref<Collider> collider = obstacle && obstacle->IsActive() ? obstacle->Get<Collider>() : nullptr;
    // Triggers don't block the way, so they don't count.
    if (!collider || collider->IsTrigger()) continue;
    Vector3 place = obstacle->transform.Position();
    if (place.y > top || place.x < from || place.x > to) continue;
    if (bounds.center.SquaredLength() < 1e-10f)
      bounds = collider->Bounds();
    else
      bounds.Encapsulate(BoundingBox(collider->Bounds()));
  }
  // Written even when no obstacle is left, so an old measure does not linger.
  ObstacleBounds = bounds.To2D();
}

}  // namespace QuickTerrain2D
