#pragma once
#include "runtime/object/SceneObject.h"

class Sprite;
class SpriteRenderer;
class WeaponDebrisParticle;

// Beside a WeaponDebris: makes its pieces by breaking the drawing of the whole along jagged cracks, so that nobody has
// to draw them. Pieces that the template lists stay beside these.
class DebrisShards : public Component {
 public:
  Ref<SpriteRenderer> whole;  // the nearest above it, unless content names one
  Ref<SceneObject> shard;     // the template of a piece
  float shardSize = 2;        // about so many units across; larger than the whole, that comes off in one piece
  FIELDS(DebrisShards, Component, whole, shard, shardSize)

  bool IsOutdated();  // the whole shows another sprite than the one that was cut
  const std::vector<Ref<WeaponDebrisParticle>>& Cut();
  const std::vector<Ref<WeaponDebrisParticle>>& Pieces() const { return pieces; }
  // Finds the edges and cracks of the looks that a unit's parts will wear at an upgrade, or wear now. That takes too
  // long for the middle of a fight.
  static void Prepare(const SceneObject& unit, std::optional<int> upgrade = std::nullopt);

 private:
  void Shape(WeaponDebrisParticle& piece, Ref<Sprite> sprite, Vector2 place);

  Ref<Sprite> cutFrom;
  std::vector<Ref<WeaponDebrisParticle>> pieces;
};
