/*
 * Hangs triggers on the blocks of a level chunk as they are generated. OnBlockGenerated gets each
 * block with its place in the chunk and acts on those that match: an ordinary chunk has one such
 * place, chosen in the constructor, while a boss chunk sets a stop and a boss trigger. The boss
 * override does not call the base, so an arena gets no unit trigger.
 */
#include "game/modes/tankworld/levels/layout/LandscapeChunk.h"

#include "game/modes/tankworld/levels/TankModeLandscape.h"
#include "game/modes/tankworld/terrain/Block.h"
#include "runtime/content/Content.h"
#include "runtime/math/Random.h"
#include "runtime/object/SceneObject.h"

LandscapeChunk::LandscapeChunk(int index, int startBlockId, int endBlockId, bool isLastChunk)
    : Data{index, startBlockId, endBlockId, {}},
      indexBlockWithTrigger(isLastChunk ? 0 : Random::Shared().Range(0, TankModeLandscape::c_ChunkBlockSize - 2)) {}

void LandscapeChunk::OnBlockGenerated(QuickTerrain2D::Block& block, int indexInChunk) {
  if (indexInChunk == indexBlockWithTrigger)
    TriggerTolaunchEnemiesSpawn = MakeTrigger(block, "UnitSpawnTrigger " + std::to_string(Data.Index + 1));
}

Ref<SceneObject> LandscapeChunk::MakeTrigger(QuickTerrain2D::Block& block, const std::string& name, float intoBlock) {
  Ref<SceneObject> trigger = Copy(Content::LoadTemplate("Landscapes/UnitSpawnTrigger"),
                                  block.transform.Position() + Vector3(intoBlock, 0), {}, block.transform);
  trigger->SetName(name);
  return trigger;
}

// A hand-made arena is a single block, which gets both points as far apart as they stand on plain blocks.
void LandscapeBossChunk::OnBlockGenerated(QuickTerrain2D::Block& block, int indexInChunk) {
  constexpr float stopBeforeBoss = 19;
  bool isOneBlock = Data.EndBlockId - Data.StartBlockId == 1;
  float middle = isOneBlock ? block.width() / 2 : 0;
  // A single block 60 wide has its boss trigger at 30 and its stop at 11; under a width of 40 the
  // stop is held at 1. On plain blocks the middle is 0, so the stop stands at 1 too.
  if (isOneBlock || indexInChunk == 1)
    TriggerToStopAutoMoving = MakeTrigger(block, "PlayerAutoMovingStop", std::max(middle - stopBeforeBoss, 1.0f));
  if (isOneBlock || indexInChunk == 2) TriggerToEnableBoss = MakeTrigger(block, "BossSpawnTrigger", middle);
}
