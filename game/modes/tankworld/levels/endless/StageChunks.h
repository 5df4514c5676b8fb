#pragma once
#include <functional>

#include "game/modes/tankworld/levels/EnemySettings.h"
#include "game/modes/tankworld/levels/TankModeEndlessLevelInitializer.h"

namespace QuickTerrain2D {
class Block;
class CustomBlock;
}  // namespace QuickTerrain2D

// One of the pieces that an endless stage is strung together from.
class TankModeEndlessLevelInitializer::IChunk {
 public:
  virtual ~IChunk() = default;

  virtual int Blockindex() const = 0;  // of its first block
  virtual bool CanSpawnEnemy() const = 0;
  // Takes its blocks from this index on, and gives the first that it leaves free.
  virtual int PrepareLandscape(QuickTerrain2D::QuickTerrain& terrain, int index) = 0;
  virtual void PlaceObjects(QuickTerrain2D::QuickTerrain& terrain, TankModeRuntimeLevel& level) = 0;
  virtual Size CalculateSizes(QuickTerrain2D::QuickTerrain& terrain) const = 0;  // of the ground that enemies may take
};

// A hand-made or a plain block, and as a rule a plain one after it.
class TankModeEndlessLevelInitializer::Chunk : public IChunk {
 public:
  struct Kind {
    bool canSpawnEnemy = true;
    bool canSpawnEnemyOnCustomBlock = true;
    std::vector<EnemySettings> availableStickmans = {};
    bool addSpacing = true;
    std::function<void(QuickTerrain2D::Block&)> blockInitializer = {};
  };

  Chunk(TankModeEndlessLevelInitializer& owner, Ref<QuickTerrain2D::CustomBlock> block, Kind kind)
      : owner(owner), block(block), kind(std::move(kind)) {}

  int Blockindex() const override { return blockindex; }
  bool CanSpawnEnemy() const override { return kind.canSpawnEnemy; }
  int PrepareLandscape(QuickTerrain2D::QuickTerrain& terrain, int index) override;
  void PlaceObjects(QuickTerrain2D::QuickTerrain& terrain, TankModeRuntimeLevel& level) override;
  Size CalculateSizes(QuickTerrain2D::QuickTerrain& terrain) const override;

 private:
  TankModeEndlessLevelInitializer& owner;
  Ref<QuickTerrain2D::CustomBlock> block;
  Kind kind;
  int blockindex = 0;
  bool canSpawnStickmans = true;
};

// It takes no ground: the arena belongs to the bridge before it.
class TankModeEndlessLevelInitializer::BossChunk : public IChunk {
 public:
  int Blockindex() const override { return blockindex; }
  bool CanSpawnEnemy() const override { return false; }
  int PrepareLandscape(QuickTerrain2D::QuickTerrain&, int index) override { return blockindex = index; }
  void PlaceObjects(QuickTerrain2D::QuickTerrain& terrain, TankModeRuntimeLevel& level) override;
  Size CalculateSizes(QuickTerrain2D::QuickTerrain& terrain) const override;

 private:
  int blockindex = 0;
  bool bossSpawned = false;
};
