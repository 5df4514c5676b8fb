#include "game/combat/debris/DebrisShards.h"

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

// A large drawing breaks into larger pieces, not into more: each is a body.
const std::vector<Sprite::Shard>& ShardsOf(Ref<Sprite> sprite, float shardSize) {
  Vector2 size = sprite->Size();
  float across = std::max(shardSize, std::sqrt(size.x * size.y / 8));
  auto count = [&](float length) { return std::clamp(RoundToInt(length / across), 1, 5); };
  return Wrecked(sprite)->Shards(count(size.x), count(size.y));
}
}  // namespace

void DebrisShards::Prepare(const SceneObject& unit, std::optional<int> upgrade) {
  auto lookOf = [&](Ref<SpriteRenderer> part) -> Ref<Sprite> {
    if (!part || !part->sprite) return nullptr;
    return upgrade ? part->sprite->InLook({*upgrade}) : part->sprite;
  };
  for (const Ref<SpriteRenderer>& part : unit.GetAllBelow<SpriteRenderer>(Inactive::Include))
    if (Ref<Sprite> look = lookOf(part)) look->Size();
  for (const Ref<PolygonCollider>& shape : unit.GetAllBelow<PolygonCollider>(Inactive::Include)) shape->CutPieces();
  for (const Ref<DebrisShards>& shards : unit.GetAllBelow<DebrisShards>(Inactive::Include))
    if (Ref<Sprite> look = lookOf(shards->whole ? shards->whole : shards->GetAbove<SpriteRenderer>()))
      ShardsOf(look, shards->shardSize);
}

bool DebrisShards::IsOutdated() {
  if (!whole) whole = GetAbove<SpriteRenderer>();
  return whole && whole->sprite && whole->sprite != cutFrom;
}

// A unit changes its look as it comes to life, in the middle of a fight: so the pieces it has put on the new one.
const std::vector<Ref<WeaponDebrisParticle>>& DebrisShards::Cut() {
  cutFrom = whole->sprite;
  const std::vector<Sprite::Shard>& cuts = ShardsOf(cutFrom, shardSize);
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
  piece.Get<BoxCollider>()->SetSize(sprite->Size() * 0.7f);
}
