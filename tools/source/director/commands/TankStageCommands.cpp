/*
 * Registers two commands for the tank's levels: one hurries through endless stages, the other
 * counts objects that lie outside the current stage. For each stage skipped, it notes the ground
 * at the finish flag, sets the tank down a little to the left of that flag and waits for the wave
 * number to rise. Then it compares the noted ground with that at the new stage's start flag.
 * Stage() and Tank() look up the level anew on each call, so they need a live level, and after a
 * change of stage they give what is current then.
 */
#include <cmath>
#include <map>

#include "game/modes/tank/TankModeLevelLogic.h"
#include "game/modes/tank/level/LevelMarkers.h"
#include "game/modes/tank/player/TankModeTankFacade.h"
#include "game/modes/tank/player/drive/TankModeTankMover.h"
#include "game/modes/tankworld/levels/TankModeEndlessLevelInitializer.h"
#include "game/modes/tankworld/levels/TankModeRuntimeLevel.h"
#include "game/modes/tankworld/terrain/Block.h"
#include "game/modes/tankworld/terrain/QuickTerrain.h"
#include "game/modes/tankworld/terrain/mesh/GeneratedMesh.h"
#include "runtime/graphics/Material.h"
#include "runtime/graphics/renderers/MeshRenderer.h"
#include "runtime/object/Scene.h"
#include "runtime/object/Search.h"
#include "runtime/text/Format.h"
#include "tools/source/director/Commands.h"
#include "tools/source/director/Director.h"

namespace TankStageCommands {

TankModeRuntimeLevel& Stage() { return *TankModeLevelLogic::Instance->SpawnedLevel(); }
TankModeTankFacade& Tank() { return *TankModeLevelLogic::Instance->CurrentPlayerTank; }

// What the player sees of the ground at a flag.
struct Joint {
  float height, roadDrawing;

  explicit Joint(const Component& flag) : height(flag.transform.Position().y) {
    Ref<QuickTerrain2D::GeneratedMesh> road = flag.GetAbove<QuickTerrain2D::Block>()->get_mesh("road");
    roadDrawing = road->left_seam + road->MeshFilter()->material->TextureOffset().x;
  }
  // Offsets a whole number apart count as the same drawing: 3.2 and 1.2 differ by 2, whose
  // remainder by 1 is 0, so they meet.
  bool Meets(const Joint& other) const {
    return std::fabs(height - other.height) < 0.01f &&
           std::fabs(std::remainder(roadDrawing - other.roadDrawing, 1.0f)) < 0.001f;
  }
};

void JumpTo(const Component& flag) {
  // The transform is moved by the way the mover still has to go, not set to the goal itself, as
  // the two positions may differ. With the flag at (500, 3) and the mover at (100, 1), the way is
  // (388, 6).
  Vector2 way = Vector2(flag.transform.Position()) + Vector2(-12, 4) - Tank().Mover()->CurrentPosition();
  Tank().transform.SetPosition(Tank().transform.Position() + Vector3(way));
}

void SkipStage() {
  int stage = TankModeEndlessLevelInitializer::Wave();
  Ref<FinishPlace_Flag> finish = Stage().GetBelow<FinishPlace_Flag>();
  // Read before the jump, while this stage's finish is still the one found; Stage() may give
  // another level once the wave has risen.
  Joint before(*finish);
  Stage().BossGeneratePoint = Stage().BossAutoStopPoint = nullptr;
  Stage().EnemySpawnTriggers.clear();
  JumpTo(*finish);
  if (!Director::PlayUntil([stage] { return TankModeEndlessLevelInitializer::Wave() > stage; }, 15))
    throw Failure(Format("stage {0} does not end", stage));
  if (!before.Meets(Joint(*Stage().GetBelow<SpawnPlace_Flag>())))
    throw Failure(Format("there is a seam after stage {0}", stage));
  auto hasControls = [] { return Tank().Mover()->MoverController().HigPriority() == 0; };
  if (!Director::PlayUntil(hasControls, 5)) throw Failure("the controls do not return");
}

void Skip(Line& line) {
  if (!TankModeLevelLogic::Instance || !TankModeLevelLogic::Instance->CurrentPlayerTank) throw Failure("no run plays");
  Commands::Play(Line(line.number, "drive right"));
  for (int left = line.TakeWhole("the stages"); left > 0; left--) SkipStage();
  Commands::Play(Line(line.number, "drive none"));
}

void ExpectNoPile(Line& line) {
  std::map<std::string, int> counts;
  int all = 0;
  // Null without a tank level, so that no root is passed over and everything in the front scene
  // counts.
  const SceneObject* stage = TankModeLevelLogic::Instance ? &Stage().object : nullptr;
  for (const Ref<SceneObject>& root : Scenes::All().front()->TopObjects()) {
    if (root.Get() == stage) continue;
    int count = static_cast<int>(root->GetAllBelow<Transform>(Inactive::Include).size());
    // Roots of the same name are summed, so a pile of single leftovers shows as one large number
    // in the message.
    counts[root->Name()] += count;
    all += count;
  }
  if (all <= line.TakeWhole("the most")) return;
  std::string list;
  for (const auto& [name, count] : counts) list += Format(", {0} in {1}", count, name);
  throw Failure(Format("there are {0}{1}", all, list));
}

const bool known = Commands::Add(
    "Tank levels",
    {{"tank skip", "STAGES", "jumps to the finish of so many endless stages in turn. Fails at a seam between two",
      &Skip},
     {"expect leftovers", "MOST", "at most so many objects, active or not, are no part of the stage", &ExpectNoPile}});

}  // namespace TankStageCommands
