/*
 * Loads the sprites of an atlas and turns a single sprite into a physical scene object. The object
 * gets a renderer, a body and a polygon collider that follows a simplified outline of the sprite.
 */
#include "game/devtools/authoring/SpritePieces.h"

#include "game/data/records/SpriteSheet.h"
#include "runtime/graphics/Sprite.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/math/Polyline.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/colliders/PolygonCollider.h"

namespace SpritePieces {

namespace {
std::vector<std::vector<Vector2>> CoarseOutline(const Sprite& sprite) {
  constexpr float tolerance = 0.15f;
  std::vector<std::vector<Vector2>> rings = sprite.Outline();
  // A ring that would shrink below three points keeps its full outline, because a polygon needs
  // three corners.
  for (std::vector<Vector2>& ring : rings)
    if (std::vector<Vector2> fewer = Simplified(ring, tolerance); fewer.size() >= 3) ring = fewer;
  return rings;
}
}  // namespace

std::vector<Ref<Sprite>> OfAtlas(const std::string& path) {
  if (path.empty()) return {};
  return SpriteSheet(path).Sprites();
}

SceneObject& Make(Ref<Sprite> sprite, Ref<Transform> parent, int order, float mass, const std::string& tag) {
  // "12_1@x" gives "12_1". Without an '@', find returns npos and substr keeps the whole name.
  SceneObject& piece = SceneObject::Create(sprite->Name().substr(0, sprite->Name().find('@')), parent);
  piece.SetTag(tag);
  SpriteRenderer& look = piece.Add<SpriteRenderer>();
  look.sprite = sprite;
  look.order = order;
  Body& body = piece.Add<Body>();
  body.SetMass(mass);
  body.SetGravityScale(3.5f);
  piece.Add<PolygonCollider>().SetPaths(CoarseOutline(*sprite));
  return piece;
}

}  // namespace SpritePieces
