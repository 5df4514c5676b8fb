#include "game/combat/debris/DebrisShards.h"

#include "game/combat/debris/BreakEffect.h"
#include "game/combat/debris/WeaponDebrisParticle.h"
#include "runtime/graphics/SpriteSource.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/colliders/BoxCollider.h"
#include "runtime/physics/colliders/PolygonCollider.h"

namespace {
// With what its drawing shows only on a wreck.
Ref<Sprite> Wrecked(Ref<Sprite> sprite) {
  std::string path = sprite->Path();
  SpriteLook look = SpriteLook::CutFrom(path);
  look.destroyed = true;
  Ref<Sprite> wreck = sprite->InLook(look);
  return wreck ? wreck : sprite;
}

// Broken edges are jagged, and hardly reach the edge of their picture. What comes off whole lies on its own edge, or it
// would sink into the ground.
Vector2 SizeThatTouches(Vector2 size, bool isWhole) {
  constexpr float share = 0.7f, edge = 0.6f;
  return isWhole ? Vector2{std::max(size.x * share, size.x - edge), std::max(size.y * share, size.y - edge)}
                 : size * share;
}

// Along the piece, which may be a strut that lies across its picture.
std::vector<Vector2> WithRoundEnds(const Sprite& piece, bool isWhole) {
  auto boxAt = [&](float angle) {
    std::vector<Vector3> corners;
    for (const std::vector<Vector2>& ring : piece.Outline())
      for (Vector2 corner : ring) corners.push_back(corner.Rotated(-angle));
    return Rect::Around(corners);
  };
  float along = 0;
  for (float angle = 15; angle < 180; angle += 15)
    if (boxAt(angle).height < boxAt(along).height) along = angle;
  Rect box = boxAt(along);
  Vector2 half = SizeThatTouches(box.Size(), isWhole) / 2;
  std::vector<Vector2> shape;
  if (half.x < 1.2f * half.y) {  // nobody would see it stand on end, and round it would roll over the deck
    for (Vector2 corner : {half, Vector2{-half.x, half.y}, -half, Vector2{half.x, -half.y}})
      shape.push_back((box.Center() + corner).Rotated(along));
    return shape;
  }
  for (float end : {1.0f, -1.0f})
    for (float angle : {-90.0f, -45.0f, 0.0f, 45.0f, 90.0f}) {
      Vector2 corner = Vector2{half.x - half.y, 0} + Vector2{half.y, 0}.Rotated(angle);
      shape.push_back((box.Center() + corner * end).Rotated(along));
    }
  return shape;
}

struct Cracks {
  // A large drawing breaks into larger pieces, not into more: each is a body.
  Cracks(Ref<Sprite> sprite, float shardSize) : wreck(Wrecked(sprite)) {
    Vector2 size = sprite->Size();
    float across = std::max(shardSize, std::sqrt(size.x * size.y / 8));
    auto count = [&](float length) { return std::clamp(RoundToInt(length / across), 1, 5); };
    columns = count(size.x);
    rows = count(size.y);
  }
  Ref<Sprite> wreck;
  int columns, rows;
};
}  // namespace

void DebrisShards::Prepare(const SceneObject& unit, std::optional<int> upgrade) {
  auto lookOf = [&](Ref<SpriteRenderer> part) -> Ref<Sprite> {
    if (!part || !part->sprite) return nullptr;
    return upgrade ? part->sprite->InLook({*upgrade}) : part->sprite;
  };
  for (const Ref<SpriteRenderer>& part : unit.GetAllBelow<SpriteRenderer>(Inactive::Include))
    lookOf(part);  // its edges are found beside the game, while the others are read
  for (const Ref<PolygonCollider>& shape : unit.GetAllBelow<PolygonCollider>(Inactive::Include)) shape->CutPieces();
  for (const Ref<DebrisShards>& shards : unit.GetAllBelow<DebrisShards>(Inactive::Include))
    if (Ref<Sprite> look = lookOf(shards->whole ? shards->whole : shards->GetAbove<SpriteRenderer>())) {
      Cracks cracks(look, shards->shardSize);
      cracks.wreck->PrepareShards(cracks.columns, cracks.rows);
    }
  BreakEffect::Prepare();
}

bool DebrisShards::IsOutdated() {
  if (!whole) whole = GetAbove<SpriteRenderer>();
  return whole && whole->sprite && whole->sprite != cutFrom;
}

// A unit changes its look as it comes to life, in the middle of a fight: so the pieces it has put on the new one.
const std::vector<Ref<WeaponDebrisParticle>>& DebrisShards::Cut() {
  cutFrom = whole->sprite;
  Cracks cracks(cutFrom, shardSize);
  std::vector<Sprite::Shard> cuts = cracks.wreck->Shards(cracks.columns, cracks.rows);
  // The first stands for all of them where only one is shown, and a corner's is often just a sliver.
  auto area = [](const Sprite::Shard& cut) { return cut.sprite->Size().x * cut.sprite->Size().y; };
  if (!cuts.empty()) std::swap(cuts.front(), *std::ranges::max_element(cuts, {}, area));
  std::erase(pieces, nullptr);
  for (const Ref<WeaponDebrisParticle>& old : pieces) old->ForceDeactivate();
  for (; pieces.size() > cuts.size(); pieces.pop_back()) Destroy(pieces.back()->object);
  while (pieces.size() < cuts.size()) pieces.push_back(Copy(shard, transform)->Get<WeaponDebrisParticle>());
  for (size_t i = 0; i < cuts.size(); i++) Shape(*pieces[i], cuts[i].sprite, cuts[i].place);
  return pieces;
}

void DebrisShards::Shape(WeaponDebrisParticle& piece, Ref<Sprite> sprite, Vector2 place) {
  piece.transform.SetLocalPosition(place * Vector2{whole->flipX ? -1.0f : 1.0f, whole->flipY ? -1.0f : 1.0f});
  piece.transform.SetLocalRotation(shard->transform.LocalRotation());
  piece.transform.SetLocalScale(shard->transform.LocalScale());
  SpriteRenderer& picture = *piece.Get<SpriteRenderer>();
  picture.sprite = sprite;
  picture.sortingLayer = whole->sortingLayer;
  picture.color = whole->color;
  picture.flipX = whole->flipX;
  picture.flipY = whole->flipY;
  bool isWhole = pieces.size() == 1;
  if (Ref<BoxCollider> box = piece.Get<BoxCollider>())
    box->SetSize(SizeThatTouches(sprite->Size(), isWhole));
  else
    piece.Get<PolygonCollider>()->SetPaths({WithRoundEnds(*sprite, isWhole)});
}
